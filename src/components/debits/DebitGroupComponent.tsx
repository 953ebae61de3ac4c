import { useState } from 'react';

import type { Debit, DebitGroup } from '@/api/debits/debits';
import { Box, Button, colors, Typography } from '@/design-system';
import { useIsLicensingBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { isLicensing } from '@/store/checkout/debitSelection';

import { DebitItem } from './DebitItem';
import { GroupNotes } from './GroupNotes';
import { LicensingFee, RenainfFee } from './ServiceFees';
import { useGroupService } from './useGroupService';
import { useHidesUnpayable } from './useHidesUnpayable';
import { useInParts } from './useInParts';
import { useIsInCheckout } from './useIsInCheckout';
import { usePressDebit } from './usePressDebit';

const SHOWN_AT_FIRST = 3;

/** One group of debits, with the fee that the app's service for it costs. */
export const DebitGroupComponent = ({ debitGroup }: { debitGroup: DebitGroup }) => {
  const { type, title, debits, group_operator } = debitGroup;
  const isInCheckout = useIsInCheckout();
  const { isLicensingBlocked } = useIsLicensingBlocked();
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
    <Box bg={colors.neutral_lightest} borderRadius="8px" p="16px">
      <Typography type="subtitle2" role="heading" mb="8px">
        {title}
      </Typography>
      {drawn.map((debit, index) => (
        <DebitItem
          key={debit.id}
          debit={debit}
          isInCheckout={isInCheckout}
          isLocked={isInCheckout && isLicensingBlocked && isLicensing(debit)}
          isRadio={areAlternatives && (debits.length === 2 || isUniqueQuota(debit))}
          hasOr={areAlternatives && isUniqueQuota(debit) && index < shown.length - 1}
          onPress={press}
        />
      ))}
      {type === 'DEBITS' && service?.type === 'RENAINF' && <RenainfFee fee={service.fee} />}
      {isCut && <Button text="Ver mais" onPress={() => setExpanded(true)} />}
      {type === 'LICENCIAMENTO' && service && (
        <LicensingFee service={service} isGreyed={isInCheckout && !shown.some(({ isPayable }) => isPayable)} />
      )}
      <GroupNotes debitGroup={debitGroup} service={service} isLicensingBlocked={isInCheckout && isLicensingBlocked} />
    </Box>
  );
};

/** The whole IPVA at once, alone or together with the licensing. */
const isUniqueQuota = ({ quota }: Debit) => quota === 0 || quota === 9;
