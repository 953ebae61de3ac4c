type Engine = {
  ErrorUtils?: {
    getGlobalHandler: () => (error: unknown, isFatal?: boolean) => void;
    setGlobalHandler: (handler: (error: unknown, isFatal?: boolean) => void) => void;
  };
  HermesInternal?: {
    enablePromiseRejectionTracker?: (options: {
      allRejections: boolean;
      onUnhandled: (id: number, error: unknown) => void;
    }) => void;
  };
};

/** Hears of every error that nobody caught. What the phone does about it stays as it is. */
export const onUncaughtError = (listener: (error: unknown) => void) => {
  const { ErrorUtils, HermesInternal } = globalThis as Engine;
  const former = ErrorUtils?.getGlobalHandler();
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    listener(error);
    former?.(error, isFatal);
  });
  HermesInternal?.enablePromiseRejectionTracker?.({ allRejections: true, onUnhandled: (_, error) => listener(error) });
};
