import { fetch as fetchNetworkState } from '@react-native-community/netinfo';
import { backend } from '@test/backend';
import { waitFor } from '@testing-library/react-native';

import { asyncStore } from '@/platform/asyncStore';

import { createTarvioEvents } from './tarvioEvents';

const ENDPOINT = { method: 'POST', path: '/event-service/event/batch' };

type Received = { name: string; createdAt: string; props: unknown; user: object; device: object };

const received = () => (backend.events.tarvio ?? []) as Received[];
const names = () => received().map(({ name }) => name);
const batches = () => backend.requests.filter(({ path }) => path === ENDPOINT.path);
const written = () => new Promise((done) => setTimeout(done));

it('delivers every event once and in order, with who made it, after an outage and a restart', async () => {
  const reported = jest.spyOn(console, 'error').mockImplementation();
  backend.faults.push({ ...ENDPOINT, status: 503, times: 1 }, { ...ENDPOINT, status: 0, times: 1 });
  const firstRun = createTarvioEvents();
  firstRun.setUser({ id: '11911111111', phone: '11911111111' });
  firstRun.logEvent('um');
  await firstRun.flush();
  firstRun.setUser({ id: 'ana' });
  firstRun.logEvent('dois', { placa: 'ABC1D23' });
  await firstRun.flush();
  await written();

  const nextRun = createTarvioEvents();
  nextRun.setUser({ id: 'bia', phone: '11922222222' });
  nextRun.logEvent('três');
  await nextRun.flush();
  await nextRun.flush();

  const device = { source: 'APP' };
  expect(received()).toMatchObject([
    { name: 'um', props: null, user: { id: '11911111111', phone: '11911111111' }, device },
    { name: 'dois', props: { placa: 'ABC1D23' }, user: { id: 'ana', phone: '11911111111' }, device },
    { name: 'três', user: { id: 'bia', phone: '11922222222' }, device },
  ]);
  await written();
  await createTarvioEvents().flush();
  expect(names()).toHaveLength(3);
  // The service's failure is reported. A lost connection is nobody's fault.
  expect(reported).toHaveBeenCalledTimes(1);
});

it('sends what the former app left, past what the service refuses', async () => {
  const left = { id: '1', createdAt: new Date().toISOString(), name: 'antigo', props: null };
  await asyncStore.set('TarvioEventBatch', JSON.stringify([null, left]));
  const events = createTarvioEvents();
  events.setUser({ id: 'ana' });
  await events.flush();
  expect(received()).toEqual([{ ...left, user: { id: 'ana' }, device: expect.objectContaining({ source: 'APP' }) }]);

  backend.faults.push({ ...ENDPOINT, status: 422, times: 1 });
  events.logEvent('recusado');
  events.setUser({ id: 'bia' });
  events.logEvent('seguinte');
  await events.flush();
  expect(names()).toEqual(['antigo', 'seguinte']);
  await events.flush();
  expect(names()).toEqual(['antigo', 'seguinte', 'recusado']);
});

it('keeps back nothing that comes after what is refused for good, over a restart, too', async () => {
  backend.faults.push({ ...ENDPOINT, status: 422, times: 2 });
  const events = createTarvioEvents();
  events.logEvent('recusado');
  await events.flush();
  await written();

  const nextRun = createTarvioEvents();
  await nextRun.flush();
  nextRun.logEvent('novo');
  backend.faults.push({ ...ENDPOINT, status: 422, times: 1 });
  await nextRun.flush();
  expect(names()).toEqual(['novo']);
});

it('sends thirty at a time, by itself when thirty wait, and never the same twice side by side', async () => {
  const events = createTarvioEvents();
  const answer = backend.hold(ENDPOINT.path);
  const all = Array.from({ length: 65 }, (_, index) => `evento ${index}`);
  for (const name of all) events.logEvent(name);
  const flushes = Promise.all([events.flush(), events.flush()]);
  await waitFor(() => expect(batches()).toHaveLength(1));
  answer.release();
  await flushes;

  expect(names()).toEqual(all);
  expect(batches().map(({ body }) => (body as { batch: { events: [] } }).batch.events.length)).toEqual([30, 30, 5]);
});

it.each([
  ['an answer other than 202', () => backend.faults.push({ ...ENDPOINT, status: 200, body: {}, times: 1 }), 1],
  ['no connection', () => jest.mocked(fetchNetworkState).mockResolvedValueOnce({ isConnected: null } as never), 0],
])('keeps the events on %s', async (_, prepare, requests) => {
  prepare();
  const events = createTarvioEvents();
  events.logEvent('um');
  await events.flush();
  expect([names(), batches().length]).toEqual([[], requests]);

  await events.flush();
  expect(names()).toEqual(['um']);
});

it('keeps what the user record lacks, and says nothing of an unknown phone', async () => {
  const events = createTarvioEvents();
  events.setUser({ id: 'ana' });
  events.setUser({ id: null });
  events.logEvent('um');
  await events.flush();
  expect(received()[0]!.user).toEqual({ id: 'ana' });
});
