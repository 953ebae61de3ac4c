import { addEventListener, fetch } from '@react-native-community/netinfo';

/** Whether the device is connected. If it can't tell, this says no. */
export const isNetworkAvailable = async () => (await fetch()).isConnected === true;

/** Whether the device knows that it isn't connected. If it can't tell, it may well be connected. */
export const isOffline = async () => (await fetch()).isConnected === false;

/** Calls `listener` at each change that the device is sure of. The returned function ends that. */
export const onConnectionChange = (listener: (isConnected: boolean) => void) =>
  addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });

/** Calls `listener` each time the connection is back. The returned function ends that. */
export const onReconnection = (listener: () => void) => {
  let isLost = false;
  // The device also tells its present state, once.
  return onConnectionChange((isConnected) => {
    if (isConnected && isLost) listener();
    isLost = !isConnected;
  });
};
