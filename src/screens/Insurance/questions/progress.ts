import { useRoute } from '@react-navigation/native';

import type { MultiInsuranceStackParams } from '@/navigation/routes';

import { keepAnswers } from '../keptAnswers';
import { useKeep } from '../useKeep';

/** The questions in their order. The questions of one line are alternatives for the same step. */
const STEPS = [
  ['MultiInsuranceVehicleInfo'],
  ['MultiInsuranceQuizVehicleUsage'],
  ['MultiInsuranceQuizParkAtHomeQuestion'],
  ['MultiInsuranceQuizParkAtWorkQuestion'],
  ['MultiInsuranceQuizParkAtSchoolQuestion'],
  ['MultiInsuranceQuizParkAtOtherWhenNotUsingQuestion'],
  ['MultiInsuranceQuizHasSomeProtection'],
  ['MultiInsuranceCurrentInsurance'],
  ['MultiInsuranceDueDateInsurance'],
  ['MultiInsuranceBonusClassInsurance', 'MultiInsuranceBonusClassSuhai'],
  ['MultiInsuranceAddressInfo'],
  ['MultiInsurancePersonalInfo'],
  ['MultiInsuranceIsMainDriver'],
  ['MultiInsuranceDriverInfo'],
] as const satisfies (keyof MultiInsuranceStackParams)[][];

export type QuestionBeforePlans = (typeof STEPS)[number][number];

/**
 * The header and the progress for a question's page. The page's answers are stored too. A question that comes after the
 * choice of a plan has no progress.
 */
export const useQuestionFrame = () => {
  const { name } = useRoute();
  useKeep(keepAnswers);
  return {
    headerTitle: 'Cotar Seguro',
    step: STEPS.findIndex((names) => names.some((one) => one === name)) + 1,
    totalSteps: STEPS.length,
  };
};
