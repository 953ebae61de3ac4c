import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';

import { credentialStore } from '@/platform/credentialStore';

import { ordersClient } from './orders/ordersClient';

/** Sends a request, and returns once the service has received it. */
const ask = async () => {
  const orders = backend.hold('/orders');
  const before = backend.requests.length;
  const answer = ordersClient.fetchOrders();
  await waitFor(() => expect(backend.requests.slice(before).some(({ path }) => path === '/orders')).toBe(true));
  return { answer, release: orders.release };
};

it('gives an answer also where the phone was locked meanwhile, but none to who comes after its person', async () => {
  await signIn({ plate: 'ABC1D23' });
  const first = await ask();
  const lock = jest.spyOn(credentialStore, 'getValue').mockRejectedValue(new Error('Bloqueado'));
  first.release();
  expect(await first.answer).toEqual([]);
  lock.mockRestore();

  const second = await ask();
  await signIn({ id: 'bia', phone: '21922220002' });
  second.release();
  await expect(second.answer).rejects.toThrow('A pessoa saiu antes da resposta');
});
