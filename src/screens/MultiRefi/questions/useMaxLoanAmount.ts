import type { RefiEligibility } from '@/api/loans/refi';
import { useFipeValueStatus } from '@/hooks/fipe/useFipe';
import { useEligibilityRefi } from '@/hooks/loans/useRefi';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { getLoanAmount, LARGEST_LOAN } from '@/utils/offers';
import { onlyDigits } from '@/utils/phone';

/** How much, in reais, may be asked for: a part more than the vehicle is worth, as far as that is known. */
export const useMaxLoanAmount = () => {
  const { data: preview } = useFipeValueStatus(useVehicle().data.id);
  const { data: eligibility } = useEligibilityRefi();
  const most = getLoanAmount(preview?.value);
  if (most) return most / 100;
  const similar = eligibility?.partners?.CREDITAS?.ctaTexts?.tarvioCardTip && getSimilarFipePrice(eligibility.partners);
  return similar ? Number(similar) / 100 : LARGEST_LOAN / 100;
};

/** What vehicles like it are worth, as the first lender tells that does: centavos, in digits. */
export const getSimilarFipePrice = (partners?: RefiEligibility['partners']) => {
  if (!partners) return null;
  const prices = Object.values(partners).map((lender) => lender?.ctaTexts?.tarvioCardTip?.price);
  return onlyDigits(prices.find(Boolean) ?? '');
};
