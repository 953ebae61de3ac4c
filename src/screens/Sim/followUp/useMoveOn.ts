import { refiClient } from '@/api/loans/refi';
import { NotKnownYet, sendOrFind } from '@/api/sendOrFind';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useUser } from '@/hooks/user/useUser';

import type { SimLoan } from '../simClient';

/**
 * Does what the proposal waits for. That counts as done once it no longer waits: an answer may get lost, and another window
 * may have been faster.
 */
export const useMoveOn = (proposal: SimLoan) => {
  const { phone = '' } = useUser().data.user;

  const findMoved = async () => {
    const now = await refiClient.getProposalByPhone(phone);
    return now.partner === 'SIM' && now.status !== proposal.status ? now : undefined;
  };

  const keep = (loan: SimLoan) => setUseRefi(phone, loan);

  return {
    moveOn: async (send: () => Promise<SimLoan>) => {
      const moved = await sendOrFind(send, findMoved).catch(async (error: unknown) => {
        const found = error instanceof NotKnownYet ? undefined : await findMoved().catch(() => undefined);
        if (!found) throw error;
        return found;
      });
      keep(moved);
    },
    /** What the service says of it, once it has heard of the step itself. */
    lookAfterwards: () =>
      void findMoved().then(
        (loan) => loan && keep(loan),
        () => undefined,
      ),
  };
};
