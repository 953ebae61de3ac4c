import { useMultiInsuranceForm } from '../../form';
import { setUseMutationGetQuotationMultiInsurance, useMutationGetQuotationMultiInsurance } from '../../quotation';
import { useInsuranceNavigation } from '../../routes';
import { useWithPerson } from '../../useWithPerson';

/**
 * Asks the insurers again with the same answers, and removes the pages with their former offers. If the person goes back
 * meanwhile, they come to the first question. Their answers are still there.
 */
export const useAskInsurersAgain = () => {
  const navigation = useInsuranceNavigation();
  const { getValues } = useMultiInsuranceForm();
  const { mutate } = useMutationGetQuotationMultiInsurance();
  const withPerson = useWithPerson();
  const ask = () => {
    const data = getValues('data');
    setUseMutationGetQuotationMultiInsurance(data.vehicle.vehicleId, null);
    mutate(data);
    navigation.reset({
      index: 1,
      routes: [{ name: 'MultiInsuranceValueProposition' }, { name: 'MultiInsuranceLoadingQuotation' }],
    });
  };
  return () => withPerson(ask);
};
