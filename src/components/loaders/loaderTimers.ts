import { useEffect, useState } from 'react';

import { FADE_OUT } from './useLoaderStage';

const TURN = 3300;

/** Whose turn it is, and whether that is about to change. */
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

/** Nobody knows how far the work is. The bar only ever fills once it is done. */
export const useCreepingProgress = (isRunning: boolean) => {
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setProgress((now) => Math.min(88, now + Math.random() * 4)), 600);
    return () => clearInterval(timer);
  }, [isRunning]);
  return progress;
};
