import { use } from 'react';

import { FormMemory } from '@/components/forms/FormMemory';

import { useInsuranceNavigation } from './routes';

/** Asks the insurers only if the person's page is finished. In a browser, another CPF may have been typed since. */
export const useWithPerson = () => {
  const navigation = useInsuranceNavigation();
  const { isFinished } = use(FormMemory);
  return (ask: () => void) => {
    if (isFinished()) ask();
    else navigation.navigate('MultiInsurancePersonalInfo', undefined, { pop: true });
  };
};
