import { use } from 'react';

import { FormMemory } from '@/components/forms/FormMemory';

import { useMultiInsuranceForm } from '../../form';
import { setUseMutationGetQuotationMultiInsurance, useMutationGetQuotationMultiInsurance } from '../../quotation';
import { useInsuranceNavigation } from '../../routes';

/**
 * Asks the insurers again with the same answers, and removes the pages with their former offers. If the person goes back
 * meanwhile, they come to the first question. Their answers are still there.
 */
export const useAskInsurersAgain = () => {
  const navigation = useInsuranceNavigation();
  const { getValues } = useMultiInsuranceForm();
  const { mutate } = useMutationGetQuotationMultiInsurance();
  const { isFinished } = use(FormMemory);
  return () => {
    // In a browser, another CPF may have been typed since.
    if (!isFinished()) return navigation.navigate('MultiInsurancePersonalInfo', undefined, { pop: true });
    const data = getValues('data');
    setUseMutationGetQuotationMultiInsurance(data.vehicle.vehicleId, null);
    mutate(data);
    return navigation.reset({
      index: 1,
      routes: [{ name: 'MultiInsuranceValueProposition' }, { name: 'MultiInsuranceLoadingQuotation' }],
    });
  };
};
