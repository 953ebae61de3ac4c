import type { RefiDTO, RefiEligibility } from '@/api/loans/refi';
import { formatAmount } from '@/utils/money';
import { getLoanAmount } from '@/utils/offers';

/** A reason to look at a loan, shown on its card. */
export type OfferTip = { type: 'INFO'; text: string; boldTextAtEnd?: string };

type TipFacts = {
  expired?: RefiDTO | null;
  /** The vehicle's price, such as "R$ 50.000,00". */
  fipeValue?: string;
  isFipeTipOn?: boolean;
  eligibility?: RefiEligibility | null;
  /** The amount that the person last asked for, in reais. */
  intendedCredit?: number;
  isOnOrder?: boolean;
};

/** Returns the first tip that applies. */
export const makeOfferTips = ({
  expired,
  fipeValue,
  isFipeTipOn,
  eligibility,
  intendedCredit,
  isOnOrder,
}: TipFacts) => {
  const isTakenByCreditas = Boolean(eligibility?.partners?.CREDITAS?.eligible);
  const expiredTip =
    expired && !isOnOrder
      ? info('Última proposta aprovada ', formatAmount(Math.round((expired.amount ?? 0) * 100)))
      : undefined;
  const fipeTip =
    fipeValue && isFipeTipOn && isTakenByCreditas
      ? info(`Consiga até ${formatAmount(getLoanAmount(fipeValue))}`)
      : undefined;
  const similarText = Object.values(eligibility?.partners ?? {})
    .map((lender) => lender?.ctaTexts?.tarvioCardTip?.text)
    .find(Boolean);
  const similarTip = similarText ? info(similarText) : undefined;
  const simulationTip =
    intendedCredit && !expired && !isOnOrder
      ? info(`Última simulação de ${formatAmount(Math.round(intendedCredit * 100))}`)
      : undefined;

  const chosen = expiredTip ?? fipeTip ?? similarTip ?? simulationTip;
  return {
    tip: isTakenByCreditas ? chosen : undefined,
    isOfValue: chosen !== undefined && (chosen === fipeTip || chosen === similarTip),
  };
};

const info = (text: string, boldTextAtEnd?: string): OfferTip => ({ type: 'INFO', text, boldTextAtEnd });
