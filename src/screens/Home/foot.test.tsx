import { expectEvent, press } from '@test/actions';
import { mount, mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen } from '@testing-library/react-native';

import { groupOf, HomeSocialSeal } from './HomeSocialSeal';
import { InviteFriendsCard } from './InviteFriendsCard';

const DAY = 86_400;
const now = DAY * 1000 * 100;

it.each([
  [10, true, 'testABWhatsappButtonHomeForNewUsersBuyer'],
  [10, false, 'testABWhatsappButtonHomeForNewUsersNonBuyer'],
  [31, true, 'testABWhatsappButtonHomeForRemainingUsersBuyer'],
  [31, false, 'testABWhatsappButtonHomeForRemainingUsersNonBuyer'],
  [30, true, undefined],
  [undefined, true, undefined],
])('somebody of %s days, buyer %s, belongs to %s', (days, isBuyer, group) => {
  expect(groupOf(days && (100 - days) * DAY, isBuyer, now)).toBe(group);
});

it.each([
  [{ test_ab_whatsapp_button_home: true }, true],
  [{ test_ab_whats_new_users_non_buyers: 'test' }, true],
  [{ test_ab_whats_remaining_users_non_buyers: 'test' }, false],
])('with %j offers a chat: %s', async (values, hasChat) => {
  await setRemoteValues(values);
  await signIn({ generatedAt: { _seconds: Date.now() / 1000 - DAY } });
  await mountUnder('Home', <HomeSocialSeal />);
  await screen.findByText('Você pode confiar no Tarvio');
  expect(Boolean(screen.queryByText('Chama o Tarvio no Whats!'))).toBe(hasChat);
});

it('invites to recommend the app', async () => {
  await signIn();
  await mountUnder('Home', <InviteFriendsCard />);
  await press(/^Compartilhe com amigos/);
  expect(await screen.findByRole('button', { name: 'Agora não' })).toBeOnTheScreen();
  await expectEvent('amplitude', { event: 'Clicou no botão de indicar amigos no final da home' });
});

it('explains what the app does', async () => {
  await mount('KnowledgePillsScreen');
  expect(await screen.findByText('Suporte especializado')).toBeOnTheScreen();
  await expectEvent('amplitude', { event: 'Visualizou tela das pilulas' });
});
