import { whenUserLeaves } from '@/platform/personState';

/** How long an answer may wait for its screen. Afterwards it is asked for anew. */
const FRESH = 10_000;

/**
 * A request that may go out before the screen that needs it has been read: `ahead` sends it, and whoever then asks for the
 * same gets that answer, once.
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
    // A failure is told to who asks for it, if anybody does.
    answer.catch(() => undefined);
    sent.set(key, { answer, at: Date.now() });
  };

  return Object.assign((key: Key, ...rest: Rest) => take(key) ?? ask(key, ...rest), { ahead });
};
