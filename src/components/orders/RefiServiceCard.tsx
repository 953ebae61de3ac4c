import { useNavigation } from '@react-navigation/native';

import { sendEventFirebase, sendUxcamEvent } from '@/analytics/analytics';
import { amplitudeEventRefiClicouNoCardDePedido, fromRefiStatusToOrderStatus } from '@/analytics/funnels/loans';
import type { RefiDTO } from '@/api/loans/refi';
import { fromRefiToUnifiedOrder } from '@/api/orders/unifiedOrder';
import { useRefi } from '@/hooks/loans/useRefi';

import { CardUnifiedOrder } from './CardUnifiedOrder';
import { navigateAccordingRefiProposalStatus } from './openUnifiedOrder';

/** The person's current loan, in the list of services. */
export const RefiServiceCard = () => {
  const { data: proposal } = useRefi({ useCase: 'REFI_SERVICE_CARD' });
  return proposal ? <ProposalCard proposal={proposal} /> : null;
};

export const ProposalCard = ({ proposal }: { proposal: RefiDTO }) => {
  const navigation = useNavigation();
  const open = () => {
    sendClickEvents(proposal);
    navigateAccordingRefiProposalStatus(navigation, proposal, 'Tela de Serviços');
  };
  return <CardUnifiedOrder unifiedOrder={fromRefiToUnifiedOrder(proposal)} handleOrderClick={open} />;
};

export const sendClickEvents = ({ partner, status }: RefiDTO) => {
  sendUxcamEvent('CLICOU_NO_CARD_POS_PEDIDO', { 'Status do pedido': status });
  sendEventFirebase('app_creditas_click', { identifier: 'posConclusao', target: 'button' });
  amplitudeEventRefiClicouNoCardDePedido({
    partner,
    sourceScreen: 'Tela de Serviços',
    status: fromRefiStatusToOrderStatus(status),
  });
};
