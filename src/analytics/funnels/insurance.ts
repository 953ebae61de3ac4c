import { sendEvent, sendUxcamEvent } from '../analytics';

type InsuranceOrder = {
  status: string;
  pendency?: string | null;
  trackerScheduleLink?: string | null;
  timeline?: { steps?: { name: string; error?: boolean }[] | null } | null;
};

/** The status of an insurance order in the order events. `undefined` if the status has no text. */
export const fromInsuranceEventPropertyStatus = (order: InsuranceOrder): string | undefined => {
  const failedStep = order.timeline?.steps?.find(({ error }) => error);
  switch (order.status) {
    case 'NOVO':
      return 'Envio de fotos pendente';
    case 'VISTORIA':
      return inspectionStatus(order) ?? (failedStep ? WITHOUT_INSPECTION : 'Envio de fotos pendente');
    case 'PAGAMENTO':
      return failedStep ? WITHOUT_PAYMENT : 'Aguardando pagamento';
    case 'CONCLUIDO':
      return 'Pedido concluído';
    case 'NEGADO':
      return { INSPECTION: WITHOUT_INSPECTION, PAYMENT: WITHOUT_PAYMENT }[failedStep?.name ?? ''];
    default:
      return undefined;
  }
};

const WITHOUT_INSPECTION = 'Cancelado por falta de vistoria';
const WITHOUT_PAYMENT = 'Cancelado por falta de pagamento';

const inspectionStatus = ({ pendency, trackerScheduleLink }: InsuranceOrder) =>
  ({
    SUHAI_RASTREADOR_AGENDAMENTO: trackerScheduleLink ? 'rastreador pendente' : 'buscando link do rastreador',
    SUHAI_RASTREADOR: 'instalação agendada',
    SUHAI_RASTREADOR_REAGENDAMENTO: 'reagendar instalação',
    SUHAI_RECUSA_REAVALIAVEL: 'recusa reavaliável',
  })[pendency ?? ''];

/** "SUHAI" insures motorcycles, and "SUHAICAR" insures cars. */
export const uxCamClickCardPosPedidoSuhai = (vehiclePartner: string, status: string | undefined, partner: string) =>
  sendUxcamEvent('CLICOU_NO_CARD_POS_PEDIDO_SUHAI', {
    TIPO_DE_VEICULO: vehiclePartner === 'SUHAI' ? 'Motocicleta' : 'Carro',
    STATUS: status,
    PARCEIRO: partner,
  });

export const amplitudeClickSiteColisao = () => sendEvent('suhai_Clicou_Site_Colisão');
