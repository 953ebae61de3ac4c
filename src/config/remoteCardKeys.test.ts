import { setRemoteValues } from '@test/remoteValues';

import { isSauceLabs } from './isSauceLabs';
import { getAdyenDefaultPubKey, getCheckoutPublicKeyForState, getSuhaiCreditCardConfig } from './remoteCardKeys';

const KEY = `10001|${'0A1B'.repeat(128)}`;

it.each([
  ['the key of the state', [{ states: ['SP', 'RJ'], value: KEY, test: 'x' }], KEY],
  ['the built-in key for another state', [{ states: ['MG'], value: KEY }], undefined],
  ['the built-in key in place of anything else', [{ states: ['RJ'], value: `${KEY}"+alert(1)+"` }], undefined],
  ['the built-in key where the list is none', { states: ['RJ'], value: KEY }, undefined],
  ['the built-in key past broken entries', [null, { states: 1 }], undefined],
])('encrypts cards with %s', async (_, checkoutPublicKeys, expected) => {
  await setRemoteValues({ remote_config: { checkoutPublicKeys } });

  expect(getCheckoutPublicKeyForState('RJ')).toBe(expected ?? getAdyenDefaultPubKey());
});

it('has no insurance card key but the remote one', async () => {
  await expect(getSuhaiCreditCardConfig()).resolves.toBeUndefined();

  await setRemoteValues({ suhai_credit_card_config: { production: { encKey: 'a', iv: 'b' } } });
  await expect(getSuhaiCreditCardConfig()).resolves.toEqual({ encKey: 'a', iv: 'b' });
});

it.each([
  [{ isEmulator: true, country: 'US' }, false],
  [{ isEmulator: false, country: 'BR', name: 'IPHONE DE Ana' }, false],
  [{ isEmulator: false, country: 'BR', name: 'Galaxy' }, true],
  [{ isEmulator: false, country: 'PT', name: 'iPhone de Ana' }, true],
])('tells a test farm by %j: %s', (device, expected) => expect(isSauceLabs(device)).toBe(expected));
