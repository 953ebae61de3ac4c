import type { createHttpClient as Create } from './http';

/** What the browser offers to the page. */
const events = new EventTarget();
Object.assign(globalThis, { addEventListener: events.addEventListener.bind(events) });

jest.mock('./leaving', () => jest.requireActual('./leaving.web'));

let http: ReturnType<typeof Create>;
jest.isolateModules(() => {
  const { createHttpClient } = jest.requireActual<{ createHttpClient: typeof Create }>('./http');
  http = createHttpClient('');
});

let isConnected = true;
let isRefusing = false;
beforeEach(() => {
  globalThis.fetch = async (address) => {
    if (isRefusing || (!isConnected && address !== 'data:,')) throw new TypeError('Load failed');
    return Response.json({});
  };
});

it.each([
  ['Safari', (isLeaving: boolean) => void (isRefusing = isLeaving)],
  ['Firefox', (isLeaving: boolean) => void events.dispatchEvent(new Event(isLeaving ? 'beforeunload' : 'pageshow'))],
])('%s ends requests when the page is left: that says nothing, and if it stays, it asks again', async (_, leave) => {
  leave(true);
  isConnected = false;
  const ended = [http.get('/teste'), http.post('/teste')];
  const tell = jest.fn();
  for (const one of ended) one.then(tell, tell);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(tell).not.toHaveBeenCalled();

  isConnected = true;
  leave(false);
  expect(await Promise.allSettled(ended)).toMatchObject([
    { status: 'fulfilled' },
    // Whether it was done is for the caller to find out.
    { status: 'rejected', reason: { message: 'Network Error' } },
  ]);
});

it('a page that stood still in the browser’s cache asks again for what was ended meanwhile', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async () => {
    events.dispatchEvent(new Event('pagehide'));
    throw new TypeError('Load failed');
  });
  await expect(http.get('/teste')).resolves.toMatchObject({ status: 200 });
  expect(fetch).toHaveBeenCalledWith('data:,');
});

it('tells of a lost connection at once', async () => {
  isConnected = false;
  await expect(http.get('/teste')).rejects.toMatchObject({ message: 'Network Error' });
});

it('tells of it as soon where the server forbids the look at whether the page is leaving', async () => {
  isConnected = false;
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const violation = { blockedURI: 'data', effectiveDirective: 'connect-src' };
    if (address === 'data:,') events.dispatchEvent(Object.assign(new Event('securitypolicyviolation'), violation));
    throw new TypeError('Failed to fetch');
  });
  await expect(http.get('/teste')).rejects.toMatchObject({ message: 'Network Error' });
  await expect(http.get('/teste')).rejects.toMatchObject({ message: 'Network Error' });
  expect(fetch.mock.calls.map(([address]) => address)).toEqual(['/teste', 'data:,', '/teste']);
});
