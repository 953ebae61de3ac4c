import { useEffect, useEffectEvent } from 'react';

import { onConnectionChange } from '@/platform/network';

/** Calls `goOn` when the connection is back. */
export const useWhenOnline = (goOn: () => void) => {
  const report = useEffectEvent((isConnected: boolean) => {
    if (isConnected) goOn();
  });

  useEffect(() => onConnectionChange((isConnected) => report(isConnected)), []);
};
