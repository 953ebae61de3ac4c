import { Linking } from 'react-native';

import * as browser from './links.web';
import { openAddress } from './openAddress';

it.each([
  ['https://parceiro.exemplo', true],
  ['TEL:+5511987654321', true],
  ['tarvio://FipeHome', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['file:///etc/passwd', false],
  ['intent://abrir#Intent;end', false],
  ['//parceiro.exemplo', false],
])('%s leaves the app: %s', async (address, isOpened) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);
  await openAddress(address).catch(() => undefined);
  expect(openURL).toHaveBeenCalledTimes(isOpened ? 1 : 0);
});

it('follows the app’s own links inside a browser’s page, for as long as somebody listens', async () => {
  const follow = jest.fn();
  const stop = browser.onLink(follow);
  await browser.openLink('tarvio://FipeHome');
  stop();
  await browser.openLink('tarvio://home');
  expect(follow.mock.calls).toEqual([['tarvio://FipeHome', true]]);
});
