import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen, waitFor } from '@testing-library/react-native';

import { getCars, setCars } from '@/api/auth/cars';
import { getToken } from '@/api/auth/token';
import { runPayment } from '@/hooks/checkout/runningPayment';
import { restart } from '@/platform/restart';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

jest.mock('@/platform/restart', () => ({ restart: jest.fn() }));

const verifications = () => backend.requests.filter(({ path }) => path === '/verify-user').length;

it('leads to the sign-in once the services don’t accept it any more, and keeps what the device holds', async () => {
  const { phone } = await signIn({ plate: 'ABC1D23' });
  await setCars([{ plate: 'ABC1D23', uri: 'kept:1' }]);
  const before = verifications();
  delete backend.db.users[phone];
  await mount('OrdersList');
  await press('Entrar de novo');

  expect(restart).toHaveBeenCalledTimes(1);
  expect(verifications()).toBe(before + 1);
  expect(await getToken()).not.toBeNull();
  expect(await getCars()).toHaveLength(1);
});

it('says that a card may have paid that was being charged meanwhile', async () => {
  const { phone } = await signIn({ plate: 'ABC1D23' });
  store.dispatch(updateCheckoutState({ selectedPaymentMethods: ['CREDIT_CARD'] }));
  void runPayment(() => new Promise(() => undefined));
  delete backend.db.users[phone];
  await mount('OrdersList');
  expect(await screen.findByText(/pagamento com cartão pode ter sido feito/)).toBeOnTheScreen();
});

it.each(['that one alone', 'nobody knows why'])('stays where it is when a service refuses a call: %s', async (why) => {
  await signIn({ plate: 'ABC1D23' });
  backend.faults.push({ method: 'GET', path: '/orders', status: 401, times: Infinity });
  if (why !== 'that one alone') backend.faults.push({ method: 'POST', path: '/verify-user', status: 500, times: 9 });
  const before = verifications();
  await mount('OrdersList');
  await waitFor(() => expect(verifications()).toBe(before + 1));
  expect(await screen.findByText(/^Não conseguimos carregar os seus pedidos/)).toBeOnTheScreen();
  await press('Tentar de novo');
  expect(screen.queryByText('Entrar de novo')).toBeNull();
});
