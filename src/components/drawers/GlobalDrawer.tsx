import { QueryClientProvider } from '@tanstack/react-query';
import { Suspense } from 'react';

import { queryClient } from '@/api/queryClient';
import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { InlineError } from '@/components/feedback/InlineError';
import { Loading } from '@/components/feedback/Loading';
import { Drawer } from '@/design-system';

import { useDrawersManager } from './drawersManager';

/** Draws the current drawer over whatever screen shows. */
export const GlobalDrawer = () => {
  const { currentDrawer, closeDrawer } = useDrawersManager();

  return (
    <QueryClientProvider client={queryClient}>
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
          <Suspense fallback={<Loading />}>{currentDrawer?.component}</Suspense>
        </ErrorBoundary>
      </Drawer>
    </QueryClientProvider>
  );
};
