import type { RefiEligibility } from '@/api/loans/refi';
import { useFipeValueStatus } from '@/hooks/fipe/useFipe';
import { useEligibilityRefi } from '@/hooks/loans/useRefi';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { getLoanAmount, LARGEST_LOAN } from '@/utils/offers';
import { onlyDigits } from '@/utils/phone';

/**
 * The largest amount that the person can ask for, in reais. If the vehicle's price is known, it is somewhat above that
 * price.
 */
export const useMaxLoanAmount = () => {
  const { data: preview } = useFipeValueStatus(useVehicle().data.id);
  const { data: eligibility } = useEligibilityRefi();
  const most = getLoanAmount(preview?.value);
  if (most) return most / 100;
  const similar = eligibility?.partners?.CREDITAS?.ctaTexts?.tarvioCardTip && getSimilarFipePrice(eligibility.partners);
  return similar ? Number(similar) / 100 : LARGEST_LOAN / 100;
};

/** The price of similar vehicles in centavos, as digits. It comes from the first lender that sends one. */
export const getSimilarFipePrice = (partners?: RefiEligibility['partners']) => {
  if (!partners) return null;
  const prices = Object.values(partners).map((lender) => lender?.ctaTexts?.tarvioCardTip?.price);
  return onlyDigits(prices.find(Boolean) ?? '');
};
