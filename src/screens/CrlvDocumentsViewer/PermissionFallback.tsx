/*
 * Tells the person that the face check failed or is still running, and offers the ways on from
 * there. Both actions work on the stored check of the current plate: trying again forgets it, and
 * leaving writes the status back. That stored value is what useCheckAbove reads later.
 */
import { useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { appConfig } from '@/config/appConfig';
import { colors, Fallback } from '@/design-system';
import { storedCrlvPermission } from '@/hooks/crlv/useCrlvPermission';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** How the check of the owner's face stands, while it keeps the document from being bought. */
export const PermissionFallback = ({ status }: { status: 'ERROR' | 'CREATED' }) => {
  const navigation = useNavigation();
  const openHome = useOpenHome();
  const { licensePlate } = useVehicle().data;
  const tell = () => sendEvent('CLICOU_EM_AUTENTICAR_AGORA', { SOURCE: 'Fallback Tela de CRLV' });

  const checkAgain = () => {
    tell();
    // The next screen shows the outcome of a check that it finds.
    storedCrlvPermission.forget(licensePlate);
    navigation.navigate('SelfieAuthInstructionsCRLV');
  };
  // Storing the status makes the check known on this device. When the documents page next appears,
  // useCheckAbove finds 'ERROR' or 'CREATED' and holds the document back until the result has
  // loaded.
  const leave = () => {
    tell();
    storedCrlvPermission.set(licensePlate, status);
    openHome();
  };

  // A failed check can be repeated now or later. One in process leaves nothing to do but wait, so
  // its one button leads home.
  return status === 'ERROR' ? (
    <Fallback
      bg={colors.transparent}
      image={`${appConfig.cdnUrl}img/FallbackWarningCnh.png`}
      text={{
        title: 'Erro na autenticação\ndos dados',
        body: 'Não conseguimos realizar a\nautenticação. Tente novamente e siga\ncorretamente os passos para tirar a foto',
        align: 'center',
      }}
      button={{ text: 'Tentar novamente', enabled: true, onPress: checkAgain }}
      tryLaterButton={{ text: 'Tentar mais tarde', enabled: true, onPress: leave }}
    />
  ) : (
    <Fallback
      bg={colors.transparent}
      image={`${appConfig.cdnUrl}img/FallbackStatusCnh.png`}
      text={{
        title: 'Autenticação em processamento',
        body: 'Pode levar até 30 minutos para a\nautenticação ser processada.\nVamos te avisar quando ficar disponível',
        align: 'center',
      }}
      button={{ text: 'Voltar para a home', enabled: true, onPress: leave }}
    />
  );
};
