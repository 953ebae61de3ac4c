import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { queryClient } from '@/api/queryClient';

import { DebitsProvider } from './debits/useDebits';
import { VehicleProvider } from './vehicle/useVehicle';

/** The query cache, and the data that nearly all screens need: the vehicle and its debits. */
export const ServerRecords = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <VehicleProvider>
      <DebitsProvider>{children}</DebitsProvider>
    </VehicleProvider>
  </QueryClientProvider>
);
