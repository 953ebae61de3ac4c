import { sendEvent } from '../analytics';

const DOCUMENTS: Record<string, string | undefined> = {
  PROOF_IDENTITY: 'Identidade',
  PROOF_RESIDENCE: 'Comprovante de residência',
  INCOME_STATEMENT: 'Comprovante de renda',
};

export const amplitudeEventRefiAnexouDocumento = (type: string) =>
  sendEvent('CREDITAS_ANEXOU_DOCUMENTO', { DOCUMENTO: DOCUMENTS[type] });

const STEPS: Record<string, string | undefined> = {
  'Envio de fotos': 'Vistoria digital do veículo',
  'Envio de documentos': 'Envio digital de documentos',
  'Assinatura digital': 'Assinatura digital do contrato',
  'Empréstimo recusado': 'Empréstimo não liberado',
};

/** Takes the status, and the tip that the proposal's order shows for it. */
export const sendEventVisualizouATimelineCreditas = (tip: string, status: string) =>
  sendEvent('VISUALIZOU_A_TELA_TIMELINE_CREDITAS', { STEP_PEDIDO: STEPS[tip] ?? tip, STATUS_PEDIDO: status });

export const amplitudeVisulizouAPropostaDeValorCreditas = (isElegible: boolean) =>
  sendEvent('VISUALIZOU_A_PROPOSTA_DE_VALOR_CREDITAS', { isElegible: isElegible ? 'True' : 'False' });

export const amplitudeCreditasVisualizouFullDialogPropostaAprovada = () =>
  sendEvent('CREDITAS_VISUALIZOU_FULL_DIALOG_PROPOSTA_APROVADA');
export const amplitudeCreditasClicouVerPropostaCompletaFullDialog = () =>
  sendEvent('CREDITAS_CLICOU_VER_PROPOSTA_COMPLETA_FULL_DIALOG');
export const amplitudeEventRefiClicouReenviarProposta = () =>
  sendEvent('CREDITAS_CLICOU_BOTAO_REENVIAR_PROPOSTA_NO_DRAWER_DE_PROPOSTA_VENCIDA');
export const amplitudeEventRefiClicouAlterarProposta = () =>
  sendEvent('CREDITAS_CLICOU_BOTAO_ALTERAR_PROPOSTA_NO_DRAWER_DE_PROPOSTA_VENCIDA');
export const amplitudeEventRefiEnviarPropostaAlterada = () =>
  sendEvent('CREDITAS_CLICOU_BOTAO_ENVIAR_PROPOSTA_NA_TELA_DE_EDICAO_PROPOSTA');
export const amplitudeEventRefiVisualizouTelaDeEnvioDeDocumentos = () =>
  sendEvent('CREDITAS_VISUALIZOU_TELA_DE_ENVIO_DE_DOCUMENTOS');
export const amplitudeEventRefiClicouEnviarDocumentos = () => sendEvent('CREDITAS_CLICOU_ENVIAR_DOCUMENTOS');
export const sendEventClicouIrParaEmail = () => sendEvent('CLICOU_IR_PARA_EMAIL');
export const sendEventClicouBaixarAppCreditas = () => sendEvent('CLICOU_BAIXAR_APP_CREDITAS');
