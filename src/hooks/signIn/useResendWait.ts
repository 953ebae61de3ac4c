import { useState } from 'react';

import { useCountdown } from '../user/useCountdown';

/** The label counts from 30 down to 0, and each number stands for a second. */
const WAIT = 31;

/** The time that an SMS gets before another can be asked for. Who waited in vain twice needs help. */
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
