import { useRoute } from '@react-navigation/native';

/** The questions in their order. Those of one line are the same step, on different roads. */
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

/** What every question's page has over it. One that is asked only after the purchase has begun has no progress. */
export const useQuestionFrame = () => {
  const { name } = useRoute();
  return {
    headerTitle: 'Cotar Seguro',
    step: STEPS.findIndex((names) => names.includes(name)) + 1,
    totalSteps: STEPS.length,
  };
};
