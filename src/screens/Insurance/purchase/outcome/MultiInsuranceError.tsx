import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Button } from '@/design-system';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

import { useInsuranceParams } from '../../routes';
import { planName as withoutExtras } from '../payment/installments';
import { useAskInsurersAgain } from '../plans/useAskInsurersAgain';

/** Nobody insures the vehicle now, or nobody knows yet whether a proposal has arrived, or there is an order already. */
export const MultiInsuranceError = (props: { canAskAgain?: boolean }) => {
  const { isUnknown, canAskAgain = props.canAskAgain, other } = useInsuranceParams<'MultiInsuranceError'>();
  const askAgain = useAskInsurersAgain();
  const end = useEndOverServices();
  const leave = useLeaveToServices();
  const showOrders = () => end('OrdersList', undefined);
  return (
    <ResultScreen
      {...(other ? aboutOther(other) : isUnknown ? UNKNOWN : FAILED)}
      picture="img/suhai-car-error.png"
      {...(other ? { action: 'Ver meus pedidos', onPress: showOrders } : { action: 'Fechar', onPress: leave })}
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

const aboutOther = ({ planName, isUnconfirmed }: { planName?: string; isUnconfirmed: boolean }) => {
  const which = planName ? `: ${withoutExtras(planName)}` : '';
  return isUnconfirmed
    ? {
        title: 'Estamos confirmando outro pedido de seguro',
        text: `Ainda não sabemos se chegou o pedido que você enviou antes para este veículo${which}. Por isso não enviamos este.`,
      }
    : {
        title: 'Este veículo já tem um pedido de seguro',
        text: `Ele está nos seus pedidos${which}. Enquanto estiver em andamento, não dá para fazer outro. Por isso não enviamos este.`,
      };
};
