import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Switch } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import type { ConsentEntry, ConsentStatus } from '@/api/permissions/permissionsApi';
import { ConsentDrawer } from '@/components/driversLicense/ConsentDrawer';
import { consentFailureText, useSaveConsent } from '@/components/driversLicense/useSaveConsent';
import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Loader } from '@/components/loaders/Loader';
import { showToast } from '@/components/toast/showToast';
import { Box, colors, Icons, Row, Separator, SubpageHeader, Tip, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';
import { useAppDispatch } from '@/store/hooks';
import { getUserConsents } from '@/store/permissions/actions';
import { dateTimeFormatter } from '@/utils/dates';

/** Shows whether the app may read the person's licence. It has a switch for that, and a list of the former decisions. */
export const Consent = () => {
  const { top } = useSafeAreaInsets();
  useEffect(() => sendEvent('VISUALIZOU_A_TELA_DE_GESTAO_DE_CONSENTIMENTOS'), []);

  return (
    <Box flex={1} bg={colors.neutral_white} pt={top}>
      <SubpageHeader hasLargeTitle title="Compartilhamento de dados" ml={0} />
      <Decisions />
    </Box>
  );
};

const Decisions = () => {
  const dispatch = useAppDispatch();
  const fit = useFittingBreaks();
  // Home may have changed the decision, so it loads again each time that this screen opens.
  const { data, isError, refetch } = useQuery({
    queryKey: ['userConsents'],
    queryFn: () => dispatch(getUserConsents()),
    gcTime: 0,
  });
  const saveConsent = useSaveConsent();
  /** The switch's new position, until the change has been saved or has failed. */
  const [wish, setWish] = useState<boolean>();
  const [isSaving, setSaving] = useState(false);

  if (isError) return <Failed retry={refetch} />;
  if (!data) return <Loading label="Carregando suas autorizações" />;
  const history = data['drivers-license'] ?? [];
  const isShared = wish ?? history[0]?.status === 'ACCEPTED';
  const type = isShared ? 'ACCEPTED' : 'REVOKED';

  const save = async () => {
    setSaving(true);
    try {
      await saveConsent(type, {
        tracing: { useCase: 'DRIVERS_LICENSE_SAVE_CONSENT' },
        onSaved: () => {
          const SOURCE = 'Tela de gestão de consentimentos';
          sendEvent('MUDOU_CONSENTIMENTO_DE_DRIVERS_LICENSE', { STATUS: type, SOURCE });
          return refetch();
        },
      });
    } catch (error) {
      showToast('error', consentFailureText(error));
    }
    setSaving(false);
    setWish(undefined);
  };

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Typography type="body2">
        {fit('Você consente em compartilhar seus dados com\no Tarvio para as seguintes funcionalidades:')}
      </Typography>
      <Row alignItems="center" py="16px" minHeight={64}>
        <Icons icon="CNH" />
        <Typography ml="12px" flex={1}>
          CNH
        </Typography>
        <Switch
          accessibilityLabel="Compartilhar os dados da CNH"
          value={isShared}
          onValueChange={setWish}
          thumbColor={colors.neutral_white}
          trackColor={{ true: colors.brand_primary, false: colors.neutral_medium }}
          {...WEB_SWITCH}
        />
      </Row>
      <Separator />
      <Typography type="subtitle2" role="heading" mt="24px" mb="8px">
        Histórico de autorização
      </Typography>
      {history.length === 0 && (
        <Typography type="body2" color="neutral_dark">
          Nenhuma autorização até agora.
        </Typography>
      )}
      {history.map((entry, index) => (
        <Entry key={index} {...entry} />
      ))}
      <ConsentDrawer
        isVisible={wish !== undefined && !isSaving}
        type={type}
        onButtonPress={save}
        handleCloseDrawer={() => setWish(undefined)}
      />
      <Loader visible={isSaving} />
    </ScrollView>
  );
};

/** Browsers use their own colour for a switch that is on. */
const WEB_SWITCH = { activeThumbColor: colors.neutral_white };

const Failed = ({ retry }: { retry: () => unknown }) => (
  <ScreenMessage
    title="Não conseguimos buscar suas autorizações"
    text="Confira sua conexão e tente de novo em instantes."
    action="Tentar de novo"
    onPress={retry}
  />
);

const TAGS: Record<ConsentStatus, { text: string; type: 'SUCCESS' | 'ALERT' | 'ERROR' }> = {
  ACCEPTED: { text: 'Aprovado', type: 'SUCCESS' },
  DECLINED: { text: 'Negado', type: 'ALERT' },
  REVOKED: { text: 'Revogado', type: 'ERROR' },
};

const Entry = ({ status, createdAt, deviceOs = '' }: ConsentEntry) => (
  <Box py="12px">
    <TextRow alignItems="center" justifyContent="space-between">
      <Typography flexShrink={1}>Consentimento CNH</Typography>
      {TAGS[status] && <Tip {...TAGS[status]} />}
    </TextRow>
    <Typography type="caption" color="neutral_dark" mt="4px">
      {`${createdAt ? dateTimeFormatter(createdAt, 'dd/MM/yyyy às hh:mm:ss') : ''} no dispositivo ${deviceOs}`.trim()}
    </Typography>
  </Box>
);

const styles = StyleSheet.create({ page: { paddingHorizontal: 24, paddingBottom: 32 } });
