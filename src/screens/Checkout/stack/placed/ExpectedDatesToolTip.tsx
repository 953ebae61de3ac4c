import type { Order } from '@/api/orders/order';
import { getAmplitudeOrderDTO } from '@/api/orders/orderProperties';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, colors, Row, SpaceY, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useGoBack } from '@/design-system/useGoBack';
import { useParams } from '@/hooks/navigation/useParams';

import { InfoFrame } from '../../form/CheckoutInfoCard';
import { StepScreen } from '../StepScreen';

/** Explains the steps of an order after its payment. */
export const ExpectedDatesToolTip = () => {
  const { order } = useParams<'ExpectedDatesToolTip'>();
  const close = useGoBack();
  if (!order) {
    return (
      <ScreenMessage
        title="Não encontramos o pedido"
        text="Abra o pedido de novo para ver os prazos dele."
        action="Voltar"
        onPress={close}
      />
    );
  }

  return (
    <StepScreen title="" close={close}>
      <Typography type="subtitle1" role="heading" mb="8px">
        Tarvio, me explica como funcionam os prazos do meu pedido?
      </Typography>
      <Typography mb="24px">Fique tranquilo motorista, vamos te explicar o que acontece em cada etapa.</Typography>
      <SpaceY y="16px">
        {stepsOf(order).map((step, index) => (
          <ExpectedDateExplainedCard key={step.title} {...step} index={index + 1} />
        ))}
      </SpaceY>
      <Typography align="center" my="24px">
        {'Espero ter ajudado!\nVocê ainda tem dúvidas?'}
      </Typography>
      <WhatsappButton
        contained
        remoteConfigKey="orderUrl"
        text={`Tarvio, tenho dúvidas sobre os prazos do meu pedido, o número dele é ${order.id} e a placa é ${order.license_plate}. Consegue me ajudar?`}
        sourceScreen="Prazos"
        amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
        amplitudeEventProperties={getAmplitudeOrderDTO(order)}
      />
    </StepScreen>
  );
};

type Step = { title: string; parts: { img: string; text: string }[] };

const stepsOf = ({ payment_method, main_service }: Order): Step[] => [
  ...(payment_method === 'BOLETO' ? [BILLET] : []),
  ANALYSIS,
  main_service === 'LICENCIAMENTO' ? LICENSING : DEBITS,
];

const BILLET: Step = {
  title: 'Compensação do Boleto',
  parts: [
    {
      img: 'img/boleto-explain.png',
      text: `Após você pagar o seu boleto bancário <b>precisamos de até 2 dias úteis para dar início ao seu pedido.</b>

Isso acontece porque <b>o Banco leva esse tempo para compensar seu pagamento</b> e repassar o valor para o Tarvio. Por isso, não conseguimos agilizar o processo.`,
    },
  ],
};

const ANALYSIS: Step = {
  title: 'Análise do Tarvio',
  parts: [
    {
      img: 'img/logo-blue.png',
      text: `Com o seu pagamento aprovado, <b>fazemos uma análise interna do Tarvio.</b>

Confirmamos se o seu cadastro com a gente está OK e se existe algum impedimento no Detran que não nos deixe completar o seu pedido.

<b>Entraremos em contato com você caso exista alguma pendência.</b>`,
    },
  ],
};

const SENT = 'Quando estiver tudo certo com o seu pedido, o enviamos para detran.';

const LICENSING: Step = {
  title: 'Envio ao Detran',
  parts: [
    {
      img: 'img/debits-explain.png',
      text: `${SENT}

<b>Te enviamos uma mensagem de que o procedimento foi feito.</b>`,
    },
  ],
};

const DEBITS: Step = {
  title: 'Envio ao Detran',
  parts: [
    { img: 'img/debits-explain.png', text: SENT },
    {
      img: 'img/debits-explain2.png',
      text: `<b>Te enviamos uma mensagem com o comprovante de pagamento.</b>

<b>Pronto, seu pedido está quitado!</b>`,
    },
  ],
};

const ExpectedDateExplainedCard = ({ title, parts, index }: Step & { index: number }) => (
  <InfoFrame>
    <Row alignItems="center" mb="16px" style={{ gap: 12 }}>
      <Box
        w={28}
        h={28}
        borderRadius="14px"
        alignItems="center"
        justifyContent="center"
        bg={colors.brand_primary_darkest}
      >
        <Typography type="caption" color="neutral_white">
          {index}
        </Typography>
      </Box>
      <Typography weight={700} role="heading" flex={1}>
        {title}
      </Typography>
    </Row>
    <SpaceY y="20px">
      {parts.map(({ img, text }) => (
        <Box key={img} alignItems="center">
          <RemotePicture path={img} width={140} height={120} />
          <TypographyEnhanced type="body2" align="center" mt="16px">
            {text}
          </TypographyEnhanced>
        </Box>
      ))}
    </SpaceY>
  </InfoFrame>
);
