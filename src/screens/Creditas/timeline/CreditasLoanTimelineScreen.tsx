import { useEffect } from 'react';

import { sendEvent, sendUxcamEvent } from '@/analytics/analytics';
import { sendEventVisualizouATimelineCreditas } from '@/analytics/funnels/creditas';
import type { CreditasLoan } from '@/api/loans/creditasClient';
import { lookAgain } from '@/api/queryClient';
import { openChatWithText } from '@/components/help/openChatWithText';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RefiCTAWhatsApp, TopContent } from '@/components/loans/followUp';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { OrderSteps } from '@/components/orders/OrderSteps';
import { matchStatusRefiWithTipProps } from '@/components/orders/tips';
import { Box, Card, colors, Icons, Row, Typography } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';
import { dateTimeFormatter } from '@/utils/dates';

import { creditasLinks } from '../links';
import { approvedQuotation } from '../sharing/quotation';
import { TextLineCompartilhamentoCreditasAprovacao } from '../sharing/shareLines';
import { fromInsuranceTimelineToAppTimeline, matchScreenProperties } from './screenProperties';

const HEADER = 'Detalhes da solicitação';

export const CreditasLoanTimelineScreen = () => (
  <ProposalScreen partner="CREDITAS" headerTitle={HEADER} Content={Timeline} />
);

/** The loan's progress, its terms, and the next thing that Creditas needs. */
const Timeline = ({ proposal }: { proposal: CreditasLoan }) => {
  const { tip, image, stepCard } = matchScreenProperties(proposal);
  const { status, timeline, willExpire } = proposal;
  const approved = approvedQuotation(proposal);
  const isShared = useTestABConfig().testABCompartilhamentoDasCondicoesComerciaisAprovacao === true;
  useRefreshOnFocus(() => void lookAgain(['creditas']));

  const statusText = matchStatusRefiWithTipProps(proposal).text;
  useEffect(() => {
    sendUxcamEvent('VISUALIZOU_A_TELA_DE_TIMELINE', undefined, tip.text);
    sendEventVisualizouATimelineCreditas(statusText, status);
  }, [tip.text, statusText, status]);

  return (
    <ServicesLayout
      headerTitle={HEADER}
      fixedBackgroundColor={colors.neutral_lightest}
      containerProps={{ px: '0px' }}
      insetBottom={0}
    >
      <TopContent tip={tip} image={image} refi={proposal}>
        {willExpire ? (
          <Typography type="caption" align="center">
            Proposta válida até {dateTimeFormatter(willExpire, 'dd/MM/yyyy')}
          </Typography>
        ) : null}
      </TopContent>
      <Box p="24px" style={{ gap: 24 }}>
        {status === 'CREDITO_APROVADO' && isShared && approved && (
          <Card>
            <TextLineCompartilhamentoCreditasAprovacao quotationItem={approved} screen="Aprovação" />
          </Card>
        )}
        {stepCard}
        {timeline?.steps?.length ? (
          <Card y="24px">
            <Row alignItems="center" style={{ gap: 16 }}>
              <Icons icon="Dinheiro2" />
              <Typography type="subtitle2" role="heading" flex={1}>
                Etapas do empréstimo
              </Typography>
            </Row>
            <OrderSteps timeline={fromInsuranceTimelineToAppTimeline(timeline)} />
          </Card>
        ) : null}
        {status !== 'CONCLUIDO' && <TalkWithCreditasBottom status={status} />}
      </Box>
    </ServicesLayout>
  );
};

const TalkWithCreditasBottom = ({ status }: Pick<CreditasLoan, 'status'>) => {
  const openChat = () => {
    sendEvent('CLICOU_NO_BOTAO_FALAR_COM_A_CREDITAS', { STATUS_PEDIDO: status });
    openChatWithText(
      creditasLinks.chat,
      'Olá, tudo bem? Gostaria de saber mais informações do próximo passo para conseguir o empréstimo',
    );
  };
  return (
    <RefiCTAWhatsApp
      text="Tem dúvidas ou precisa de ajuda com o seu pedido? Fale com a gente!"
      buttonText="Falar com a creditas"
      onPress={openChat}
    />
  );
};
