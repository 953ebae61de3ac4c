import { hasDebitPayable } from '@/api/debits/debits';
import { AttachStep } from '@/components/tour/AttachStep';
import { ShortStatus, SpaceY } from '@/design-system';
import { useDebits } from '@/hooks/debits/useDebits';

import { DebitGroupComponent } from './DebitGroupComponent';
import { useHidesUnpayable } from './useHidesUnpayable';

/** The vehicle's debits by group, in the order of the service. */
export const DebitsGroups = () => {
  const { debits_groups, debits_in_process } = useDebits().data;
  const hidesUnpayable = useHidesUnpayable();
  const shown = hidesUnpayable ? debits_groups.filter(({ debits }) => hasDebitPayable(debits)) : debits_groups;

  return (
    <SpaceY y="16px">
      {shown.map((group) =>
        group.type === 'CURRENT_IPVA' ? (
          <AttachStep key={group.type} groups={[{ id: 'ipva', index: 1 }]}>
            <DebitGroupComponent debitGroup={group} />
          </AttachStep>
        ) : (
          <DebitGroupComponent key={group.type} debitGroup={group} />
        ),
      )}
      {debits_groups.length === 0 && !debits_in_process && (
        <ShortStatus type="SUCCESS" text="Nenhuma multa nem imposto pra pagar!" />
      )}
    </SpaceY>
  );
};
