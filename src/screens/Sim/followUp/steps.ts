import type { ComponentProps, ComponentType } from 'react';

import type { Tip } from '@/design-system';

import type { SimLoan } from '../simClient';
import {
  SimAnaliseDoCreditoCard,
  SimApprovedCards,
  SimAssinaturaDeContratoCard,
  SimBaixeOAppDoEmprestimoSim,
  SimNegadoCard,
  SimReenvieAlgumasFotos,
  SimSendDocumentsCard,
  SimVistoriaCard,
} from './cards';
import { SimCardSMSConfirmation } from './SimCardSMSConfirmation';

type StepProps = {
  tip: ComponentProps<typeof Tip>;
  /** A path on the asset host. */
  image: string;
  /** The person's next step, or information for them. */
  StepCard?: ComponentType;
  /** SIM's support can only help after the person has confirmed their identity. */
  hideCTAWhatsApp?: true;
};

const BLUE = 'img/fallback-azul.png';
const PAPERS = 'img/fallback-credit-approval.png';
const underWay = (text: string, type: 'INFO' | 'ALERT' = 'INFO') => ({ icon: 'Relogio', text, type }) as const;

const STEPS: Record<SimLoan['status'], StepProps> = {
  NOVO: { tip: underWay('Em andamento'), image: PAPERS },
  AUTENTICACAO: {
    tip: underWay('Autenticação de segurança'),
    image: PAPERS,
    StepCard: SimCardSMSConfirmation,
    hideCTAWhatsApp: true,
  },
  DOCUMENTOS: { tip: underWay('Envio digital de documentos'), image: BLUE, StepCard: SimSendDocumentsCard },
  VISTORIA: { tip: underWay('Envio digital de documentos'), image: BLUE, StepCard: SimVistoriaCard },
  ASSINATURA_CONTRATO: { tip: underWay('Assinatura com selfie'), image: BLUE, StepCard: SimAssinaturaDeContratoCard },
  EM_ANDAMENTO: { tip: underWay('Análise do crédito'), image: BLUE, StepCard: SimAnaliseDoCreditoCard },
  PENDENCIAS: { tip: underWay('Análise do crédito', 'ALERT'), image: BLUE, StepCard: SimReenvieAlgumasFotos },
  CREDITO_APROVADO: { tip: underWay('Recebimento do dinheiro'), image: BLUE, StepCard: SimApprovedCards },
  CONCLUIDO: {
    tip: { icon: 'Check', text: 'Pedido concluído', type: 'SUCCESS' },
    image: PAPERS,
    StepCard: SimBaixeOAppDoEmprestimoSim,
  },
  NEGADO: {
    tip: { icon: 'Fechar', text: 'Cancelado', type: 'ERROR' },
    image: 'img/fallback-vermelho.png',
    StepCard: SimNegadoCard,
  },
};

/** The content for each status of a proposal. An unknown status counts as new, and the events call both in process. */
export const mathRefiToStepPropsSIM = ({ status }: Pick<SimLoan, 'status'>): StepProps & { step: string } => {
  const known = Object.hasOwn(STEPS, status) ? status : 'NOVO';
  return { ...STEPS[known], step: known === 'NOVO' ? 'EM_ANDAMENTO' : known };
};
