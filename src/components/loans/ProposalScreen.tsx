import type { ComponentType } from 'react';

import type { Partner, RefiDTO } from '@/api/loans/refi';
import { useEligibilityRefi, useRefi } from '@/hooks/loans/useRefi';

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
  const { data: proposal, isLoading, isFetching, isError, refetch } = useRefi();
  const hasFailed = useEligibilityRefi().isError || isError;
  if (proposal?.partner === partner) return <Content proposal={proposal as LoanOf<Lender>} />;
  return (
    <ServicesLayout headerTitle={headerTitle}>
      {isLoading ? (
        <Loading />
      ) : (
        <TryAgain
          text={`Não ${hasFailed ? 'conseguimos buscar' : 'encontramos'} o seu pedido de empréstimo.`}
          isTrying={isFetching}
          onPress={() => void refetch()}
        />
      )}
    </ServicesLayout>
  );
};
