import { StackActions, useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { appConfig } from '@/config/appConfig';
import { Fallback } from '@/design-system';
import { storedCrlvPermission } from '@/hooks/crlv/useCrlvPermission';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

type CrlvPermissionFallbackProps = {
  /** "CREATED", "DENIED" or "ERROR". */
  status?: string;
  /** True if it is the only content of the screen. Then a new try replaces this screen. */
  isScreen?: boolean;
  bg?: string;
};

/** Shows the status of the face check for the vehicle's document, and what the person can do next. */
export const CrlvPermissionFallback = ({ status = '', isScreen, bg }: CrlvPermissionFallbackProps) => {
  const navigation = useNavigation();
  const openHome = useOpenHome();
  const { licensePlate } = useVehicle().data;
  const { title, body, image } = RESULTS[status] ?? FAILED;

  const leadOn = (act: () => void) => () => {
    sendEvent('CLICOU_EM_AUTENTICAR_AGORA', { SOURCE: 'Fallback Tela de CRLV' });
    act();
  };
  const tryAgain = leadOn(() => {
    // The next screen would show the old check's result if it found one.
    storedCrlvPermission.forget(licensePlate);
    const open = isScreen ? StackActions.replace : StackActions.push;
    navigation.dispatch(open('SelfieAuthInstructionsCRLV'));
  });
  const tryLater = leadOn(() => {
    storedCrlvPermission.set(licensePlate, 'ERROR');
    openHome();
  });

  return (
    <Fallback
      bg={bg}
      text={{ align: 'center', title, body }}
      image={`${appConfig.cdnUrl}img/${image}.png`}
      button={
        status === 'CREATED'
          ? { enabled: true, text: 'Voltar para a home', onPress: leadOn(openHome) }
          : { enabled: true, text: 'Tentar novamente', onPress: tryAgain }
      }
      tryLaterButton={
        ['ERROR', 'DENIED'].includes(status)
          ? { enabled: true, text: 'Tentar mais tarde', onPress: tryLater }
          : undefined
      }
    />
  );
};

type Result = { title: string; body: string; image: string };

const FAILED: Result = {
  title: 'Erro na autenticação\ndos dados',
  body: 'Não conseguimos realizar a\nautenticação. Tente novamente e siga\ncorretamente os passos para tirar a foto',
  image: 'FallbackWarningCnh',
};

const RESULTS: Record<string, Result | undefined> = {
  DENIED: {
    title: 'Falha na autenticação\ndos dados',
    body: 'Não foi possível realizar a autenticação\ndos seus dados.',
    image: 'FallbackErrorCnh',
  },
  CREATED: {
    title: 'Autenticação em processamento',
    body: 'Pode levar até 30 minutos para a\nautenticação ser processada.\nVamos te avisar quando ficar disponível',
    image: 'FallbackStatusCnh',
  },
};
