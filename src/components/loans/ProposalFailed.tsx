import { httpStatus } from '@/platform/http';

import { failureText } from '../feedback/failureText';
import { InlineError } from '../feedback/InlineError';

/** Why a proposal didn't go out. None of it says what a lender would lend. */
export const ProposalFailed = ({ error }: { error: unknown }) => (
  <InlineError text={TEXTS[httpStatus(error) ?? 0] ?? failureText(error)} />
);

const TEXTS: Record<number, string | undefined> = {
  // The same would be turned down again: offers change, as with a simulation in another window.
  400: 'Esta oferta pode ter mudado. O que você preencheu continua aqui: volte e escolha a oferta de novo.',
};
