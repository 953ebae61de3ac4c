import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { Debit, DebitGroup } from '@/api/debits/debits';
import { Box, Button, Typography, colors } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useIsLicensingBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { isLicensing } from '@/store/checkout/debitSelection';
import { toggleDebitSelectionInCheckout } from '@/store/checkout/toggleDebitSelectionInCheckout';
import { setSelectedFraming } from '@/store/framings/framings';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { turnForcedToggleDebitModalOn } from '@/store/ui/ui';

import { DebitItem } from './DebitItem';
import { GroupNotes } from './GroupNotes';
import { LicensingFee, RenainfFee } from './ServiceFees';
import { useGroupService } from './useGroupService';
import { useHidesUnpayable } from './useHidesUnpayable';
import { useIsInCheckout } from './useIsInCheckout';

const SHOWN_AT_FIRST = 3;

/** One group of debits, with the fee of the app's service for it. */
export const DebitGroupComponent = ({ debitGroup }: { debitGroup: DebitGroup }) => {
  const { type, title, debits, group_operator } = debitGroup;
  const isInCheckout = useIsInCheckout();
  const licensing = useLicensingGate();
  const service = useGroupService(debitGroup);
  const press = usePressDebit();
  const [isExpanded, setExpanded] = useState(false);

  const hidesUnpayable = useHidesUnpayable();

  const isCut = !isInCheckout && !isExpanded && debits.length > SHOWN_AT_FIRST;
  const shown = hidesUnpayable
    ? debits.filter(({ isPayable }) => isPayable)
    : debits.slice(0, isCut ? SHOWN_AT_FIRST : undefined);
  const drawn = useInParts(shown);
  const areAlternatives = group_operator === 'OR';

  return (
    <Box bg={colors.neutral_lightest} borderRadius="8px" p={useHasLittleRoom() ? '8px' : '16px'}>
      <Typography type="subtitle2" role="heading" mb="8px">
        {title}
      </Typography>
      {drawn.map((debit, index) => (
        <DebitItem
          key={debit.id}
          debit={debit}
          isInCheckout={isInCheckout}
          isLocked={isInCheckout && licensing.isLocked && isLicensing(debit)}
          isRadio={isExclusive(debit, debitGroup)}
          hasOr={areAlternatives && isUniqueQuota(debit) && index < shown.length - 1}
          onPress={press}
        />
      ))}
      {type === 'DEBITS' && service?.type === 'RENAINF' && <RenainfFee fee={service.fee} />}
      {isCut && <Button text="Ver mais" onPress={() => setExpanded(true)} />}
      {type === 'LICENCIAMENTO' && service && (
        <LicensingFee service={service} isGreyed={isInCheckout && !shown.some(({ isPayable }) => isPayable)} />
      )}
      <GroupNotes debitGroup={debitGroup} service={service} licensing={isInCheckout ? licensing : undefined} />
    </Box>
  );
};

/** While the app doesn't know whether the vehicle is blocked, selected licensing can be removed, but not selected. */
export const useLicensingGate = () => {
  const gate = useIsLicensingBlocked();
  const isSelected = useAppSelector(({ checkout }) => checkout.debits.some(isLicensing));
  return { ...gate, isLocked: gate.isLicensingBlocked || (gate.isLicensingUnknown && !isSelected) };
};

/** The whole IPVA in one payment, alone or together with the licensing. */
const isUniqueQuota = ({ quota }: Debit) => quota === 0 || quota === 9;

/** True if selecting this debit excludes the others of its group. Several quotas may be paid together. */
export const isExclusive = (debit: Debit, { group_operator, debits }: DebitGroup) =>
  group_operator === 'OR' && (debits.length === 2 || isUniqueQuota(debit));

const PART = 10;

/** Draws a long list in parts. The first rows react to a press at once, and the rest follows. */
export const useInParts = <Item,>(items: Item[]) => {
  const [count, setCount] = useState(PART);
  const isWhole = count >= items.length;

  useEffect(() => {
    if (isWhole) return;
    const next = setTimeout(() => setCount(count + PART));
    return () => clearTimeout(next);
  }, [count, isWhole]);

  return items.slice(0, count);
};

/** A press on a debit selects or removes it in the checkout. Elsewhere it opens the details. */
const usePressDebit = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isInCheckout = useIsInCheckout();
  const toggleDebit = useToggleDebit();

  const toggle = (debit: Debit) => {
    const forced = toggleDebit(debit);
    if (forced.hadToForceAnotherDebitToToggle) dispatch(turnForcedToggleDebitModalOn(forced.isRenainfForce));
  };

  const openDetails = (debit: Debit) => {
    dispatch(setSelectedFraming(debit));
    navigation.navigate('InfractionDetails', { isDebit: true });
  };

  return isInCheckout ? toggle : openDetails;
};

/** Selects or removes a debit, and returns whether other debits had to change too. */
export const useToggleDebit = () => {
  const dispatch = useAppDispatch();
  const { debits_groups } = useDebits().data;
  const { licenseService, renainfService } = useTarvioServices().data;
  return (debit: Debit) => {
    // Read at the press. If the rows subscribed to the whole selection, each change would draw all of them again.
    const selected = store.getState().checkout.debits;
    const services = { licenseService, renainfService };
    return dispatch(toggleDebitSelectionInCheckout(debit, selected, services, debits_groups));
  };
};
