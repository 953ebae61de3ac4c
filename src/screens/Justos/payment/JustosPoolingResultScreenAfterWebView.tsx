import { useState } from 'react';

import { Loading } from '@/components/feedback/Loading';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { GoToServices } from '../GoTo';
import { usePoolingCheckoutJustos } from '../justosQueries';
import { useJustosNavigation, useJustosParams } from '../routes';
import { openPayments } from './openPayments';

/** The payment page was left: nobody knows yet whether the plan is paid. */
export const JustosPoolingResultScreenAfterWebView = () => {
  const navigation = useJustosNavigation();
  const leave = useLeaveToServices();
  const params = useJustosParams<'JustosPoolingResultScreenAfterWebView'>();
  const { id: vehicleId } = useVehicle().data;
  // Where the page was loaded anew, only the device still knows it.
  const [payment] = useState(() => params.payment ?? openPayments.of(vehicleId).at(-1));
  const { isError } = usePoolingCheckoutJustos(payment);
  if (!payment) return <GoToServices />;

  return (
    <ResultScreen
      isEnd
      picture="img/fallback-azul.png"
      title="Estamos confirmando o seu pagamento"
      text={
        isError
          ? 'Não conseguimos falar com a Justos agora, e continuamos tentando. Se você já pagou, não pague de novo.'
          : 'Se você já pagou, aguarde: pode levar alguns instantes. Se ainda não pagou, volte ao pagamento.'
      }
      action="Voltar ao pagamento"
      onPress={() => navigation.navigate('JustosWebView', { payment })}
      onPressBackButton={leave}
    >
      <Loading label="Aguardando a confirmação" />
    </ResultScreen>
  );
};
