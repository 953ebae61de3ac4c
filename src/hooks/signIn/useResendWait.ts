import { useState } from 'react';

import { useCountdown } from '../user/useCountdown';

/** The label counts from 30 down to 0, and each number shows for one second. */
const WAIT = 31;

/** The wait before the person can ask for another SMS. If two codes didn't arrive, the person needs help. */
export const useResendWait = () => {
  const { left, restart } = useCountdown(WAIT);
  const [hasResent, setResent] = useState(false);
  const isOver = left === 0;

  return {
    isOver,
    secondsLeft: left - 1,
    needsHelp: isOver && hasResent,
    restart: () => {
      setResent(true);
      restart();
    },
  };
};
