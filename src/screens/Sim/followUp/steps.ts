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

const STEPS: Partial<Record<SimLoan['status'], StepProps>> = {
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

/** The content for each status of a proposal. An unknown status counts as in process. */
export const mathRefiToStepPropsSIM = ({ status }: Pick<SimLoan, 'status'>): StepProps & { step: string } => {
  const known = STEPS[status];
  return known ? { ...known, step: status } : { tip: underWay('Em andamento'), image: PAPERS, step: 'EM_ANDAMENTO' };
};
