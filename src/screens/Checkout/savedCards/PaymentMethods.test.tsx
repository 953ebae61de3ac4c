import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen, waitFor } from '@testing-library/react-native';

import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';

beforeEach(() => void PAUSES_BEFORE_LOOKS.fill(0));

const card = (cardLastDigits: string, brand?: string) => ({
  brand,
  cardLastDigits,
  userPhone: '11987654321',
  mainCard: false,
});

it('lists saved cards and takes them away, after a failure too', async () => {
  const { id } = await signIn();
  backend.db.savedCards[id] = [card('4242', 'Visa'), card('1111')];
  await mount('PaymentMethodsScreen');
  expect(await screen.findByText('Visa - Crédito')).toBeOnTheScreen();
  expect(screen.getByText('Cartão - Crédito')).toBeOnTheScreen();

  backend.faults.push({ method: 'DELETE', path: '/v2/me/*', status: 500, times: 1 });
  await press(/final 4242$/);
  await press('Excluir');
  expect(await screen.findByText('Falha ao tentar excluir o cartão. Tente novamente.')).toBeOnTheScreen();

  await press('Excluir');
  await waitFor(() => expect(screen.queryByText('Visa - Crédito')).toBeNull());
  expect(backend.db.savedCards[id]).toEqual([expect.objectContaining({ cardLastDigits: '1111' })]);
  expect(screen.queryByText('Excluir Cartão')).toBeNull();
});

it('knows a card for deleted where only the answer got lost, and says where it can’t know', async () => {
  const { id } = await signIn();
  backend.db.savedCards[id] = [card('4242', 'Visa'), card('1111')];
  await mount('PaymentMethodsScreen');
  backend.faults.push({ method: 'DELETE', path: '/v2/me/*', status: 0, times: 2 });
  await press(/final 1111$/);
  await press('Excluir');
  expect(await screen.findByText(/Ainda não sabemos se o cartão foi excluído/)).toBeOnTheScreen();

  await press(/final 4242$/);
  backend.db.savedCards[id] = [card('1111')];
  await press('Excluir');
  await waitFor(() => expect(screen.queryByText('Visa - Crédito')).toBeNull());
  expect(screen.getByText('Cartão - Crédito')).toBeOnTheScreen();
});

it.each([404, 204])('tells no card as deleted while their list answers %d', async (status) => {
  const { id } = await signIn();
  backend.db.savedCards[id] = [card('4242', 'Visa')];
  await mount('PaymentMethodsScreen');
  await press(/final 4242$/);
  backend.faults.push(
    { method: 'DELETE', path: '/v2/me/*', status: 404, times: 1 },
    { method: 'GET', path: '/v2/me/creditcard/tokens', status, times: 4 },
  );
  await press('Excluir');
  expect(await screen.findByText('Falha ao tentar excluir o cartão. Tente novamente.')).toBeOnTheScreen();
  expect(screen.getByText('Visa - Crédito')).toBeOnTheScreen();
});

it('says what it doesn’t know, and then that there are none', async () => {
  await signIn();
  backend.faults.push({ method: 'GET', path: '/v2/me/creditcard/tokens', status: 500, times: 1 });
  await mount('PaymentMethodsScreen');
  await press('Tentar de novo');
  expect(await screen.findByText('Não há cartões para exibir')).toBeOnTheScreen();
});
