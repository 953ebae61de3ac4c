import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { lookAgain } from '@/api/queryClient';

import { useQuotationInsurance } from './useQuotationInsurance';

it('takes any failure for no quotation, but lets one that is known go only where it isn’t found, or no longer offered', async () => {
  const { lastVehicleId } = await signIn({ plate: 'LIV1A00' });
  backend.db.insurers[lastVehicleId!] = { JUSTOS: { eligible: true, visible: true } };
  backend.db.quotations[lastVehicleId!] = { plans: [{ price: 189.9 }], createdAt: new Date().toISOString() };
  const fail = (status: number) =>
    backend.faults.push({ method: 'GET', path: '/vehicle-insurance-service/v1/*', status, times: 1 });

  fail(503);
  const { result } = await openHook(useQuotationInsurance);
  await waitFor(() => expect(result.current.data).toBeNull());
  await act(() => result.current.refetch());
  expect(result.current.data).toMatchObject({ bestPrice: 189.9 });
  fail(503);
  await act(() => result.current.refetch());
  expect(result.current.data).toMatchObject({ bestPrice: 189.9 });

  // After the person has bought this insurance, the quotation is no longer offered, although the service still has it.
  backend.db.insurers[lastVehicleId!] = {};
  await act(() => lookAgain(['EligibilityInsurance']));
  await waitFor(() => expect(result.current.data).toBeNull());
  backend.db.insurers[lastVehicleId!] = { JUSTOS: { eligible: true, visible: true } };
  await act(() => lookAgain(['EligibilityInsurance']));
  await waitFor(() => expect(result.current.data).toMatchObject({ bestPrice: 189.9 }));
  fail(404);
  await act(() => result.current.refetch());
  expect(result.current.data).toBeNull();
});
