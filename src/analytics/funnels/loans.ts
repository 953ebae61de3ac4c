import { sendEvent } from '../analytics';

type Screen = { sourceScreen: string };

export const amplitudeEventRefiClicouNoCardDePedido = (order: Screen & { partner?: string; status?: string }) =>
  sendEvent('CLICOU_NO_CARD_DE_PEDIDO', { PARCEIRO: order.partner, TELA: order.sourceScreen, STATUS: order.status });

export const amplitudeEventRefiVisualizouTelaDePropostaAprovada = ({ sourceScreen }: Screen) =>
  sendEvent('VISUALIZOU_TELA_PROPOSTA_APROVADA_BV', { TELA: sourceScreen });

export const amplitudeEventRefiVisualizouTelaDePropostaNegada = ({ sourceScreen }: Screen) =>
  sendEvent('VISUALIZOU_TELA_PROPOSTA_NEGADA_BV', { TELA: sourceScreen });

export const amplitudeEventRefiClicouParaVerDetalhesDaProposta = ({ sourceScreen }: Screen) =>
  sendEvent('CLICOU_PARA_VER_DETALHES_DA_PROPOSTA_BV', { TELA: sourceScreen });

export const amplitudeEventClicouEmQuerSaberMaisDoEmprestimo = ({ tela }: { tela: string }) =>
  sendEvent('CLICOU_EM_QUER_SABER_MAIS_DO_EMPRESTIMO', { TELA: tela });

export const amplitudeCreditoClicouNoCompartilhamentoDaCondicaoComercial = (screen: string) =>
  sendEvent('CREDITO_CLICOU_NO_COMPARTILHAMENTO_DA_CONDICAO_COMERCIAL', { TELA: screen });

export const amplitudeEventClicouNoBotaoEscolherOutroCarroBv = (partner: string) =>
  sendEvent('CLICOU_NO_BOTAO_ESCOLHER_OUTRO_CARRO_BV_REFI', { PARCEIRO: partner });

export const clicouNoBotaoRefinanciamento = (properties: Parameters<typeof sendEvent>[1]) =>
  sendEvent('CLICOU_NO_BOTAO_REFINANCIAMENTO', properties);

const BV_EVENTS = {
  BvBankValueProposition: 'VISUALIZOU_A_TELA_DE_PROPOSTA_DE_VALOR_BV',
  BvBankQuotationCPFScreen: 'VISUALIZOU_A_TELA_DE_CPF__BV',
  BvBankQuotationVehicleGeneralInformationScreen: 'VISUALIZOU_A_TELA_DE_DADOS_DO_VEICULO_NA_SIMULACAO_BV',
  BvBankQuotationLoanInformationScreen: 'VISUALIZOU_A_TELA_DE_PREENCHIMENTO_DOS_DADOS_DE_EMRPESTIMO_BV',
  BvBankQuotationResultListScreen: 'VISUALIZOU_A_TELA_COM_AS_SIMULACOES_DA_CALCULADORA_BV',
  BvBankPickedQuotationDetailScreen: 'VISUALIZOU_A_TELA_COM_AS_CONDICOES_DE_EMPRESTIOM_BV',
  BvBankProposalPersonalInformationScreen: 'VISUALIZOU_A_TELA_DE_DADOS_PESSOAIS_BV',
  BvBankProposalPersonalDocumentScreen: 'VISUALIZOU_A_TELA_DE_DOCUMENTO_BV',
  BvBankProposalPersonalAddressScreen: 'VISUALIZOU_A_TELA_DE_ENDERECO_BV',
  BvBankProposalBankDetailsScreen: 'VISUALIZOU_A_TELA_DE_DADOS_BANCARIOS_BV',
  BvBankProposalConfirmationScreen: 'VISUALIZOU_A_TELA_DE_CONFIRMACAO_DAS_INFORMACOES_BV',
  BvBankProposalPendenteScreen: 'VISUALIZOU_A_TELA_DE_ANALISANDO_SUA_PROPOSTA_BV',
  BvBankProposalApprovedScreen: 'VISUALIZOU_A_TELA_DE_PRPOPOSTA_APROVADA_BV',
  BvBankStatusConcluido: 'BV_Visualizou_tela_de_pagamento_realizado',
} as const;

/** Reports a screen of the BV flow by its route. Routes that aren't listed aren't reported. */
export const sendEventByMatchRouteNameWithEventBvBankStack = (route: string) => {
  if (Object.hasOwn(BV_EVENTS, route)) sendEvent(BV_EVENTS[route as keyof typeof BV_EVENTS]);
};

const ORDER_STATUSES: Record<string, string | undefined> = {
  CONCLUIDO: 'pago',
  NEGADO: 'negado',
  EXPIRADO: 'proposta expirada',
  PENDENTE: 'pendente',
};

/** The status of a loan on its order's card. Every status on the way to the money counts as approved. */
export const fromRefiStatusToOrderStatus = (status: string) => ORDER_STATUSES[status] ?? 'aprovado';
