import { lazy, Suspense } from 'react';

import { hasDebitPayable, hasDebitsNotInProcess } from '@/api/debits/debits';
import { Unanswered } from '@/components/layout/Unanswered';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** Loaded separately, because only some states have stories. */
const StoriesButton = lazy(async () => ({ default: (await import('./StoriesButton')).StoriesButton }));

const GROUPS: Partial<Record<string, string>> = { licenciamento: 'LICENCIAMENTO', debitos: 'DEBITS' };

/** Opens a few pictures about the vehicle's debits, if the remote configuration has them for this screen. */
export const MaybeStoriesButton = ({ screen }: { screen: 'HOME' | 'CHECKOUT' }) => {
  const { storiesConfig } = useTestABConfig();
  const { uf } = useVehicle().data;
  const { debits_groups } = useDebits().data;
  const config = storiesConfig?.stories?.find((story) => story.screen === screen);
  const wanted = config && storiesConfig?.statesEnabled?.includes(uf) ? GROUPS[config.type] : undefined;
  const isOwed = debits_groups.some(
    ({ type, debits }) => type === wanted && hasDebitsNotInProcess(debits) && hasDebitPayable(debits),
  );
  return config && isOwed ? (
    <Suspense fallback={<Unanswered />}>
      <StoriesButton screen={screen} config={config} />
    </Suspense>
  ) : null;
};
