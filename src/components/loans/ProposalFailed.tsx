import { httpStatus } from '@/platform/http';

import { failureText } from '../feedback/failureText';
import { InlineError } from '../feedback/InlineError';

/** Why a proposal didn't go out. Who has a loan under way gets no other: that says nothing of what a lender would lend. */
export const ProposalFailed = ({ error }: { error: unknown }) => (
  <InlineError
    text={
      httpStatus(error) === 409
        ? 'Você já tem outro pedido de empréstimo em andamento. Acompanhe em Pedidos.'
        : failureText(error)
    }
  />
);
