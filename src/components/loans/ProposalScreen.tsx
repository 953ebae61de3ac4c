import type { ComponentType } from 'react';

import type { Partner, RefiDTO } from '@/api/loans/refi';
import { useRefi } from '@/hooks/loans/useRefi';

import { Loading } from '../feedback/Loading';
import { TryAgain } from '../feedback/TryAgain';
import { ServicesLayout } from '../layout/ServicesLayout';

type LoanOf<Lender extends Partner> = Extract<RefiDTO, { partner: Lender }>;

type ProposalScreenProps<Lender extends Partner> = {
  partner: Lender;
  headerTitle: string;
  Content: ComponentType<{ proposal: LoanOf<Lender> }>;
};

/** A screen about the loan that the person has with a lender. It has a header from the start, and tells where there is none. */
export const ProposalScreen = <Lender extends Partner>({
  partner,
  headerTitle,
  Content,
}: ProposalScreenProps<Lender>) => {
  const { data: proposal, isLoading, isFetching, refetch } = useRefi();
  if (proposal?.partner === partner) return <Content proposal={proposal as LoanOf<Lender>} />;
  return (
    <ServicesLayout headerTitle={headerTitle}>
      {isLoading ? (
        <Loading />
      ) : (
        <TryAgain
          // The loan service says by a failure, too, that there is none.
          text="Não conseguimos mostrar o seu pedido de empréstimo agora."
          isTrying={isFetching}
          onPress={() => void refetch()}
        />
      )}
    </ServicesLayout>
  );
};
