import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, waitFor } from '@testing-library/react-native';

import type { Debit } from '@/api/debits/debits';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

import { useDebits } from '../debits/useDebits';
import { useAvailablePaymentMethods } from './useAvailablePaymentMethods';
import { useDebitsValueDetails } from './useDebitsValueDetails';
import { useExecuteCheckoutAsyncChecks } from './useExecuteCheckoutAsyncChecks';
import { useForbiddenPaymentMethodsPerDebit } from './useForbiddenPaymentMethodsPerDebit';
import { usePayableSelection } from './usePayableSelection';

const select = (debits: Debit[]) => act(() => store.dispatch(updateCheckoutState({ debits })));

/** Opens a hook together with the debits of a vehicle. All debits are selected. */
const openCheckout = async <Result>(plate: string, useHook: () => Result) => {
  await signIn({ plate });
  const { result } = await openHook(() => ({ debits: useDebits(), hook: useHook() }));
  await waitFor(() => expect(result.current.debits.isLoading).toBe(false));
  await select(result.current.debits.data.debits);
  return result;
};

it.each([false, true])('offers what all that is selected can be paid with', async (test_ab_boleto_flex) => {
  await setRemoteValues({ test_ab_boleto_flex });
  const result = await openCheckout('RNF3F13', useAvailablePaymentMethods);
  await waitFor(() => expect(result.current.hook.data).toEqual(['CREDIT_CARD', 'PIX']));
  expect(result.current.hook.message).toMatch(/^Multas Renainf/);

  await select(result.current.debits.data.debits.slice(2));
  expect(result.current.hook).toEqual({
    data: ['CREDIT_CARD', 'PIX', 'BOLETO', ...(test_ab_boleto_flex ? ['INSTALLMENT_BILLET'] : [])],
    message: '',
  });
});

it.each([{}, null, ['PIX']])('takes %j for no answer about payment methods, and asks again', async (body) => {
  const path = '/v2/car/debits/*';
  await signIn({ plate: 'RNF3F13' });
  backend.faults.push({ method: 'GET', path, status: 200, body, times: 1 });
  const { result } = await openHook(useForbiddenPaymentMethodsPerDebit);
  await waitFor(() => expect(result.current).toMatchObject({ isError: true, data: undefined }));
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data).not.toHaveLength(0));
});

it('knows what is forbidden where the service leaves out empty lists', async () => {
  const body = [{ id: 131 }, { id: 132, forbiddenPaymentMethods: ['PIX'], message: 'Sem Pix.' }];
  backend.faults.push({ method: 'GET', path: '/v2/car/debits/*', status: 200, body, times: 1 });
  const result = await openCheckout('RNF3F13', useAvailablePaymentMethods);
  await waitFor(() => expect(result.current.hook).toEqual({ data: ['CREDIT_CARD', 'BOLETO'], message: 'Sem Pix.' }));
});

it('tells what the selection costs by kind', async () => {
  const result = await openCheckout('ABC1D23', useDebitsValueDetails);
  const { debitsValueDetails, ...rest } = result.current.hook;
  expect(debitsValueDetails.map(({ value }) => value)).toEqual([16_022, 0, 82_474, 13_016, 0]);
  expect(debitsValueDetails[0]!.label).toBe(`Licenciamento ${backend.db.debits.ABC1D23!.last_license_paid_year + 1}`);
  expect(rest).toEqual({
    debitsTotalValue: 111_512,
    debitsTaxInfos: { label: 'Serviço Tarvio Licenciamento', value: 3990 },
  });
});

it('lets go of the licensing when the vehicle turns out to be blocked', async () => {
  await openCheckout('ABC1D23', usePayableSelection);
  const blocks = [{ type: 'JUDICIAL', title: 'Restrição', description: '' }];
  await act(() => store.dispatch(requestRestrictionsSuccess(blocks)));
  expect(store.getState().checkout).toMatchObject({ debits: [{ id: 2 }, { id: 3 }, { id: 4 }], total: 95_490 });
});

it('looks for new blocks and RENAINF fines while the person goes on', async () => {
  const tellBlocks = jest.fn();
  const tellRenainf = jest.fn();
  const result = await openCheckout('NOV9R20', () => useExecuteCheckoutAsyncChecks(tellBlocks, tellRenainf));
  backend.db.vehicles[120]!.blocks = [{ type: 'JUDICIAL', title: 'Restrição', description: '' }];

  await act(async () => result.current.hook.data());

  await waitFor(() => expect(result.current.debits.data.debits).toHaveLength(2));
  expect(tellRenainf).toHaveBeenCalledWith(true);
  expect(tellBlocks).toHaveBeenCalledTimes(1);
  expect(store.getState().checkout.debits).toEqual([]);
});
