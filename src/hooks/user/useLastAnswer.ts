import { useEffect, useState } from 'react';

import { getMMKVInstance } from '@/platform/fastStore';

/**
 * Whether the app shows something. While the answer is unknown, the last one counts, even from an earlier start. So nothing
 * moves under the person's finger.
 */
export const useLastAnswer = (key: string, answer: boolean | undefined, first: boolean) => {
  const [last, setLast] = useState(() => getMMKVInstance().getBoolean(key) ?? first);
  if (answer !== undefined && answer !== last) setLast(answer);

  useEffect(() => {
    if (answer !== undefined) getMMKVInstance().set(key, answer);
  }, [key, answer]);

  return answer ?? last;
};
