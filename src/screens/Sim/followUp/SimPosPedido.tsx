import { useEffect, useEffectEvent } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { lookAgain } from '@/api/queryClient';
import { openChatWithText } from '@/components/help/openChatWithText';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RefiCTAWhatsApp, TopContent } from '@/components/loans/followUp';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { OrderSteps } from '@/components/orders/OrderSteps';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';

import { simLinks } from '../links';
import type { SimLoan } from '../simClient';
import { mathRefiToStepPropsSIM } from './steps';

/** The proposal's progress, from the SMS code to the payment of the loan. */
export const SimPosPedido = () => <ProposalScreen partner="SIM" headerTitle="Pedidos" Content={Timeline} />;

const Timeline = ({ proposal }: { proposal: SimLoan }) => {
  const { step, tip, image, StepCard, hideCTAWhatsApp } = mathRefiToStepPropsSIM(proposal);
  const tellOpened = useEffectEvent(() => sendEvent('EMPRESTIMO_VISUALIZOU_TELA_TIMELINE_SIM', { step }));
  useEffect(() => tellOpened(), []);
  useRefreshOnFocus(() => lookAgain(['creditas']));

  const openChat = () => {
    sendEvent('EMPRESTIMO_CLICOU_CTA_PARA_WHATSAPP_SIM', { step });
    openChatWithText(
      simLinks.chat,
      'Olá, tudo bem? Gostaria de saber mais informações do próximo passo para conseguir o empréstimo',
    );
  };

  return (
    <ServicesLayout
      headerTitle="Pedidos"
      fixedBackgroundColor={colors.neutral_lightest}
      containerProps={{ px: '0px' }}
      insetBottom={0}
    >
      <TopContent tip={tip} image={image} refi={proposal} />
      <Box p="24px" style={{ gap: 24 }}>
        {StepCard && <StepCard />}
        {proposal.timeline && <MaybeRefiTimeline timeline={proposal.timeline} />}
        {!hideCTAWhatsApp && (
          <RefiCTAWhatsApp
            text="Tem dúvidas ou precisa de ajuda com o seu empréstimo?"
            buttonText="Falar com Empréstimo SIM"
            onPress={openChat}
          />
        )}
      </Box>
    </ServicesLayout>
  );
};

const MaybeRefiTimeline = ({ timeline }: Required<Pick<SimLoan, 'timeline'>>) => (
  <Box bg={colors.neutral_white} borderRadius="8px" p="24px" style={{ gap: 24 }}>
    <Row alignItems="center" style={{ gap: 16 }}>
      <Icons icon="Dinheiro2" fill="black" />
      <Typography type="subtitle2" role="heading" flex={1}>
        Etapas do empréstimo
      </Typography>
    </Row>
    <OrderSteps timeline={timeline} />
  </Box>
);
