/*
 * Puts the selected debit into the checkout and opens it. The debit is first looked up in the
 * latest list and then tested for being payable; the button is enabled only if something is left
 * after both. Above the button, a tag or a note can tell why paying isn't possible.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Debit } from '@/api/debits/debits';
import { LicensingNote } from '@/components/debits/GroupNotes';
import { InProcessDebitTag } from '@/components/debits/InProcessDebitTag';
import { Box, Button } from '@/design-system';
import { useIsLicensingBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useDebits } from '@/hooks/debits/useDebits';
import { updateCheckoutState } from '@/store/checkout/checkout';
import {
  asInLatestDebits,
  getPayableDebitSelection,
  includeDebitInDebitList,
  isLicensing,
} from '@/store/checkout/debitSelection';
import { useAppDispatch } from '@/store/hooks';

/** Opens the checkout with this debit, and with the debits that must be paid together with it. */
export const PayDebit = ({ debit }: { debit: Debit }) => {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const openCheckout = useOpenCheckout();
  const { debits, debits_groups } = useDebits().data;
  // Used twice: to decide whether the debit is payable, and as the props of the note that explains
  // it.
  const licensing = useIsLicensingBlocked();
  // The debit may have been paid since this page opened.
  const current = asInLatestDebits([debit], debits);
  // An unknown licensing state counts like a blocked one. The result is undefined if no payable
  // debit remains.
  const [payable] = getPayableDebitSelection(current, licensing.isLicensingBlocked || licensing.isLicensingUnknown);

  const pay = () => {
    // The assertion holds because the button is disabled without a payable debit. Starting from an
    // empty list keeps debits of an earlier checkout out of this one.
    const { newDebitsList } = includeDebitInDebitList(payable!, [], debits_groups);
    // The store is filled before the checkout opens, so that it finds these debits there.
    dispatch(updateCheckoutState({ debits: newDebitsList, isProposed: false }));
    openCheckout();
  };

  return (
    <Box px="20px" pt="16px" pb={insets.bottom + 32}>
      {current[0]?.inProcess && <InProcessDebitTag />}
      {isLicensing(debit) && (
        <Box mb="12px">
          <LicensingNote {...licensing} />
        </Box>
      )}
      <Button contained text="Pagar débito" disabled={!payable} onPress={pay} />
    </Box>
  );
};
