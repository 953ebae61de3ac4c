import { useNavigation } from '@react-navigation/native';

import { logEvent, sendEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { Banner } from '@/components/cards/Banner';
import { Box, Button, colors, Disclaimer, Icons, Typography } from '@/design-system';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useParams } from '@/hooks/navigation/useParams';
import { useUser } from '@/hooks/user/useUser';
import { validateSelfie } from '@/push/validateSelfie';
import { useAppDispatch } from '@/store/hooks';
import { validateSelfieError } from '@/store/permissions/actions';
import { onlyDigits } from '@/utils/phone';

import { type CheckResult, nameFailure, SelfieCheck } from './SelfieCheck';

const EVENTS = {
  opened: 'VISUALIZOU_A_TELA_DE_AUTH_DRIVERS_LICENSE',
  pressed: 'CLICOU_EM_TIRAR_FOTO_PARA_AUTH_DE_CNH',
  camera: 'DECISAO_DO_USUARIO_PERMISSAO_ACESSO_CAMERA',
  location: 'DECISAO_DO_USUARIO_PERMISSAO_ACESSO_LOCALIZACAO',
} as const;

/** The person proves with a photo of their face that the driver's licence is theirs. */
export const SelfieAuthInstructionsV2 = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const openHome = useOpenHome();
  const params = useParams<'SelfieAuthInstructionsV2'>();
  const { data: license, isLoading } = useDriverLicense();
  const { user } = useUser().data;
  const fit = useFittingBreaks();
  const name = license.name || user.name || '';

  // A link can open this screen without a loaded licence. Then the licence's tab explains what the person can do.
  useLeadOn(!license.cpf && !isLoading, () =>
    navigation.navigate('TabOutlet', { screen: 'DriverLicenseV2' }, { pop: true }),
  );

  const send = async (encrypted: string) => {
    const { status } = await dispatch(
      validateSelfie(
        {
          resourceId: String(license.id),
          resourceDomain: params.resourceDomain ?? 'CNH',
          feature: params.feature ?? `drivers-license:${license.state?.toLowerCase()}`,
          level: params.level ?? 'MEDIO',
          inputs: { phone: user.phone ?? '', userIp: 'N/A', cpf: onlyDigits(license.cpf ?? ''), name, encrypted },
        },
        { useCase: params.userCameFromHome ? 'FIRST_CNH' : 'ONBOARDING_V2' },
      ),
    );
    return status;
  };

  const end = ({ hasFailed, status, error }: CheckResult) => {
    if (hasFailed) {
      sendEventAndBraze('AUTH_DRIVERS_LICENSE_ERROR', { STATUS_DO_ERRO: nameFailure(error) });
      // If the service has decided, that counts. After any other error, the person can try again.
      if (!status) dispatch(validateSelfieError(true, false));
      return openHome({ cameFromOnboard: true });
    }
    sendEventAndBraze('AUTH_CNH_CRIADO_COM_SUCESSO', { STATUS: status });
    if (license.consent?.status === 'ACCEPTED') return openHome({ cameFromOnboard: true });
    return navigation.navigate('ShareInfos', { userCameFromHome: params.userCameFromHome ?? false });
  };

  const putOff = () => {
    tellPutOff();
    dispatch(validateSelfieError(false, true));
    openHome({ cameFromOnboard: true });
  };

  return (
    <SelfieCheck
      title={'Para continuar,\nvocê deve tirar uma\nfoto sua'}
      events={EVENTS}
      buttonText="Tirar foto"
      startText="Continuar para foto"
      disabled={!license.cpf}
      footer={params.fromCnhScoreCard ? undefined : <Button text="Autenticar depois" onPress={putOff} />}
      send={send}
      onEnd={end}
    >
      <Disclaimer
        color="YELLOW"
        text="Para reforçar a nossa segurança e garantir a privacidade e proteção dos seus dados pessoais, vamos confirmar sua identidade por reconhecimento facial."
      />
      <Typography align="center" my="24px">
        {fit('Antes de começar a autenticação,\nconfira se esta CNH realmente\npertence a você')}
      </Typography>
      <Box borderWidth={1} borderColor={colors.neutral_light} borderRadius="8px">
        <Banner
          title={name}
          description={`           CPF ${license.cpf ?? ''}`}
          icon={<Icons icon="Pessoa" fill={colors.status_info} width={16} height={16} />}
          iconBg={colors.status_info_light}
        />
      </Box>
    </SelfieCheck>
  );
};

const tellPutOff = () => {
  sendEvent('PULOU_AUTH_DE_CNH', { SOURCE: 'Tela de proposta de valor pré captura' });
  sendEventFirebase('app_setup_completedSetup');
  sendEventFirebase('app_setup_completedSetup_cnh', { pulouAuth: true });
  logEvent('COMPLETOU_SETUP');
  logEvent('COMPLETOU_SETUP_CNH');
};
