import { useMultiInsuranceForm } from '../../form';
import { useMutationGetQuotationMultiInsurance } from '../../quotation';
import { useInsuranceNavigation } from '../../routes';

/** Asks the insurers with what was answered before, and leaves no page behind that knows only their former offers. */
export const useAskInsurersAgain = () => {
  const navigation = useInsuranceNavigation();
  const { getValues } = useMultiInsuranceForm();
  const { mutate } = useMutationGetQuotationMultiInsurance();
  return () => {
    mutate(getValues('data'));
    navigation.reset({ index: 0, routes: [{ name: 'MultiInsuranceLoadingQuotation' }] });
  };
};
