import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen } from '@testing-library/react-native';

const start = async () => fireEvent.press(await screen.findByRole('button', { name: 'Começar' }));

it.each([
  [{}, '+10', 'Qual o número do seu celular?'],
  [{ test_ab_onboarding_lite: true }, '+10', 'O que você está buscando?'],
  [{ remote_config: { number_of_users_in_million: '12,5' } }, '+12,5', 'Qual o número do seu celular?'],
])('counts the customers and leads on as the remote values say: %j', async (values, count, title) => {
  await setRemoteValues({ remote_config: {}, ...values });
  await mount('ValueProposition');
  expect(await screen.findByText(count)).toBeOnTheScreen();
  await start();
  expect(await screen.findByText(title)).toBeOnTheScreen();
});

it('leads who has signed in already to their name', async () => {
  await signIn({ name: undefined, completedOnboarding: false });
  await mount('ValueProposition');
  await start();
  expect(await screen.findByText('Qual seu nome?')).toBeOnTheScreen();
});
