import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { LOAN } from '@/api/loans/listedLoan';
import { forgetLostProposals, type SentProposal } from '@/api/openProposals';
import { renew } from '@/api/queryClient';
import { Disclaimer } from '@/design-system';
import { useUntoldProposals } from '@/hooks/orders/useOpenProposals';

import { loanInWords } from '../loans/loanInWords';

/**
 * Shows proposals that partners haven't confirmed yet, so that the person doesn't think they are lost, or send them again.
 * A proposal that never arrived shows until the person has left this screen.
 */
export const OpenProposals = () => {
  const proposals = useUntoldProposals();
  const isFocused = useIsFocused();

  const tell = useEffectEvent(() => {
    const seen = proposals.filter(({ isLost }) => isLost);
    if (seen.length === 0) return;
    forgetLostProposals(seen);
    void renew(['openProposals']);
  });
  useEffect(() => (isFocused ? () => tell() : undefined), [isFocused]);

  return proposals.map((proposal) => (
    <Disclaimer
      key={proposal.id}
      type="secondary"
      color={proposal.isLost ? 'ALERT' : 'INFO'}
      iconName={proposal.isLost ? 'Alerta' : 'Info'}
      text={wordsFor(proposal)}
    />
  ));
};

const wordsFor = ({ scope, terms, isLost }: SentProposal) => {
  if (scope !== LOAN) {
    return isLost
      ? 'Seu pedido de seguro não chegou à seguradora. Nada foi contratado, e você pode fazer outro.'
      : 'Estamos confirmando seu pedido de seguro. Ele aparece aqui assim que a resposta chegar.';
  }
  const loan = loanInWords(terms);
  return isLost
    ? `Sua proposta de empréstimo não chegou: ${loan}. Nada foi contratado, e você pode enviar outra.`
    : `Estamos confirmando sua proposta de empréstimo: ${loan}. Ela aparece aqui assim que a resposta chegar.`;
};
