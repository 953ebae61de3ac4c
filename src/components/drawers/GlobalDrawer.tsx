import { Suspense } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { InlineError } from '@/components/feedback/InlineError';
import { Loading } from '@/components/feedback/Loading';
import { Drawer } from '@/design-system';
import { ServerRecords } from '@/hooks/ServerRecords';

import { useDrawersManager } from './drawersManager';

/** Draws the current drawer over the current screen. */
export const GlobalDrawer = () => {
  const { currentDrawer, closeDrawer } = useDrawersManager();

  return (
    <Drawer
      isVisible={Boolean(currentDrawer)}
      additionalHorPadding
      renderRelative={false}
      handleCloseDrawer={closeDrawer}
    >
      <ErrorBoundary
        key={currentDrawer?.name}
        place={`Erro na gaveta ${currentDrawer?.name}`}
        fallback={() => <InlineError text="Não conseguimos mostrar isto agora." />}
      >
        <Suspense fallback={<Loading />}>
          {currentDrawer && <ServerRecords>{currentDrawer.component}</ServerRecords>}
        </Suspense>
      </ErrorBoundary>
    </Drawer>
  );
};
