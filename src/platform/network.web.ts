export const isNetworkAvailable = async () => navigator.onLine;

export const isOffline = async () => !navigator.onLine;

export const onConnectionChange = (listener: (isConnected: boolean) => void) => {
  const report = () => listener(navigator.onLine);
  addEventListener('online', report);
  addEventListener('offline', report);
  return () => {
    removeEventListener('online', report);
    removeEventListener('offline', report);
  };
};

export const onReconnection = (listener: () => void) => {
  addEventListener('online', listener);
  return () => removeEventListener('online', listener);
};
