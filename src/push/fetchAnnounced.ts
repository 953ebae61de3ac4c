import { lookAgain, queryClient, type QueryName, renew } from '@/api/queryClient';
import { inFront } from '@/platform/inFront';
import { whenUserLeaves } from '@/platform/personState';
import { fetchCrlvs } from '@/store/crlv/actions';
import { store } from '@/store/store';

/**
 * Fetches the data that a message is about, until an answer has come. Until then, the screen shows data that are known to
 * be wrong.
 */
export const fetchAnnounced = (name: QueryName) => {
  const states = () =>
    queryClient
      .getQueryCache()
      .findAll({ queryKey: [name], type: 'active' })
      .map(({ state }) => state);
  return fetchNews(name, {
    fetch: () => renew([name]),
    look: () => lookAgain([name]),
    isFetched: () => states().every(({ status }) => status !== 'error'),
    read: () => {
      const data = states().map((state) => state.data);
      return data.length > 0 && !data.includes(undefined) ? data : undefined;
    },
  });
};

/** The same for the vehicles' documents, which are in the store. */
export const fetchAnnouncedCrlvs = () => {
  const fetch = () => store.dispatch(fetchCrlvs());
  return fetchNews('crlvs', {
    fetch,
    look: fetch,
    isFetched: () => !store.getState().crlv.hasFailedCrlv,
    read: () => {
      const { crlvs, hasLoadedCrlv } = store.getState().crlv;
      return hasLoadedCrlv ? crlvs : undefined;
    },
  });
};

type News = Record<'fetch' | 'look', () => Promise<unknown>> & {
  isFetched: () => boolean;
  /** The data as they are known now, or nothing before they have loaded. */
  read: () => unknown;
};

/** The pauses between two looks, in milliseconds. */
const PAUSES = [2000, 8000, 30_000, 120_000];

/**
 * An answer may be some seconds behind its message, and nothing in it says so. So the app looks a few more times while the
 * person is there, until something new has come and the next answer brings nothing more. These looks hide nothing.
 */
const fetchNews = async (name: string, { fetch, look, isFetched, read }: News) => {
  // A later message starts a new round.
  const round = Symbol(name);
  rounds.set(name, round);
  const textOf = (): string | undefined => JSON.stringify(read());
  let former = textOf();
  const goOn = async ([pause, ...longer]: number[]): Promise<void> => {
    if (!pause) return;
    await new Promise((done) => setTimeout(done, pause));
    await inFront();
    if (rounds.get(name) !== round) return;
    const last = textOf();
    former ??= last;
    await (isFetched() ? look() : fetch());
    if (isFetched() && last !== former && textOf() === last) return;
    const rest = goOn(longer);
    if (!isFetched()) await rest;
  };
  await fetch();
  const rest = goOn(PAUSES);
  if (!isFetched()) await rest;
};

const rounds = new Map<string, symbol>();

whenUserLeaves(() => rounds.clear());
