/*
 * Gives `QuotationLoader` the four texts to show while the insurers work, and a way back for
 * whoever doesn't want to wait.
 */
import { useGoBack } from '@/design-system/useGoBack';

import { QuotationLoader } from './QuotationLoader';

/** Shown between the last question and the plans. */
export const MultiInsuranceLoadingQuotation = () => <QuotationLoader steps={STEPS} onGoBack={useGoBack()} />;

const STEPS = [
  'Processando informações do veículo',
  'Analisando suas informações pessoais',
  'Enviando para seguradoras parceiras',
  'Escolhendo as melhores ofertas de seguro',
];
