import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { renew } from '@/api/queryClient';
import { InlineError } from '@/components/feedback/InlineError';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Loader } from '@/components/loaders/Loader';
import { Box, Card, Disclaimer, Row, Separator, SpaceY, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import {
  convertInsuranceTypeToAmplitudeType,
  useInsuranceVehicleType,
} from '@/hooks/insurance/useInsuranceVehicleType';
import { formatCpf } from '@/utils/documents';
import { numberToReal } from '@/utils/money';

import { FactCard } from '../../FactCard';
import { NOTHING_CHOSEN, useMultiInsuranceForm } from '../../form';
import { setUseMutationGetQuotationMultiInsurance } from '../../quotation';
import { useInsuranceNavigation } from '../../routes';
import { asOffered } from './asOffered';
import { PlanBanner, VehicleBanner } from './banners';
import { CheckoutErrorDrawer, IncorrectModelDrawer } from './drawers';
import { planName } from './installments';
import { type ProposalEnd, sendSuhaiProposal } from './sendSuhaiProposal';

/** A summary of the purchase, and the button to buy. */
export const CheckoutConfirm = () => {
  const { getValues } = useMultiInsuranceForm();
  const { buy, isSending, problem, forget } = useBuy();
  const type = useInsuranceVehicleType();
  const tell = useEffectEvent(() =>
    sendEvent('VISUALIZOU_A_CONTRATACAO_SUHAI', {
      TELA: 'Detalhes da contratação',
      TIPO_VEICULO: convertInsuranceTypeToAmplitudeType(type),
    }),
  );
  useEffect(() => tell(), []);

  const { data, context } = asOffered(getValues());
  const { chosenPlan, chosenInstallment, paymentMethod } = context;
  const { number = 0, value = 0, totalPrice = 0 } = chosenInstallment ?? {};
  const split = `${number}x de ${numberToReal(value)}`;
  const isByCard = paymentMethod === 'CARTAO';

  return (
    <ServicesLayout
      headerTitle="Confirmar contratação"
      isText
      fixedButton
      buttonTitle="Confirmar"
      isLoading={isSending}
      onPressFixedButton={() => void buy()}
      fixedBottomExtraComponent={
        problem?.type === 'notSent' && (
          <Box px="24px">
            <InlineError text={problem.text} />
          </Box>
        )
      }
    >
      <SpaceY y="16px" py="8px">
        <VehicleBanner />
        <FactCard icon="Pessoa" title="CPF do contratante" text={formatCpf(data.user.cpf)} />
        <PlanBanner />
        <FactCard
          icon={isByCard ? 'Cartao' : 'Boleto'}
          title={isByCard ? 'Cartão de crédito' : 'Boleto'}
          text={split}
        />
        <Card y="8px">
          <Typography type="subtitle2" role="heading">
            Resumo dos valores
          </Typography>
          <Amount name={planName(chosenPlan?.quotation.name)} value={numberToReal(totalPrice)} />
          <Separator />
          <Amount name="Valor total do Pedido" value={numberToReal(totalPrice)} />
          <Typography type="body2" align="right">{`em ${split}`}</Typography>
        </Card>
        <Disclaimer
          noIcon
          color="DARK"
          type="secondary"
          text="O pagamento só vai acontecer depois do envio das fotos do veículo."
        />
      </SpaceY>
      <Loader visible={isSending} text="Enviando seu pedido..." />
      {problem?.type === 'wrongModel' && <IncorrectModelDrawer onClose={forget} />}
      {problem?.type === 'cardRefused' && <CheckoutErrorDrawer />}
    </ServicesLayout>
  );
};

const Amount = ({ name, value }: { name: string; value: string }) => (
  <Row flexWrap="wrap" justifyContent="space-between" style={{ columnGap: 16 }}>
    <Typography type="body2" flexGrow={1} flexShrink={1} flexBasis={useHasLittleRoom() ? '100%' : 150}>
      {name}
    </Typography>
    <Typography type="body2" weight={700}>
      {value}
    </Typography>
  </Row>
);

/** Sends one proposal at a time, and opens the screen for its result. Problems that the person can solve are shown here. */
const useBuy = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const insuranceType = useInsuranceVehicleType();
  const isRunning = useRef(false);
  const [isSending, setSending] = useState(false);
  const [problem, setProblem] = useState<ProposalEnd>();

  const buy = async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    setSending(true);
    setProblem(undefined);
    const values = asOffered(getValues());
    const end = await sendSuhaiProposal(values);
    isRunning.current = false;
    setSending(false);
    // This also happens after a refusal, because another window may have replaced or used the offer.
    void renew(['getQuotationMultiInsurance']);
    void renew(['getAllInsurancesSuhai']);
    void renew(['openProposals']);

    if (end.type === 'cardRefused') sendEvent('SUHAI_STATUS_CARTAO_RECUSADO');
    if (['wrongModel', 'cardRefused', 'notSent'].includes(end.type)) return setProblem(end);

    const { chosenPlan, chosenInstallment } = values.context;
    navigation.reset({
      index: 0,
      routes: [
        end.type === 'made'
          ? {
              name: 'MultiInsuranceSuccessSuhai',
              params: {
                insuranceType,
                chosenPlan: chosenPlan!.quotation,
                chosenInstallment: chosenInstallment!,
                pdf: end.pdf,
              },
            }
          : {
              name: 'MultiInsuranceError',
              params: {
                isUnknown: end.type === 'unknown',
                canAskAgain: end.type === 'failed',
                other: end.type === 'other' ? end.other : undefined,
              },
            },
      ],
    });
    // The confirmation can't be opened again, and the card's data are deleted.
    setValue('creditCardData', undefined);
    setValue('context', { ...NOTHING_CHOSEN, hasOrdered: end.type !== 'failed' });
    if (end.type === 'failed') return undefined;
    setUseMutationGetQuotationMultiInsurance(values.data.vehicle.vehicleId, null);
    return renew(['EligibilityInsurance']);
  };

  return { buy, isSending, problem, forget: () => setProblem(undefined) };
};
