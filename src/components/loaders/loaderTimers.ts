import { useEffect, useState } from 'react';

import { FADE_OUT } from './useLoaderStage';

const TURN = 3300;

/** The index of the current step, and whether it is about to change. */
export const useTurns = (count: number, isRunning: boolean) => {
  const [turn, setTurn] = useState(0);
  const [isChanging, setChanging] = useState(false);

  useEffect(() => {
    if (!isRunning) return;
    const timers = [
      setTimeout(() => setChanging(true), TURN),
      setTimeout(() => {
        setTurn(turn + 1);
        setChanging(false);
      }, TURN + FADE_OUT),
    ];
    return () => timers.forEach(clearTimeout);
  }, [turn, isRunning]);

  return { place: turn % count, isChanging };
};

/** The app doesn't know the real progress. The bar fills up only when the work is finished. */
export const useCreepingProgress = (isRunning: boolean) => {
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setProgress((now) => Math.min(88, now + Math.random() * 4)), 600);
    return () => clearInterval(timer);
  }, [isRunning]);
  return progress;
};
