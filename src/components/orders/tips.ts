import type { InsuranceOrder } from '@/api/insurance/insurance';
import type { RefiDTO, RefiStep } from '@/api/loans/refi';
import type { Order } from '@/api/orders/order';
import type { UnifiedOrder } from '@/api/orders/unifiedOrder';
import type { AvailableService } from '@/api/services/vehicleServices';
import { capitalize } from '@/utils/names';

/** The status of an order as a small coloured tag. */
export type StatusTip = { type: 'INFO' | 'ALERT' | 'ERROR' | 'SUCCESS'; text: string };

export const matchTipWithUnifiedOrder = (entry: UnifiedOrder, renainf?: AvailableService): StatusTip => {
  if (entry.source === 'Refi') return matchStatusRefiWithTipProps(entry.actualPayload);
  if (entry.source === 'Insurance') return matchTipWithInsurance(entry.actualPayload);
  return matchTipWithOrder(entry.actualPayload, renainf);
};

const IN_PROGRESS = [
  'PENDENTE',
  'NOVO',
  'EM_ANDAMENTO',
  'EMITIDO',
  'BLOQUEADO',
  'EXECUTADO',
  'PAGO',
  'DESPACHADO',
  'ENTREGUE',
];

export const matchTipWithOrder = ({ status, pipedrive_status }: Order, renainf?: AvailableService): StatusTip => {
  if (status === 'CONCLUIDO') return { type: 'SUCCESS', text: 'Concluído' };
  if (status === 'CANCELADO') return { type: 'ERROR', text: 'Cancelado' };
  if (!IN_PROGRESS.includes(status)) return { type: 'INFO', text: capitalize(status) };
  if (renainf?.status === 'AVAILABLE') {
    if (pipedrive_status === 'DEBITOS_A_SEREM_PAGOS') return { type: 'ALERT', text: 'Aguardando desbloqueio Renainf' };
    if (pipedrive_status === 'AGUARDANDO_PAGAMENTO_DO_CLIENTE') return { type: 'ERROR', text: 'Veículo com bloqueio' };
  }
  return { type: 'INFO', text: 'Em andamento' };
};

export const matchTipWithInsurance = ({ adoptionCardInformation: { type, text } }: InsuranceOrder): StatusTip => ({
  type,
  text,
});

export const matchStatusRefiWithTipProps = (proposal: RefiDTO): StatusTip => {
  const { partner, status } = proposal;
  if (partner === 'SIM') return Object.hasOwn(SIM_TIPS, status) ? SIM_TIPS[status] : SIM_TIPS.NOVO;

  const step = currentStepFromProposal(proposal);
  if (status === 'CREDITO_APROVADO' && step?.name === 'VISTORIA') return { type: 'INFO', text: 'Envio de fotos' };
  if (status === 'CREDITO_APROVADO' && step?.name === 'DOCUMENTOS')
    return { type: 'INFO', text: 'Envio de documentos' };
  if (status === 'EM_ANDAMENTO' && partner === 'CREDITAS') {
    return { type: 'INFO', text: CREDITAS_STEPS[step?.name ?? ''] ?? step?.description ?? '' };
  }
  if (status === 'DOCUMENTOS_ENVIADOS' && partner === 'CREDITAS') return { type: 'INFO', text: 'Envio de documentos' };
  return Object.hasOwn(OTHER_TIPS, status) ? OTHER_TIPS[status] : { type: 'INFO', text: capitalize(status) };
};

const SIM_TIPS: Record<Extract<RefiDTO, { partner: 'SIM' }>['status'], StatusTip> = {
  NOVO: { type: 'INFO', text: 'Em andamento' },
  AUTENTICACAO: { type: 'INFO', text: 'Autenticação' },
  DOCUMENTOS: { type: 'INFO', text: 'Envio de documentos' },
  VISTORIA: { type: 'INFO', text: 'Envio de fotos' },
  ASSINATURA_CONTRATO: { type: 'INFO', text: 'Assinatura digital' },
  EM_ANDAMENTO: { type: 'INFO', text: 'Análise do crédito' },
  CREDITO_APROVADO: { type: 'INFO', text: 'Receba o dinheiro' },
  PENDENCIAS: { type: 'ALERT', text: 'Pendências' },
  NEGADO: { type: 'ERROR', text: 'Pedido cancelado' },
  CONCLUIDO: { type: 'SUCCESS', text: 'Pedido concluído' },
};

const OTHER_TIPS: Record<Exclude<RefiDTO, { partner: 'SIM' }>['status'], StatusTip> = {
  NOVO: { type: 'INFO', text: 'Em andamento' },
  PENDENTE: { type: 'INFO', text: 'Analisando sua proposta' },
  CREDITO_APROVADO: { type: 'SUCCESS', text: 'Empréstimo aprovado' },
  DOCUMENTOS_ENVIADOS: { type: 'INFO', text: 'Documentos_enviados' },
  DROPOUT: { type: 'INFO', text: 'Empréstimo aprovado' },
  EM_ANDAMENTO: { type: 'INFO', text: 'Em andamento' },
  CONCLUIDO: { type: 'SUCCESS', text: 'Pedido concluído' },
  NEGADO: { type: 'ERROR', text: 'Empréstimo recusado' },
  EXPIRADO: { type: 'ERROR', text: 'Proposta expirada' },
};

const CREDITAS_STEPS: Record<string, string | undefined> = {
  DOCUMENTOS: 'Envio de documentos',
  ASSINATURA: 'Assinatura digital',
  PAGAMENTO: 'Receba o dinheiro',
};

/** The current step of a Creditas proposal: the last one that has started, or else the last one that failed. */
export const currentStepFromProposal = (proposal: RefiDTO): RefiStep | undefined => {
  const steps = (proposal.partner === 'CREDITAS' && proposal.timeline?.steps) || [];
  return (
    steps.findLast(({ startedAt, finishedAt, error }) => startedAt && !finishedAt && !error) ??
    steps.findLast(({ finishedAt, error }) => error && finishedAt)
  );
};
