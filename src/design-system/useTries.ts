import { useEffect, useState } from 'react';

import { onReconnection } from '@/platform/network';

/**
 * For a picture from the network. If it doesn't come, it is asked for again once the connection is back: `tries` changes
 * then, and has to be the picture's `key`. Its `onError` has to call `fail`.
 */
export const useTries = () => {
  const [tries, setTries] = useState(0);
  const [failure, fail] = useState<unknown>();
  // The failure may be told only after the connection is back.
  const [isBack, setBack] = useState(false);
  useEffect(() => onReconnection(() => setBack(true)), []);

  if (failure && isBack) {
    setTries(tries + 1);
    fail(undefined);
    setBack(false);
  }
  return { tries, fail };
};
