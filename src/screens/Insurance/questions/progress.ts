import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { useMultiInsuranceForm } from '../form';
import { keepAnswers } from '../keptAnswers';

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

/** What every question's page has over it; what is answered there is kept. One that is asked only after the purchase has begun has no progress. */
export const useQuestionFrame = () => {
  const { name } = useRoute();
  useKeepAnswers();
  return {
    headerTitle: 'Cotar Seguro',
    step: STEPS.findIndex((names) => names.includes(name)) + 1,
    totalSteps: STEPS.length,
  };
};

/** As long as the page shows. */
const useKeepAnswers = () => {
  const { subscribe } = useMultiInsuranceForm();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    return subscribe({ formState: { values: true }, callback: ({ values }) => keepAnswers(values) });
  }, [isFocused, subscribe]);
};
