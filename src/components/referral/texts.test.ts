import { setRemoteValues } from '@test/remoteValues';

import { messageOf, referralTexts } from './texts';

beforeEach(() =>
  setRemoteValues({
    invite_friends_order_crlv: { title: '{nome}, compartilhe o app', url: 'https://outro.exemplo' },
    invite_friends_order_debitos: null,
    message_invite_friends: null,
  }),
);

it.each([
  [' joão  pereira', 'João, compartilhe o app', /^João está indicando \no Vuziz/],
  [undefined, 'compartilhe o app', /^Eu estou indicando \no Vuziz/],
])('speaks in the name of %s', (name, title, message) => {
  const texts = referralTexts(name, 'Detalhes do pedido', 'ECRLV');
  expect(texts).toMatchObject({ title, url: 'https://outro.exemplo' });
  expect(messageOf(texts, name)).toMatch(message);
});

it('has texts of its own where no others are set', () => {
  expect(referralTexts('Ana', 'Detalhes do pedido', 'IPVA').title).toBe('Compartilhe com amigos');
});
