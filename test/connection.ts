import { addEventListener, type NetInfoState } from '@react-native-community/netinfo';
import { act } from '@testing-library/react-native';

// Screens of earlier tests don't listen any more.
beforeEach(() => void jest.mocked(addEventListener).mockClear());

/** What the phone tells everybody who listens about its connection, one after the other. `null` means that it isn't sure. */
export const tellConnection = (...states: (boolean | null)[]) =>
  act(async () => {
    const { calls } = jest.mocked(addEventListener).mock;
    for (const isConnected of states) for (const [hear] of calls) hear({ isConnected } as NetInfoState);
  });
