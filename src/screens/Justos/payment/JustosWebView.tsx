import { WebPage } from '@/components/webPage/WebPage';

import { GoTo } from '../GoTo';
import { usePoolingCheckoutJustos } from '../justosQueries';
import { useJustosParams } from '../routes';

/** Justos's payment page. Meanwhile the app checks the payment, and opens the next screen by itself. */
export const JustosWebView = () => {
  const { payment } = useJustosParams<'JustosWebView'>();
  usePoolingCheckoutJustos(payment);
  return payment ? <WebPage url={payment.paymentUrl} /> : <GoTo screen="JustosPoolingResultScreenAfterWebView" />;
};
