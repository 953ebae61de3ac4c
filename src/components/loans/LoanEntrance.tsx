import type { ReactNode } from 'react';

import { LOAN } from '@/api/loans/listedLoan';
import type { SentProposal } from '@/api/openProposals';
import { goesOn, useRefi } from '@/hooks/loans/useRefi';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import { forgetLostProposal, useUntoldProposals } from '@/hooks/orders/useOpenProposals';

import { ResultScreen } from '../feedback/ResultScreen';
import { navigateAccordingRefiProposalStatus } from '../orders/openUnifiedOrder';
import { loanInWords } from './loanInWords';

/**
 * Stands around the screens where the steps to a loan begin, which is also where a reload leads. Nobody gets a second loan:
 * if the person has one, that opens instead. If they have just sent a proposal, they read what became of it.
 */
export const LoanEntrance = ({ children }: { children: ReactNode }) => {
  const { data: loan } = useRefi();
  const proposal = useUntoldProposals(LOAN).at(-1);
  const end = useEndOverServices();
  const leave = useLeaveToServices();
  useLeadOn(goesOn(loan), () =>
    navigateAccordingRefiProposalStatus({ navigate: end as never }, loan!, 'Tela de Serviços'),
  );
  if (!proposal || goesOn(loan)) return children;
  return (
    <ResultScreen
      isEnd
      onPressBackButton={leave}
      picture="img/fallback-azul.png"
      {...aboutSent(proposal)}
      {...(proposal.isLost
        ? { action: 'Continuar', onPress: () => forgetLostProposal(proposal) }
        : { action: 'Ver meus pedidos', onPress: () => end('OrdersList', undefined) })}
    />
  );
};

const aboutSent = ({ terms, isLost }: SentProposal) => {
  const loan = loanInWords(terms);
  return isLost
    ? { title: 'Sua proposta não foi confirmada', text: `Ela era esta: ${loan}. Nada foi contratado com ela.` }
    : {
        title: 'Estamos confirmando sua proposta',
        text: `Ela aparece nos seus pedidos assim que a resposta chegar: ${loan}.`,
      };
};
