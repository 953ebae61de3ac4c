import type { ComponentProps } from 'react';

import { Loading } from '@/components/feedback/Loading';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { InsuranceOpening } from '@/components/insurance/InsuranceOpening';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Button, colors, Icons } from '@/design-system';
import { insuranceOf } from '@/hooks/insurance/listedInsurance';
import { useInsurer } from '@/hooks/insurance/useInsurancesSuhai';
import { usePolicyVehicleIdLast } from '@/hooks/insurance/usePolicy';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import { useOpenProposals } from '@/hooks/orders/useOpenProposals';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { OtherInsurance } from '@/navigation/routes';

import { useWillingInsurers } from '../../quotation';
import { useInsuranceParams } from '../../routes';
import { planName as withoutExtras } from '../payment/installments';
import { useAskInsurersAgain } from '../plans/useAskInsurersAgain';

type MultiInsuranceErrorProps = { canAskAgain?: boolean };

/**
 * The end without an insurance. Either no insurer accepts the vehicle now, or there is already an order, or nobody knows
 * yet whether a proposal has arrived.
 */
export const MultiInsuranceError = (props: MultiInsuranceErrorProps) => {
  const { isUnknown, canAskAgain = props.canAskAgain, other } = useInsuranceParams<'MultiInsuranceError'>();
  const isTaken = useIsTaken();
  const askAgain = useAskInsurersAgain();
  if (isTaken && !isUnknown && !canAskAgain && !other) return <Taken />;
  return (
    <End {...(other ? aboutOther(other) : isUnknown ? UNKNOWN : FAILED)} leadsToOrders={Boolean(other)}>
      {/* All answers are still in the form. */}
      {canAskAgain && <Button outlined text="Tentar de novo" onPress={askAgain} />}
    </End>
  );
};

/**
 * True if no insurer accepts the vehicle. Also true while an insurer may be doing so, for example with an order from before
 * a reload.
 */
export const useIsTaken = () => {
  const isConfirming = useIsConfirming();
  return useWillingInsurers().length === 0 || isConfirming;
};

const useIsConfirming = () => {
  const { id } = useVehicle().data;
  return useOpenProposals('insurance').some(({ scope }) => scope === insuranceOf(id));
};

/** Usually, the insurers refuse because the vehicle is already insured. */
const Taken = () => {
  const isConfirming = useIsConfirming();
  const { data: order, isLoading, isError, refetch } = useInsurer();
  const isWithJustos = order?.partner === 'JUSTOS';
  const policy = usePolicyVehicleIdLast(isWithJustos ? undefined : order);
  if (isConfirming) return <End {...CONFIRMING} isWell leadsToOrders />;
  if (isLoading || policy.isLoading) {
    return (
      <ServicesLayout>
        <Loading />
      </ServicesLayout>
    );
  }
  if (isError && !order) return <InsuranceOpening failed="insurers" onRetry={() => void refetch()} />;
  if (!order || ['CANCELADA', 'EXPIRADA'].includes(policy.data?.status ?? '')) return <End {...FAILED} />;
  if (isWithJustos) return <End {...WITH_JUSTOS} isWell />;
  const title = order.status === 'CONCLUIDO' ? INSURED : ORDERED;
  return <End title={title} text={`Ele está nos seus pedidos${named(order.planName)}.`} isWell leadsToOrders />;
};

type EndProps = Pick<ComponentProps<typeof ResultScreen>, 'title' | 'text' | 'children'> & {
  /** True if nothing has failed. */
  isWell?: boolean;
  leadsToOrders?: boolean;
};

const End = ({ isWell, leadsToOrders, ...texts }: EndProps) => {
  const end = useEndOverServices();
  const leave = useLeaveToServices();
  const showOrders = () => end('OrdersList', undefined);
  return (
    <ResultScreen
      {...texts}
      picture={isWell ? SHIELD : 'img/suhai-car-error.png'}
      {...(leadsToOrders ? { action: 'Ver meus pedidos', onPress: showOrders } : { action: 'Fechar', onPress: leave })}
      isEnd
      onPressBackButton={leave}
    />
  );
};

const SHIELD = <Icons icon="Escudo" width={64} height={64} fill={colors.brand_primary_dark} />;

const FAILED = { title: 'No momento não conseguimos te atender!', text: 'Te avisamos assim que isso mudar.' };

const UNKNOWN = {
  title: 'Ainda não sabemos se o seu pedido chegou à seguradora',
  text: 'Não é preciso enviar de novo: se ele chegou, aparece em Pedidos nos próximos minutos.',
};

const CONFIRMING = {
  title: 'Estamos confirmando seu pedido de seguro',
  text: 'Não é preciso enviar de novo: ele aparece em Pedidos assim que a resposta chegar.',
};

const INSURED = 'Este veículo já tem seguro';
const ORDERED = 'Este veículo já tem um pedido de seguro';
const WITH_JUSTOS = { title: INSURED, text: 'Ele é da Justos. Fale com ela para mudar alguma coisa.' };

const named = (planName?: string) => (planName ? `: ${withoutExtras(planName)}` : '');

const aboutOther = ({ planName, isUnconfirmed, isFormer }: OtherInsurance) => {
  const which = named(planName);
  if (isUnconfirmed) {
    return {
      title: 'Estamos confirmando outro pedido de seguro',
      text: `Ainda não sabemos se chegou o pedido que você enviou antes para este veículo${which}. Por isso não enviamos este.`,
    };
  }
  return isFormer
    ? {
        title: 'Seu pedido anterior chegou',
        text: `Ele está nos seus pedidos, com os dados daquele envio${which}. Por isso não enviamos este. Para corrigir algum dado, fale com a seguradora.`,
      }
    : {
        title: ORDERED,
        text: `Ele está nos seus pedidos${which}. Enquanto estiver em andamento, não dá para fazer outro. Por isso não enviamos este.`,
      };
};
