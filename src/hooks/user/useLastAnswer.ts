import { useEffect, useState } from 'react';

import { getMMKVInstance } from '@/platform/fastStore';

/**
 * Whether something has a place in the app. While that isn't known, and where it can't be, the answer is the last one, also
 * of an earlier start: nothing moves in under anybody's finger.
 */
export const useLastAnswer = (key: string, answer: boolean | undefined, first: boolean) => {
  const [last, setLast] = useState(() => getMMKVInstance().getBoolean(key) ?? first);
  if (answer !== undefined && answer !== last) setLast(answer);

  useEffect(() => {
    if (answer !== undefined) getMMKVInstance().set(key, answer);
  }, [key, answer]);

  return answer ?? last;
};
