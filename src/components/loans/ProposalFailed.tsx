import { httpStatus } from '@/platform/http';

import { failureText } from '../feedback/failureText';
import { InlineError } from '../feedback/InlineError';

/** Explains why a proposal wasn't sent. These texts say nothing about a lender's decision. */
export const ProposalFailed = ({ error }: { error: unknown }) => (
  <InlineError text={TEXTS[httpStatus(error) ?? 0] ?? failureText(error)} />
);

const TEXTS: Record<number, string | undefined> = {
  // The service would refuse the same proposal again. Offers change, for example after a simulation in another window.
  400: 'Esta oferta pode ter mudado. O que você preencheu continua aqui: volte e escolha a oferta de novo.',
};
