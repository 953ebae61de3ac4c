import { AppState } from 'react-native';

import { onConnectionChange } from '@/platform/network';

/** Runs `run` each time the connection or the person comes back. The returned function ends that. */
export const onReturn = (run: () => void) => {
  const ignoreConnection = onConnectionChange((isConnected) => isConnected && run());
  const appState = AppState.addEventListener('change', (state) => state === 'active' && run());
  return () => {
    ignoreConnection();
    appState.remove();
  };
};
