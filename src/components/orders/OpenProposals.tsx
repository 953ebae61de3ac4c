import { LOAN } from '@/api/loans/listedLoan';
import type { SentProposal } from '@/api/openProposals';
import { beforeAnotherOrder } from '@/api/orders/order';
import { goesOn, useRefi } from '@/hooks/loans/useRefi';
import { forgetLostProposal, useUntoldProposals } from '@/hooks/orders/useOpenProposals';

import { loanInWords } from '../loans/loanInWords';
import { SentNotice } from './SentNotice';

/** Shows proposals that no list has yet, so that the person doesn't think they are lost, or send them again. */
export const OpenProposals = () => {
  const proposals = useUntoldProposals();
  const { data: loan } = useRefi();
  const mayHaveLoan = goesOn(loan) || proposals.some(({ scope, isLost }) => scope === LOAN && !isLost);
  return proposals.map((proposal) => (
    <SentNotice
      key={proposal.id}
      text={proposal.scope === LOAN ? aboutLoan(proposal, mayHaveLoan) : aboutInsurance(proposal)}
      onAnswer={proposal.isLost ? () => forgetLostProposal(proposal) : undefined}
    />
  ));
};

/** What is said of a lost one must be true beside whatever the person has ordered since. */
const aboutLoan = ({ terms, isLost }: SentProposal, mayHaveLoan: boolean) => {
  const loan = loanInWords(terms);
  if (isLost) {
    const advice = mayHaveLoan ? '' : ' Se você ainda quiser o empréstimo, envie outra.';
    return `Sua proposta de empréstimo não foi confirmada: ${loan}. Nada foi contratado com ela.${advice}`;
  }
  return `Estamos confirmando sua proposta de empréstimo: ${loan}. Ela aparece aqui assim que a resposta chegar.`;
};

const aboutInsurance = ({ terms, madeAt, isLost }: SentProposal) => {
  if (isLost) {
    return `A seguradora não confirmou seu pedido de seguro. ${beforeAnotherOrder(terms.paymentMethod === 'CARTAO')}`;
  }
  return madeAt
    ? 'Seu pedido de seguro foi enviado. Ele aparece aqui em instantes.'
    : 'Estamos confirmando seu pedido de seguro. Ele aparece aqui assim que a resposta chegar.';
};
