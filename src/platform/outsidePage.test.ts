import { openAddress } from './openAddress';
import { outsidePage } from './outsidePage';

jest.mock('./localBackend', () => ({ LOCAL_BACKEND: '' }));

it('has an address that can be opened where one host serves the page and the back end', async () => {
  Object.assign(globalThis, { location: { origin: 'https://tarvio.exemplo' } });
  await expect(openAddress(outsidePage('Conversa com o Tarvio'))).resolves.toBeUndefined();
});
