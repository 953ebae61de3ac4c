import { type ComponentType, useEffect, useEffectEvent } from 'react';

import type { Partner, RefiDTO } from '@/api/loans/refi';
import { useRefi } from '@/hooks/loans/useRefi';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { Loading } from '../feedback/Loading';
import { TryAgain } from '../feedback/TryAgain';
import { ServicesLayout } from '../layout/ServicesLayout';

type LoanOf<Lender extends Partner> = Extract<RefiDTO, { partner: Lender }>;

type ProposalScreenProps<Lender extends Partner> = {
  partner: Lender;
  headerTitle: string;
  Content: ComponentType<{ proposal: LoanOf<Lender> }>;
  /** What the lender knows the loan by. Without it nothing can be sent, so nobody gets ready for that. */
  needs?: readonly ('id' | 'externalId' | 'cpf')[];
};

/** A screen about the loan that the person has with a lender. It has a header from the start, and tells where there is none. */
export const ProposalScreen = <Lender extends Partner>({
  partner,
  headerTitle,
  Content,
  needs,
}: ProposalScreenProps<Lender>) => {
  const { data: proposal, isLoading, isFetching, isError, refetch } = useRefi();
  // Nobody asks for the loan before.
  const isEarly = useVehicle().isLoading;
  const isThere = proposal?.partner === partner;
  const isUnnamed = isThere && Boolean(needs?.some((name) => !proposal[name]));

  // What a lender answered with may lack what the loan service has by now.
  const lookAtProposal = useEffectEvent(() => void refetch());
  useEffect(() => {
    if (isUnnamed) lookAtProposal();
  }, [isUnnamed]);

  if (isThere && !isUnnamed) return <Content proposal={proposal as LoanOf<Lender>} />;
  return (
    <ServicesLayout headerTitle={headerTitle}>
      {isEarly || isLoading || (isUnnamed && isFetching) ? (
        <Loading />
      ) : (
        <TryAgain
          text={
            isUnnamed && !isError
              ? 'Seu pedido de empréstimo ainda não tem um número, e sem ele nada pode ser enviado. Espere alguns minutos.'
              : // The loan service says by a failure, too, that there is none.
                'Não conseguimos mostrar o seu pedido de empréstimo agora.'
          }
          isTrying={isFetching}
          onPress={() => void refetch()}
        />
      )}
    </ServicesLayout>
  );
};
