import { backend } from '@test/backend';

import { createHttpClient, HttpError, path } from './http';
import { LOCAL_BACKEND } from './localBackend';

const http = createHttpClient(LOCAL_BACKEND, () => ({ 'x-own': 'padrão', 'if-none-match': 'UNKNOWN' }));

const answerWith = (status: number, body?: unknown) =>
  backend.faults.push({ method: 'GET', path: '/teste*', status, body, times: 1 });

it('lays a call’s headers over the default ones, and keeps inserted pieces from changing the path', async () => {
  answerWith(200, {});
  await http.get(path`/teste/${'a/b?c'}`, { headers: { 'if-none-match': 'abc' } });
  expect(backend.requests.at(-1)).toMatchObject({ headers: { 'x-own': 'padrão', 'if-none-match': 'abc' } });
  expect(backend.requests.at(-1)!.path).toMatch(/a(%2F|\/)b(%3F|\?)c$/);
});

it('fails with the answer where there is one, and without one where the network or the patience ends', async () => {
  answerWith(412, { error: { code: 'REQUEST_UF' } });
  await expect(http.get('/teste')).rejects.toMatchObject({
    message: 'Request failed with status code 412',
    response: { status: 412, data: { error: { code: 'REQUEST_UF' } } },
  });

  backend.hold('/teste*');
  const late: unknown = await http.get('/teste', { timeout: 20 }).catch((error: unknown) => error);
  expect(late).toBeInstanceOf(HttpError);
  expect(late).toMatchObject({ message: 'Timeout', response: undefined });

  backend.holds = [];
  answerWith(0);
  await expect(http.get('/teste')).rejects.toMatchObject({ message: 'Network Error', response: undefined });
});

it('takes null for absent, in lists too', async () => {
  answerWith(200, { name: null, cars: [null, { plate: 'ABC1D23', color: null }] });
  expect((await http.get('/teste')).data).toStrictEqual({ cars: [{ plate: 'ABC1D23' }] });
});

type Fines = { owner: string; total?: number; fines: { amount: number; note?: string }[] };

it.each<[unknown, string | undefined]>([
  [{ owner: '', fines: [] }, undefined],
  [{ owner: 'Ana', total: 1, fines: [{ amount: 0 }] }, undefined],
  [{}, 'body.owner'],
  [null, 'body'],
  ['<html>', 'body'],
  [{ owner: 'Ana', fines: {} }, 'body.fines'],
  [{ owner: 'Ana', fines: [{ amount: 1 }, { amount: 'dois' }] }, 'body.fines.1.amount'],
  [{ owner: 'Ana', total: '', fines: [] }, 'body.total'],
])('fails where an answer lacks what is needed: %j', async (body, missing) => {
  answerWith(200, body);
  const answer = http.get<Fines>('/teste', {
    needs: { owner: 'string', 'total?': 'number', fines: [{ amount: 'number' }] },
  });
  if (!missing) return expect(answer).resolves.toMatchObject({ data: body });
  return expect(answer).rejects.toMatchObject({ message: `Answer without ${missing}`, response: { status: 502 } });
});

it('makes numbers of texts, and texts of numbers, only where it needs them', async () => {
  answerWith(200, { owner: 101, total: '-1.50', fines: [{ amount: '2', note: '007' }, { amount: 'dois' }] });
  const { data } = await http.get<Fines>('/teste', {
    needs: { owner: 'string?', total: 'number', fines: [{ amount: 'number?' }] },
  });
  expect(data).toEqual({ owner: '101', total: -1.5, fines: [{ amount: 2, note: '007' }, { amount: 'dois' }] });
});

it.each<[number, unknown]>([
  [204, undefined],
  [200, null],
  [200, {}],
  [200, []],
])('hears "there is none" in %i with %j', async (status, body) => {
  answerWith(status, body);
  const needs = { owner: 'string' } as const;
  expect((await http.get<Fines | null>('/teste', { needs, none: null })).data).toBeNull();
  answerWith(status, body);
  await expect(http.get<Fines>('/teste', { needs })).rejects.toThrow();
});

it('takes a failure for none only where a service says so with 404', async () => {
  for (const status of [404, 500]) {
    answerWith(status);
    await expect(http.get('/teste', { none: null })).rejects.toThrow(); // oxlint-disable-line no-await-in-loop
  }
  answerWith(404);
  expect((await http.get('/teste', { notFound: null })).data).toBeNull();
});
