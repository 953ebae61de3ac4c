import type { InsuranceOrder } from '@/api/insurance/insurance';
import { NotKnownYet } from '@/api/sendOrFind';
import { InlineError } from '@/components/feedback/InlineError';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { Loader } from '@/components/loaders/Loader';
import { StepCard } from '@/components/orders/StepCard';
import { Button, Card, ShapeIconDoubleText, Typography } from '@/design-system';

import { ChangedMeanwhile, useMutationRefuseProposalSuhai } from './useMutationRefuseProposalSuhai';

/** The insurer has refused, but would accept other terms. */
export const CardRecusaReavalivel = ({ order }: { order: InsuranceOrder }) => {
  const { mutate: refuse, isPending, error } = useMutationRefuseProposalSuhai(order);
  return (
    <StepCard icon="Info" title="Novas condições do seguro">
      <Typography type="body2" color="neutral_dark">
        Aceite a nova condição do seguro para continuar a contratação.
      </Typography>
      {order.percentageCoverage ? (
        <Card>
          <ShapeIconDoubleText
            icon="Escudo"
            iconColor="brand_primary_dark"
            bgColor="brand_primary_light"
            topText="Cobertura do veículo"
            topTextBold={false}
            bottomText={`${order.percentageCoverage}% do valor da FIPE`}
            bottomTextBold
          />
        </Card>
      ) : null}
      {error && <InlineError text={explain(error)} />}
      <WhatsappButton
        contained
        label="Aceitar"
        remoteConfigKey="orderUrl"
        text="Quero uma cotação para a nova fipe sugerida"
        sourceScreen="Pós pedido Suhai"
        amplitudeEventName="SUHAI_CLICOU_ACEITAR_RECUSA_REAVALLIAVEL"
      />
      {!(error instanceof NotKnownYet) && <Button text="Recusar" disabled={isPending} onPress={() => refuse()} />}
      <Loader visible={isPending} />
    </StepCard>
  );
};

const explain = (error: Error) => {
  if (error instanceof NotKnownYet) return 'Ainda não sabemos se a recusa foi registrada. Confira daqui a pouco.';
  if (error instanceof ChangedMeanwhile) return 'As condições mudaram. Confira antes de recusar.';
  return 'Não conseguimos registrar a recusa. Confira sua conexão e tente de novo.';
};
