import { reopenJustosPage } from '@/api/insurance/justosPayments';
import { Loading } from '@/components/feedback/Loading';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

import { GoToServices } from '../GoTo';
import { usePoolingCheckoutJustos } from '../justosQueries';
import { useJustosParams, useShowOverServices } from '../routes';
import { openJustosChat } from './openJustosChat';
import { useOpenPayment } from './useOpenPayment';

/** Shown after the person has left the payment page. The app doesn't know yet whether the plan is paid. */
export const JustosPoolingResultScreenAfterWebView = () => {
  const leave = useLeaveToServices();
  const showOverServices = useShowOverServices();
  const params = useJustosParams<'JustosPoolingResultScreenAfterWebView'>();
  const { open, question } = useOpenPayment();
  const data = usePoolingCheckoutJustos(params.payment);
  // After a reload, only the device still has the payment.
  const payment = params.payment ?? data?.payment;
  if (!payment) return data ? <GoToServices /> : <Loading />;

  const page = { isEnd: true, picture: 'img/fallback-azul.png', onPressBackButton: leave } as const;
  if (data?.isLost) {
    return (
      <ResultScreen
        {...page}
        title="A Justos não encontrou o seu pagamento"
        text="Se você já pagou, não pague de novo: fale com ela para saber o que houve."
        action="Falar com a Justos"
        onPress={openJustosChat}
      />
    );
  }
  // The page's address is only stored for the browser's session.
  const way = payment.paymentUrl
    ? { action: 'Voltar ao pagamento', onPress: () => open(() => reopenJustosPage(payment)) }
    : { action: 'Ver planos', onPress: () => showOverServices({ name: 'JustosPricing' }) };
  return (
    <ResultScreen
      {...page}
      {...way}
      title="Estamos confirmando o seu pagamento"
      text={
        data?.hasFailed
          ? 'Não conseguimos falar com a Justos agora, e continuamos tentando. Se você já pagou, não pague de novo.'
          : `Se você já pagou, aguarde: pode levar alguns instantes. Se ainda não pagou, ${payment.paymentUrl ? 'volte ao pagamento' : 'escolha o plano de novo'}.`
      }
    >
      <Loading label="Aguardando a confirmação" />
      {question}
    </ResultScreen>
  );
};
