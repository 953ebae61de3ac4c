import { useEffect } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import { forgetWish, openByItself } from '@/components/drawers/openByItself';
import { getConfig, whenConfigured } from '@/config/remoteValues';
import { reportError } from '@/platform/crashReporter';
import { deviceKeys } from '@/platform/deviceKeys';
import { getMMKVInstance } from '@/platform/fastStore';
import { storeReview } from '@/platform/storeReview';
import { useAppSelector } from '@/store/hooks';

/**
 * Asks for a rating in the store. The back end must allow that for this person, and the remote configuration must have it
 * on. The last request must also be old enough. It waits until the person's data haven't changed for a while.
 */
export const AskForReview = () => {
  const user = useAppSelector((state) => state.user);

  useEffect(() => {
    const stopWaiting = whenConfigured(() => {
      const decidedAt = Date.now();
      if (!user.user.shouldSeeReviewInApp || !isDue(decidedAt)) return;
      const delay = Number(getConfig('delay_to_ask_for_review_in_millis')) || 10_000;
      openByItself('AskForReview', { delay, open: () => void ask(decidedAt) });
    });
    return () => {
      stopWaiting();
      forgetWish('AskForReview');
    };
  }, [user]);

  return null;
};

/** Asks for a rating after a success. The same conditions apply. */
export const askForReview = (trigger: string) => {
  const decidedAt = Date.now();
  if (isDue(decidedAt)) void ask(decidedAt, trigger);
};

/** Without an interval, the app never asks. Otherwise it would ask again and again. */
const isDue = (now: number) => {
  try {
    const interval = Number(getConfig('review_request_interval_in_millis'));
    const last = Number(getMMKVInstance().getString(deviceKeys.lastReview)) || 0;
    return Boolean(getConfig('showInAppReview')) && interval > 0 && now > last + interval;
  } catch (error) {
    reportError('Erro ao decidir se pede uma avaliação', error);
    return false;
  }
};

const ask = async (decidedAt: number, trigger = 'Servidor') => {
  try {
    if (!(await storeReview.isAvailable())) return;
    getMMKVInstance().set(deviceKeys.lastReview, String(decidedAt));
    sendEventAndBraze('SOLICITACAO_REVIEW_INAPP', { TRIGGER: trigger });
    await storeReview.request();
  } catch (error) {
    reportError('Erro ao pedir uma avaliação', error);
  }
};
