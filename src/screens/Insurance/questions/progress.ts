import { useRoute } from '@react-navigation/native';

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
];

/**
 * The header and the progress for a question's page. The page's answers are stored too. A question that comes after the
 * choice of a plan has no progress.
 */
export const useQuestionFrame = () => {
  const { name } = useRoute();
  useKeep(keepAnswers);
  return {
    headerTitle: 'Cotar Seguro',
    step: STEPS.findIndex((names) => names.includes(name)) + 1,
    totalSteps: STEPS.length,
  };
};
