import { useMultiInsuranceForm } from '../../form';
import { setUseMutationGetQuotationMultiInsurance, useMutationGetQuotationMultiInsurance } from '../../quotation';
import { useInsuranceNavigation } from '../../routes';

/**
 * Asks the insurers with what was answered before, and leaves no page behind that knows only their former offers. Who goes
 * back meanwhile comes to where the questions begin, which have kept their answers.
 */
export const useAskInsurersAgain = () => {
  const navigation = useInsuranceNavigation();
  const { getValues } = useMultiInsuranceForm();
  const { mutate } = useMutationGetQuotationMultiInsurance();
  return () => {
    const data = getValues('data');
    setUseMutationGetQuotationMultiInsurance(data.vehicle.vehicleId, null);
    mutate(data);
    navigation.reset({
      index: 1,
      routes: [{ name: 'MultiInsuranceValueProposition' }, { name: 'MultiInsuranceLoadingQuotation' }],
    });
  };
};
