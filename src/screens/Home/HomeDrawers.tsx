import { lazy, Suspense } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { useDebits } from '@/hooks/debits/useDebits';
import { useUser } from '@/hooks/user/useUser';

/** They open a while after Home has shown what it is for: until then they aren't even fetched. */
const DrawerRegistrations = lazy(async () => ({
  default: (await import('./drawers/DrawerRegistrations')).DrawerRegistrations,
}));

type HomeDrawersProps = {
  /** The person has said that the vehicle of the sign-up is theirs. */
  hasConfirmed: boolean;
};

/** The drawers that open over Home by themselves. */
export const HomeDrawers = ({ hasConfirmed }: HomeDrawersProps) => {
  const { lastVehicleId } = useUser().data.user;
  const { isLoading, isError } = useDebits();
  if (lastVehicleId && isLoading && !isError) return null;
  return (
    <ErrorBoundary place="Erro ao preparar as gavetas da Home" fallback={() => null}>
      <Suspense>
        <DrawerRegistrations hasConfirmed={hasConfirmed} />
      </Suspense>
    </ErrorBoundary>
  );
};
