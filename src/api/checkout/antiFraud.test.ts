import { expectErrors } from '@test/errors';

import { fraudServices } from '@/platform/fraudServices';

import { clearSaleStart, clearSaleStop, cybersourceProfileService, getSessionID } from './antiFraud';

expectErrors(/sem rede/);

const { ClearSale, CybersourceModule } = fraudServices;

it('has one session at a time, and keeps its id until the next', () => {
  const active = jest.spyOn(ClearSale!, 'active');
  const stop = jest.spyOn(ClearSale!, 'stop');
  expect(getSessionID()).toBe('');
  clearSaleStop();
  expect(stop).not.toHaveBeenCalled();

  active.mockImplementationOnce((callback) => callback('sem rede'));
  clearSaleStart();
  expect(getSessionID()).toBe('');

  active.mockImplementation((callback) => callback('', `sessão ${active.mock.calls.length}`));
  clearSaleStart();
  clearSaleStart();
  clearSaleStop();
  expect(getSessionID()).toBe('sessão 2');
  clearSaleStart();
  expect(getSessionID()).toBe('sessão 3');
});

it('names a fingerprint by merchant and session, and lives with its failure', async () => {
  const configure = jest.spyOn(CybersourceModule!, 'configure').mockRejectedValue(new Error('sem rede'));
  await cybersourceProfileService.setCybersourceProfile('1234');
  expect(configure).toHaveBeenCalledWith(expect.stringMatching(/^[a-z\d]{8}$/), 'tarvio_br1234');
});

it('gives real orders the id of the build’s own module, or none', () => {
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_BASE_URL: 'https://exemplo.com.br' });
  const start = (modules: object) => {
    let service!: typeof import('./antiFraud');
    jest.isolateModules(() => {
      Object.assign(require('react-native').NativeModules, modules);
      service = require('./antiFraud');
    });
    service.clearSaleStart();
    return [service.getSessionID(), service.cybersourceProfileService.isThere()];
  };
  expect(start({})).toEqual(['', false]);
  const own = { active: (tell: (error: string, id: string) => void) => tell('', 'do aparelho') };
  expect(start({ ClearSale: own, CybersourceModule: {} })).toEqual(['do aparelho', true]);
});
