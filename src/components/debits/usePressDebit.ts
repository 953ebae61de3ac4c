import { useNavigation } from '@react-navigation/native';

import type { Debit } from '@/api/debits/debits';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { toggleDebitSelectionInCheckout } from '@/store/checkout/toggleDebitSelectionInCheckout';
import { setSelectedFraming } from '@/store/framings/framings';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { turnForcedToggleDebitModalOn } from '@/store/ui/ui';

import { useIsInCheckout } from './useIsInCheckout';

/** What pressing a debit does: it is selected, or taken out, in the checkout; elsewhere its details open. */
export const usePressDebit = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isInCheckout = useIsInCheckout();
  const { debits_groups } = useDebits().data;
  const { licenseService, renainfService } = useTarvioServices().data;

  const toggle = (debit: Debit) => {
    // Looked up at the press: rows that follow the whole selection would all be drawn again with each change.
    const selected = store.getState().checkout.debits;
    const services = { licenseService, renainfService };
    const forced = dispatch(toggleDebitSelectionInCheckout(debit, selected, services, debits_groups));
    if (forced.hadToForceAnotherDebitToToggle) dispatch(turnForcedToggleDebitModalOn(forced.isRenainfForce));
  };

  const openDetails = (debit: Debit) => {
    dispatch(setSelectedFraming(debit));
    navigation.navigate('InfractionDetails', { isDebit: true });
  };

  return isInCheckout ? toggle : openDetails;
};
