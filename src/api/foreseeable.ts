import { whenUserLeaves } from '@/platform/personState';

/** How long an early answer is kept for its screen. After that, the app asks again. */
const FRESH = 10_000;

/**
 * A request that the app can send before its screen has loaded. `ahead` sends it. The next call for the same key gets that
 * answer, but only once.
 */
export const foreseeable = <Key, Rest extends unknown[], Answer>(ask: (key: Key, ...rest: Rest) => Promise<Answer>) => {
  const sent = new Map<Key, { answer: Promise<Answer>; at: number }>();
  whenUserLeaves(() => sent.clear());

  const take = (key: Key) => {
    const found = sent.get(key);
    sent.delete(key);
    return found && Date.now() - found.at < FRESH ? found.answer : undefined;
  };

  const ahead = (key: Key, ...rest: Rest) => {
    const answer = ask(key, ...rest);
    sent.set(key, { answer, at: Date.now() });
    // The service may know more by the time that somebody needs the answer. A call that already waits handles the error.
    answer.catch(() => sent.get(key)?.answer === answer && sent.delete(key));
  };

  return Object.assign((key: Key, ...rest: Rest) => take(key) ?? ask(key, ...rest), { ahead });
};
