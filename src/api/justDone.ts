import { isOwn, type Kept, keptFor } from '@/platform/kept';
import { whenUserLeaves } from '@/platform/personState';

import { sentList } from './sentList';
import { WAITS } from './waits';

/** One thing that has changed here, such as an order. */
type Done = Kept & {
  kind: string;
  id: string;
  /** The states that it has left, as texts. */
  left: string[];
  /** As it is now. It's missing if the thing is gone. */
  now?: unknown;
};

/** In a browser they end with the session, because they hold orders. */
const all = sentList<Done>('session.justDone', ({ until }) => until);

const GONE = 'gone';

/**
 * What the person has just done here stands until the services agree, or for some 90 seconds, also after a reload.
 *
 * What is sent to a service counts at once, but what is read may come from a copy that is a moment behind. So a state that
 * a thing has already left gives way to the present one. Everything else in an answer is news, such as a paid Pix, and
 * shows at once. No times are compared, because clocks differ.
 *
 * Each kind of data has one of these, and all its answers are read through it. `stateOf` says what of a thing can be
 * behind. `lookAgain` asks the service once more, as long as an answer is behind.
 */
export const justDone = <Thing>(kind: string, stateOf: (thing: Thing) => unknown, lookAgain: () => unknown) => {
  const textOf = (thing: unknown) => (thing === undefined ? GONE : String(JSON.stringify(stateOf(thing as Thing))));
  const isOfKind = (one: Done) => one.kind === kind && isOwn(one);
  const keep = (done: Done) => all.set([...all.get().filter((one) => !isOfKind(one) || one.id !== done.id), done]);

  let timer: ReturnType<typeof setTimeout> | undefined;
  const stopLooking = () => clearTimeout(timer);
  whenUserLeaves(stopLooking);

  const isBehind = (answer: Thing | undefined, { left, now }: Done) =>
    // Something that was deleted may have had more states before.
    now === undefined ? answer !== undefined : left.includes(textOf(answer));

  /** The things as they are by now. Each comes with its id. */
  const read = (answers: [id: string, thing: Thing | undefined][]) => {
    const done = all.get().filter(isOfKind);
    const changed = answers.map(([id, thing]) => ({ thing, one: done.find((other) => other.id === id) }));
    const behind = changed.flatMap(({ thing, one }) => (one && isBehind(thing, one) ? one : []));
    if (behind.length > 0) {
      stopLooking();
      const age = Math.min(...behind.map(({ until }) => WAITS.underWay + Date.now() - until));
      timer = setTimeout(lookAgain, Math.min(Math.max(age, SHORTEST_PAUSE), LONGEST_PAUSE));
    }
    return changed.map(({ thing, one }) => {
      if (one && isBehind(thing, one)) return one.now as Thing | undefined;
      // News take the place of what the person has done.
      if (one && thing !== undefined && JSON.stringify(thing) !== JSON.stringify(one.now)) keep({ ...one, now: thing });
      return thing;
    });
  };

  return {
    /** Notes a change. Something new was `undefined` before, and something deleted is `undefined` now. */
    note: (id: string | number, before: Thing | undefined, now: Thing | undefined) => {
      const former = all.get().find((one) => isOfKind(one) && one.id === String(id));
      const left = new Set([...(former ? [...former.left, textOf(former.now)] : []), textOf(before)]);
      left.delete(textOf(now));
      keep({ ...keptFor(WAITS.underWay), kind, id: String(id), left: [...left], now });
    },

    /** True if the person has changed it within this time. */
    hasChanged: (id: string, time: number) =>
      all.get().some((one) => isOfKind(one) && one.id === id && one.until > Date.now() + WAITS.underWay - time),

    /** Something has happened that may bring a former state back. From now on, any state is news. */
    allow: (id: string) => {
      const one = all.get().find((other) => isOfKind(other) && other.id === id);
      if (one) keep({ ...one, left: [] });
      return Boolean(one);
    },

    /** One thing as it is by now. */
    read: (id: string, answer: Thing | undefined) => read([[id, answer]])[0],

    /** A record whose fields are the things. */
    readFields: <Fields extends object>(answer: Fields): Fields => {
      const changed = all.get().filter(isOfKind);
      const fields = read(changed.map(({ id }) => [id, answer[id as keyof Fields] as Thing | undefined]));
      return { ...answer, ...Object.fromEntries(changed.map(({ id }, place) => [id, fields[place]])) };
    },

    /** A whole list. What it doesn't have yet comes first. */
    readList: (answer: Thing[], idOf: (thing: Thing) => string | number) => {
      const listed = answer.map((thing): [string, Thing] => [String(idOf(thing)), thing]);
      const missing = all.get().filter((one) => isOfKind(one) && !listed.some(([id]) => id === one.id));
      return read([...missing.map(({ id }): [string, undefined] => [id, undefined]), ...listed]).filter(
        (thing) => thing !== undefined,
      );
    },
  };
};

/** The pauses between two looks get longer with the time since the change. */
const SHORTEST_PAUSE = 1000;
const LONGEST_PAUSE = 15_000;
