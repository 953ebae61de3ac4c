import { refiClient } from '@/api/loans/refi';
import { NotKnownYet, sendOrFind } from '@/api/sendOrFind';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useUser } from '@/hooks/user/useUser';

import type { SimLoan } from '../simClient';

/** The steps that need the person, in their order. */
const STEPS: SimLoan['status'][] = ['AUTENTICACAO', 'DOCUMENTOS', 'VISTORIA', 'ASSINATURA_CONTRATO'];

/**
 * True if a proposal has finished a step. With an earlier status it hasn't: SIM may only be late in reporting that this
 * step was reached.
 */
export const hasLeft = (step: SimLoan['status'], { status }: Pick<SimLoan, 'status'>) =>
  !STEPS.slice(0, STEPS.indexOf(step) + 1).includes(status);

/**
 * Sends what the proposal is waiting for. It counts as done when the proposal has left this step, even if the answer
 * got lost or another window sent it first.
 */
export const useMoveOn = (proposal: SimLoan) => {
  const { phone = '' } = useUser().data.user;

  const findMoved = async () => {
    const now = await refiClient.getProposalByPhone(phone);
    return now?.partner === 'SIM' && hasLeft(proposal.status, now) ? now : undefined;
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
    /** Loads the proposal's status after SIM has registered the step. */
    lookAfterwards: () =>
      void findMoved().then(
        (loan) => loan && keep(loan),
        () => undefined,
      ),
  };
};
