import { WebPage } from '@/components/webPage/WebPage';

import { GoTo } from '../GoTo';
import { usePoolingCheckoutJustos } from '../justosQueries';
import { useJustosParams } from '../routes';

/** The page where Justos takes the payment. The app follows it meanwhile, and leads on by itself. */
export const JustosWebView = () => {
  const { payment } = useJustosParams<'JustosWebView'>();
  usePoolingCheckoutJustos(payment);
  return payment ? <WebPage url={payment.paymentUrl} /> : <GoTo screen="JustosPoolingResultScreenAfterWebView" />;
};
