import { AppState } from 'react-native';

import { onConnectionChange } from '@/platform/network';

/** Runs each time that the connection or the person comes back; the answer ends it. */
export const onReturn = (run: () => void) => {
  const ignoreConnection = onConnectionChange((isConnected) => isConnected && run());
  const appState = AppState.addEventListener('change', (state) => state === 'active' && run());
  return () => {
    ignoreConnection();
    appState.remove();
  };
};
