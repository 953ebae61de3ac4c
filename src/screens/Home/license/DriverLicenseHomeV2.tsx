import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { isAppOutOfDate } from '@/api/driversLicense/driverLicenseRecord';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useShouldDisplayCnh } from '@/hooks/driversLicense/useShouldDisplayCnh';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { openStorePage } from '@/platform/storePage';

import { LicenseNotice } from './LicenseNotice';

const SOURCE = 'Card da Home CNH 2.0';

/** A short view of the driver's licence, if the app shows it to this person. */
export const DriverLicenseHomeV2 = () => (useShouldDisplayCnh() ? <MyCnh /> : null);

const MyCnh = () => {
  const navigation = useNavigation();
  const hasLittleRoom = useHasLittleRoom();
  const { isHomeIpvaEnabled } = useIpvaExperience();
  const { refusal, isError, isFetching, isLoading: isLoadingLicense } = useDriverLicense();
  const [isSaving, setSaving] = useState(false);
  const isLoading = isLoadingLicense || isSaving;
  const error = refusal?.name ?? '';
  const lacksNumber = error.includes('DriversLicenseMissingRegistrationNumberError');
  const isOutOfDate = isAppOutOfDate(refusal);
  // If another try may help, the licence has already been added. Its own screen offers that try.
  const isAway = Boolean(refusal?.data?.retryable) && !isOutOfDate;
  const isRefused = Boolean(refusal) && !lacksNumber && !isAway;

  const press = () => {
    if (!isRefused) {
      sendEvent('CLICOU_NO_CARD_MINHA_CNH_2_0');
      const params = { triggerButton: 'Card "Minha CNH" 2.0' };
      return navigation.navigate('TabOutlet', { screen: 'DriverLicenseV2', params });
    }
    sendEvent('CLICOU_NO_BOTAO_ADICIONAR_CNH', { SOURCE, TIPO_DO_ERRO: error || 'UNKNOWN' });
    if (isOutOfDate) return void openStorePage();
    return navigation.navigate('StateSelector', { isUpdate: true, prevRoute: SOURCE });
  };

  return (
    <Box
      mb="24px"
      borderRadius="8px"
      bg={colors.neutral_white}
      borderWidth={isHomeIpvaEnabled ? 1 : undefined}
      borderColor={colors.neutral_light}
    >
      <TouchArea role="link" onPress={press}>
        <Row alignItems="center" p="16px" minHeight={68}>
          {!hasLittleRoom && <Badge hasNews={lacksNumber} />}
          <TextRow flex={1} alignItems="center" justifyContent="space-between" style={{ gap: 8 }}>
            <Typography type="button" flexShrink={1}>
              {!isRefused ? 'Minha CNH' : isOutOfDate ? 'Atualização Disponivel' : 'Adicione sua CNH'}
            </Typography>
            {lacksNumber ? (
              <Typography type="caption">Nova Atualização!</Typography>
            ) : (
              <Summary isLoading={isLoading || (isError && isFetching)} />
            )}
          </TextRow>
          <Icons icon="DirecaoDir" fill={colors.neutral_darkest} />
        </Row>
      </TouchArea>
      {!lacksNumber && !isLoading && <LicenseNotice setSaving={setSaving} />}
    </Box>
  );
};

const Badge = ({ hasNews }: { hasNews: boolean }) => (
  <Box w={32} h={32} mr="8px" alignItems="center" justifyContent="center" borderRadius="32px" bg={colors.brand_primary}>
    <Icons icon="CNH" width={16} height={16} fill={colors.neutral_darkest} />
    {hasNews && <Box position="absolute" top={0} right={0} w={8} h={8} borderRadius="8px" bg={colors.status_error} />}
  </Box>
);

/** The points, or else the expiry date. Only the confirmed holder sees them, and only while they share the licence. */
const Summary = ({ isLoading }: { isLoading: boolean }) => {
  const { data, isOpen } = useDriverLicense();
  const { cpf, stopUpdating, points, expiration } = data;
  if (!isLoading && !(isOpen && cpf && !stopUpdating)) return null;
  const total = points?.total;
  const hasPoints = total !== undefined && total !== null;
  return (
    <Box mr="8px">
      <Typography type="caption">{hasPoints ? 'Pontos na CNH' : 'Vencimento'}</Typography>
      {isLoading ? (
        <Box
          role="progressbar"
          aria-label="Carregando sua CNH"
          w={70}
          h={20}
          borderRadius="4px"
          bg={colors.neutral_light}
        />
      ) : (
        <Typography type="body2" weight={700}>
          {hasPoints ? `${total} Pontos` : (expiration?.date ?? '--/--/----')}
        </Typography>
      )}
    </Box>
  );
};
