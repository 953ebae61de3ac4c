import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { useMultiInsuranceForm } from '../form';
import { keepAnswers } from '../keptAnswers';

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
  useKeepAnswers();
  return {
    headerTitle: 'Cotar Seguro',
    step: STEPS.findIndex((names) => names.includes(name)) + 1,
    totalSteps: STEPS.length,
  };
};

/** Stores the answers while the page is open. */
const useKeepAnswers = () => {
  const { subscribe } = useMultiInsuranceForm();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    return subscribe({ formState: { values: true }, callback: ({ values }) => keepAnswers(values) });
  }, [isFocused, subscribe]);
};
