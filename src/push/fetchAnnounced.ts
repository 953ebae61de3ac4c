import { lookAgain, queryClient, type QueryName, renew } from '@/api/queryClient';
import { inFront } from '@/platform/inFront';
import { whenUserLeaves } from '@/platform/personState';
import { fetchCrlvs } from '@/store/crlv/actions';
import { store } from '@/store/store';

/**
 * Fetches the data that a message is about, until an answer has come. Until then, the screen shows data that are known to
 * be wrong.
 */
export const fetchAnnounced = (name: QueryName) =>
  fetchNews(
    name,
    () => renew([name]),
    () => lookAgain([name]),
    () =>
      queryClient
        .getQueryCache()
        .findAll({ queryKey: [name], type: 'active' })
        .every(({ state }) => state.status !== 'error'),
  );

/** The same for the vehicles' documents, which are in the store. */
export const fetchAnnouncedCrlvs = () => {
  const fetch = () => store.dispatch(fetchCrlvs());
  return fetchNews('crlvs', fetch, fetch, () => !store.getState().crlv.hasFailedCrlv);
};

/** The pauses between two looks, in milliseconds. */
const PAUSES = [2000, 8000, 30_000, 120_000];

/**
 * An answer may be some seconds behind its message, and nothing in it says so. So the app looks a few more times while the
 * person is there. These looks hide nothing, whatever comes of them.
 */
const fetchNews = async (
  name: string,
  fetch: () => Promise<unknown>,
  look: () => Promise<unknown>,
  isFetched: () => boolean,
) => {
  // A later message starts a new round.
  const round = Symbol(name);
  rounds.set(name, round);
  const goOn = async ([pause, ...longer]: number[]): Promise<void> => {
    if (!pause) return;
    await new Promise((done) => setTimeout(done, pause));
    await inFront();
    if (rounds.get(name) !== round) return;
    await (isFetched() ? look() : fetch());
    const rest = goOn(longer);
    if (!isFetched()) await rest;
  };
  await fetch();
  const rest = goOn(PAUSES);
  if (!isFetched()) await rest;
};

const rounds = new Map<string, symbol>();

whenUserLeaves(() => rounds.clear());
