import { backend } from '@test/backend';
import { haveLoan, moveLoan } from '@test/loans';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { renew } from '@/api/queryClient';

import { useRefi, useShouldShowRefiService } from './useRefi';
import { useSendLoanProposal } from './useSendLoanProposal';

it('has no offers during a loan, and has them again as soon as its lender has refused it', async () => {
  const { phone, lastVehicleId: vehicleId } = await signIn({ plate: 'EMP1A29' });
  const { result } = await openHook(() => ({
    offers: useShouldShowRefiService().partners,
    loan: useRefi().data,
    propose: useSendLoanProposal(),
  }));
  const expectOffers = (count: number) => waitFor(() => expect(result.current.offers).toHaveLength(count));
  await expectOffers(3);
  await act(() =>
    result.current.propose({
      terms: { partner: 'CREDITAS', installment: 48, amount: 20_000, vehicleId },
      answers: {},
      send: async () =>
        haveLoan(phone, { partner: 'CREDITAS', installment: 48, amount: 20_000, vehicleId: vehicleId! }),
    }),
  );
  await expectOffers(0);
  moveLoan(backend, phone, 'deny');
  await act(() => renew(['creditas']));
  await expectOffers(3);
});
