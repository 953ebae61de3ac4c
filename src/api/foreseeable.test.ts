import { forgetUserData } from '@/platform/personState';

import { foreseeable } from './foreseeable';

it('hands an answer that was asked for ahead to whoever asks next for the same, once and while it is fresh', async () => {
  const ask: jest.Mock<Promise<string>, [string]> = jest.fn(async (plate) => `${plate} ${ask.mock.calls.length}`);
  const fetch = foreseeable(ask);
  fetch.ahead('ABC1D23');
  expect(await fetch('LIV1A00')).toBe('LIV1A00 2');
  expect(await fetch('ABC1D23')).toBe('ABC1D23 1');
  expect(await fetch('ABC1D23')).toBe('ABC1D23 3');

  fetch.ahead('ABC1D23');
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  expect(await fetch('ABC1D23')).toBe('ABC1D23 5');
  jest.restoreAllMocks();

  fetch.ahead('ABC1D23');
  await forgetUserData();
  expect(await fetch('ABC1D23')).toBe('ABC1D23 7');
});
