import { type ComponentType, useEffect, useEffectEvent } from 'react';

import type { LoanOf, Partner } from '@/api/loans/refi';
import { useRefi } from '@/hooks/loans/useRefi';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { Loading } from '../feedback/Loading';
import { TryAgain } from '../feedback/TryAgain';
import { ServicesLayout } from '../layout/ServicesLayout';

type ProposalScreenProps<Lender extends Partner> = {
  partner: Lender;
  headerTitle: string;
  Content: ComponentType<{ proposal: LoanOf<Lender> }>;
  /**
   * The loan's identifiers that the lender needs. Without them nothing can be sent, so the person doesn't prepare anything.
   */
  needs?: readonly ('id' | 'externalId' | 'cpf')[];
};

/** A screen about the person's loan from a lender. It has a header from the start, and says so if there is no such loan. */
export const ProposalScreen = <Lender extends Partner>({
  partner,
  headerTitle,
  Content,
  needs,
}: ProposalScreenProps<Lender>) => {
  const { data: proposal, isLoading, isFetching, isError, refetch } = useRefi();
  // The app asks for the loan only after the vehicle has loaded.
  const isEarly = useVehicle().isLoading;
  const isThere = proposal?.partner === partner;
  const isUnnamed = isThere && Boolean(needs?.some((name) => !proposal[name]));

  // The lender's answer may lack identifiers that the loan service has by now.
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
              : // The loan service also answers with an error if there is no loan.
                'Não conseguimos mostrar o seu pedido de empréstimo agora.'
          }
          isTrying={isFetching}
          onPress={() => void refetch()}
        />
      )}
    </ServicesLayout>
  );
};
