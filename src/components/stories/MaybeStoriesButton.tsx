import { lazy, Suspense } from 'react';

import { hasDebitPayable, hasDebitsNotInProcess } from '@/api/debits/debits';
import type { TypeStory } from '@/api/stories/storiesApi';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { useStories } from './useStories';

/** Only some states have stories. */
const StoriesButton = lazy(async () => ({ default: (await import('./StoriesButton')).StoriesButton }));

type StoriesPlace = 'HOME' | 'CHECKOUT';

/** Leads to a few pictures about what the vehicle owes, where the remote configuration has them for this place. */
export const MaybeStoriesButton = ({ screen }: { screen: StoriesPlace }) => {
  const { config, isReady } = useStoriesOffer(screen);
  return config && isReady ? (
    <Suspense>
      <StoriesButton screen={screen} config={config} />
    </Suspense>
  ) : null;
};

const GROUPS: Partial<Record<string, string>> = { licenciamento: 'LICENCIAMENTO', debitos: 'DEBITS' };

export const useStoriesOffer = (screen: StoriesPlace) => {
  const { storiesConfig } = useTestABConfig();
  const vehicle = useVehicle();
  const debits = useDebits();
  const config = storiesConfig?.stories?.find((story) => story.screen === screen);
  const isServed = Boolean(config && GROUPS[config.type] && storiesConfig?.statesEnabled?.includes(vehicle.data.uf));
  const isOwed = debits.data.debits_groups.some(
    (group) =>
      group.type === GROUPS[config?.type ?? ''] && hasDebitsNotInProcess(group.debits) && hasDebitPayable(group.debits),
  );
  const stories = useStories(config?.type as TypeStory, isServed && isOwed);

  const awaitsDebits = debits.isLoading && !debits.isError;
  return {
    config,
    isReady: isServed && isOwed && Boolean(stories.data?.stories.length),
    /** There may be some yet. */
    isLoading: Boolean(config) && (vehicle.isLoading || (isServed && (awaitsDebits || stories.isLoading))),
  };
};
