import { PdfScreen } from '@/components/pdf/PdfScreen';

import { useSuhaiParams } from '../afterSale/routes';

/** The proposal that a purchase has just brought. */
export const SuccessPdfSuhai = () => {
  const { pdf } = useSuhaiParams<'SuccessPdfSuhai'>();
  return <PdfScreen title="Proposta Suhai" source={pdf && `data:application/pdf;base64,${pdf}`} />;
};

export const PolicyPdfSuhai = () => <PdfScreen title="Apólice Suhai" source={useSuhaiParams<'PolicyPdfSuhai'>().pdf} />;
