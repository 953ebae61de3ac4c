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

type Listener = (error: unknown, isFatal?: boolean) => PromiseLike<unknown> | undefined;

/** Calls `listener` for every error that nobody caught. After that, the phone does what it always does. */
export const onUncaughtError = (listener: Listener) => {
  const { ErrorUtils, HermesInternal } = globalThis as Engine;
  const former = ErrorUtils?.getGlobalHandler();
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    const goOn = () => former?.(error, isFatal);
    const done = listener(error, isFatal);
    if (done) void done.then(goOn, goOn);
    else goOn();
  });
  HermesInternal?.enablePromiseRejectionTracker?.({ allRejections: true, onUnhandled: (_, error) => listener(error) });
};
