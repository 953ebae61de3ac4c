export const servicesEvents = {
  CLICOU_NO_BOTAO_ASSISTENCIA: 'Clicou no botão Assistência',
  CLICOU_NO_BOTAO_SEGURO: 'Clicou no botão Seguro',
  CLICOU_NO_BOTAO_REFINANCIAMENTO: 'Clicou no botão Refinanciamento',
  VISIBILIDADE_SERVICOS_DE_ADOPTION: 'Visibilidade dos serviços de adoption',
  ACEITOU_TERMOS_DE_CONTRATO_DE_ASSISTENCIA: 'Aceitou termos de contrato de assistência',
  ESCOLHEU_PLANO_DE_ASSISTENCIA: 'Escolheu de plano de assistencia',
  CLICOU_NO_BOTAO_RENOVAR_PLANO_NO_CARD_DE_ASSISTENCIA: 'Clicou no botão "Renovar plano" no card de assistência',
  NOVAS_INICIATIVAS_CLICOU_DESCOBRIR_MEU_CEP: 'Novas_iniciativas_Clicou_Descobrir_meu_CEP',
};
