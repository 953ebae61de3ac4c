import { PdfScreen } from '@/components/pdf/PdfScreen';

import { useSuhaiParams } from '../afterSale/routes';

/** The proposal's document, right after the purchase. */
export const SuccessPdfSuhai = () => {
  const { pdf } = useSuhaiParams<'SuccessPdfSuhai'>();
  return <PdfScreen title="Proposta Suhai" source={pdf && `data:application/pdf;base64,${pdf}`} />;
};

export const PolicyPdfSuhai = () => <PdfScreen title="Apólice Suhai" source={useSuhaiParams<'PolicyPdfSuhai'>().pdf} />;
