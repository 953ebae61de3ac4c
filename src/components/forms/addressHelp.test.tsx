import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen } from '@testing-library/react-native';

it.each([
  ['EMP1A29', 'MultiRefiStack', 'MultiRefiFormZipCode'],
  ['SEG5E33', 'MultiInsuranceStackScreen', 'MultiInsuranceAddressInfo'],
] as const)('sums up no address that is still being filled in by hand: %s, %s', async (plate, stack, step) => {
  backend.faults.push({ method: 'GET', path: '/ws/*', status: 500, times: 1 });
  await signIn({ plate });
  await mount(stack, { screen: step });
  await fireEvent.changeText(await screen.findByLabelText(/CEP/), '01310100');
  await fireEvent.changeText(await screen.findByLabelText('Qual é a cidade?'), 'Salvador');
  expect(screen.queryByText(/^Salvador \//)).toBeNull();
  await press('Qual é o estado?: Escolha o estado');
  await press('Bahia', 'radio');
  expect(await screen.findByText('Salvador / BA')).toBeOnTheScreen();
});
