import { addEventListener, fetch } from '@react-native-community/netinfo';

/** Whether the device is connected. One that can't tell counts as not connected. */
export const isNetworkAvailable = async () => (await fetch()).isConnected === true;

/** Whether the device knows that it isn't connected. One that can't tell may well be. */
export const isOffline = async () => (await fetch()).isConnected === false;

/** Hears of each change that the device is sure of; the answer ends it. */
export const onConnectionChange = (listener: (isConnected: boolean) => void) =>
  addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });
