import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Button } from '@/design-system';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

import { useInsuranceParams } from '../../routes';
import { useAskInsurersAgain } from '../plans/useAskInsurersAgain';

/** Nobody insures the vehicle now, or nobody knows yet whether a proposal has arrived. */
export const MultiInsuranceError = () => {
  const { isUnknown, canAskAgain } = useInsuranceParams<'MultiInsuranceError'>();
  const askAgain = useAskInsurersAgain();
  return (
    <ResultScreen
      {...(isUnknown ? UNKNOWN : FAILED)}
      picture="img/suhai-car-error.png"
      action="Fechar"
      onPress={useLeaveToServices()}
      isEnd
    >
      {/* All answers are still there. */}
      {canAskAgain && <Button outlined text="Tentar de novo" onPress={askAgain} />}
    </ResultScreen>
  );
};

const FAILED = { title: 'No momento não conseguimos te atender!', text: 'Te avisamos assim que isso mudar.' };

const UNKNOWN = {
  title: 'Ainda não sabemos se o seu pedido chegou à seguradora',
  text: 'Não é preciso enviar de novo: se ele chegou, aparece em Pedidos nos próximos minutos.',
};
