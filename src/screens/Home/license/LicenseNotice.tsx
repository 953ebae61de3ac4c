import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { isAppOutOfDate } from '@/api/driversLicense/driverLicenseRecord';
import { ConsentDrawer } from '@/components/driversLicense/ConsentDrawer';
import { consentFailureText, useSaveConsent } from '@/components/driversLicense/useSaveConsent';
import { showToast } from '@/components/toast/showToast';
import { Box, Button, Disclaimer, Typography } from '@/design-system';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';

const SOURCE = 'Card de situação da CNH 2.0';

/** Explains why the card can't show the licence, and what the person can do. */
export const LicenseNotice = ({ setSaving }: { setSaving: (isSaving: boolean) => void }) => {
  const { data: license, refusal, isMissing, refetch } = useDriverLicense();
  const permission = license.permission?.status;

  if (refusal) {
    const { retryable, modal: { icon = 'INFO', title, subTitle } = {} } = refusal.data ?? {};
    const canRetry = retryable && !isAppOutOfDate(refusal);
    return (
      <Failure
        color={icon.toUpperCase() as NoticeColor}
        title={title}
        text={subTitle}
        retry={canRetry ? () => void refetch() : undefined}
      />
    );
  }
  // A loaded licence stays visible if a later update fails.
  if (isMissing) return <Failure retry={() => void refetch()} />;
  if (!permission) return null;
  if (permission !== 'GRANTED') return <DriverLicenseAuthStatus status={permission} state={license.state} />;
  if (license.consent?.status !== 'ACCEPTED') return <DriverLicenseConsentStatus setSaving={setSaving} />;
  return null;
};

type NoticeColor = ComponentProps<typeof Disclaimer>['color'];
type FailureProps = { color?: NoticeColor; title?: string; text?: string; retry?: () => void };

const Failure = ({ color = 'INFO', title, text, retry }: FailureProps) => (
  <Box px="16px" pb="16px">
    <Disclaimer
      noIcon
      color={color}
      text={
        <Typography type="caption">
          <Typography type="caption" weight={700}>
            {title || 'Ops! Algo deu errado...'}
          </Typography>
          {`\n${text || 'Ocorreu alguma instabilidade no sistema!\nPor favor, tente de novo mais tarde.'}`}
        </Typography>
      }
      hasLink={Boolean(retry)}
      linkText="Tentar de novo"
      linkIconName="Reload"
      onLinkPress={retry}
    />
  </Box>
);

type CheckNotice = ComponentProps<typeof Disclaimer> & { text: string; action?: string };

const CHECKS: Partial<Record<string, CheckNotice>> = {
  DENIED: {
    color: 'RED',
    iconName: 'Warning',
    text: 'Não foi possível realizar a autenticação\ndos seus dados.',
  },
  CREATED: {
    color: 'INFO',
    iconName: 'Relogio',
    text: 'Pode levar até 30 minutos para a\nautenticação ser processada.\nVamos te avisar quando ficar disponível',
  },
  ERROR: {
    color: 'ALERT',
    iconName: 'Info',
    text: 'Não conseguimos realizar a\nautenticação. Tente novamente e siga\ncorretamente os passos para tirar a foto',
    action: 'Tentar novamente',
  },
  NOT_FOUND: {
    color: 'YELLOW',
    noIcon: true,
    text: 'Encontramos a sua CNH, mas para\nvisualizar a situação e pontos, você\nprecisa autenticar os seus dados.',
    action: 'Autenticar dados',
  },
};

/** The status of the holder's face check. */
const DriverLicenseAuthStatus = ({ status, state = '' }: { status: string; state?: string }) => {
  const navigation = useNavigation();
  const fit = useFittingBreaks();
  const known = CHECKS[status];
  if (!known) return null;
  const { action, ...notice } = known;

  const authenticate = () => {
    sendEvent('CLICOU_EM_AUTENTICAR_AGORA', { SOURCE });
    const feature = `drivers-license:${state.toLowerCase()}`;
    const check = { resourceDomain: 'CNH', feature, level: 'MEDIO', userCameFromHome: true } as const;
    navigation.navigate('SelfieAuthInstructionsV2', check);
  };
  return (
    <Box px="16px" pb="16px">
      <Disclaimer {...notice} text={fit(notice.text)} />
      {action && <Button outlined text={action} onPress={authenticate} mt="16px" />}
    </Box>
  );
};

const DriverLicenseConsentStatus = ({ setSaving }: { setSaving: (isSaving: boolean) => void }) => {
  const saveConsent = useSaveConsent();
  const fit = useFittingBreaks();
  const [isAsked, setAsked] = useState(false);

  const ask = () => {
    sendEvent('CLICOU_EM_CONSENTIR_AGORA', { SOURCE });
    setAsked(true);
  };
  const accept = async () => {
    setAsked(false);
    setSaving(true);
    const onSaved = () =>
      sendEvent('MUDOU_CONSENTIMENTO_DE_DRIVERS_LICENSE', { STATUS: 'ACCEPTED', SOURCE: 'Card da Home 2.0' });
    await saveConsent('ACCEPTED', { onSaved }).catch((error: unknown) => showToast('error', consentFailureText(error)));
    setSaving(false);
  };
  return (
    <Box px="16px" pb="16px">
      <Disclaimer
        color="YELLOW"
        iconName="EscudoMais"
        text={fit(
          'Para voltar a ver as informações sobre a\nsua CNH, é necessário consentir com o\ncompartilhamento dos seus dados com\no Tarvio.',
        )}
      />
      <Button outlined text="Compartilhar dados" onPress={ask} mt="16px" />
      <ConsentDrawer
        type="ACCEPTED"
        isVisible={isAsked}
        onButtonPress={() => void accept()}
        handleCloseDrawer={() => setAsked(false)}
      />
    </Box>
  );
};
