import { backend } from '@test/backend';
import { haveLoan, moveLoan } from '@test/loans';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { renew } from '@/api/queryClient';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { WAITS } from '@/api/waits';
import { HttpError } from '@/platform/http';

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

it('lets whoever has no loan ask again after a failure, though the service says so without any content', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  backend.db.none = '204';
  const { lastVehicleId: vehicleId } = await signIn({ plate: 'EMP1A29' });
  const { result } = await openHook(useSendLoanProposal);
  const terms = { partner: 'CREDITAS', installment: 48, amount: 20_000, vehicleId };
  const send = jest.fn().mockRejectedValue(new HttpError('', { method: 'POST', path: '' }, { status: 500, data: {} }));
  const propose = () => act(() => expect(result.current({ terms, answers: {}, send })).rejects.toThrow());
  await propose();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + WAITS.underWay);
  await propose();
  expect(send).toHaveBeenCalledTimes(2);
});
