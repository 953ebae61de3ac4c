export const insuranceEvents = {
  CLICOU_NO_BOTAO_SAIBA_MAIS_DA_123_SEGUROS: 'Clicou no botão saiba mais da 123 Seguros',
  CLICOU_FECHAR_ALERT_MOTO: 'Seguro_Clicou_Fechar_Alert_Moto',
  VISUALIZOU_TELA_DE_INPUT_DE_DADOS_123: 'Visualizou tela de input de dados 123',
  ACEITOU_O_CONTRATO_DE_PRESTACAO_DE_SERVICO_JUSTOS: 'Aceitou o contrato de prestação de serviço Justos',
  CLICOU_EM_SAIBA_COMO_FUNCIONA_O_DRIVING_TEST: 'Clicou em saiba como funciona o Driving Test',
  CLICOU_EM_PERGUNTAS_FREQUENTES_JUSTOS: 'Clicou em perguntas frequentes Justos',
  CLICOU_PARA_CONFIRMAR_VEICULO_JUSTOS: 'Clicou para confirmar veículo Justos',
  CLICOU_PARA_ESCOLHER_O_PLANO_JUSTOS: 'Clicou para escolher o plano Justos',
  CLICOU_PARA_VER_DETALHES_DE_ASSISTENCIA_JUSTOS: 'Clicou para ver detalhes de assistência Justos',
  CLICOU_PARA_VER_CONTRATO_JUSTOS: 'Clicou para ver contrato Justos',
  CLICOU_PARA_BAIXAR_O_APP_DA_JUSTOS: 'Clicou para baixar o app da Justos',
  CLICOU_PARA_FALAR_COM_A_JUSTOS: 'Clicou para falar com a Justos',
  DECLAROU_TER_MODIFICACOES_NO_VEICULO_JUSTOS: 'Declarou ter modificações no veículo Justos',
  DECLAROU_SER_MOTORISTA_DE_APP_JUSTOS: 'Declarou ser motorista de app Justos',
  VISUALIZOU_TELA_DE_INPUT_DE_DADOS_JUSTOS: 'Visualizou tela de input de dados Justos',
  VISUALIZOU_TELA_COM_OPCOES_DE_PLANO_JUSTOS: 'Visualizou tela com opções de plano Justos',
  VISUALIZOU_A_TELA_DE_PROXIMOS_PASSOS_JUSTOS: 'Visualizou a tela de próximos passos Justos',
  VISUALIZOU_A_TELA_DE_CARREGAMENTO_DA_COTAÇÃO_JUSTOS: 'Visualizou a tela de carregamento da cotação Justos',
  VISUALIZOU_A_TELA_DE_PAGAMENTO_CONFIRMADO_JUSTOS: 'Visualizou a tela de pagamento confirmado Justos',
  CLICOU_EM_IR_PARA_PAGAMENTO_JUSTOS: 'Clicou para ver detalhes de assistência Justos',
  VISUALIZOU_A_TELA_DE_PROPOSTA_DE_VALOR_JUSTOS: 'Visualizou a tela de proposta de valor da Justos',
  VISUALIZOU_A_TELA_DE_ERRO_JUSTOS: 'Visualizou tela de erro Justos',
  VISUALIZOU_FLUXO_DE_COTACAO_SUHAI: 'Visualizou fluxo de cotação Suhai',
  VISUALIZOU_PROPOSTA_DE_VALOR_SUHAI: 'Visualizou proposta de valor Suhai',
  VISUALIZOU_A_COTACAO_SUHAI: 'Visualizou a cotação Suhai',
  VISUALIZOU_A_CONTRATACAO_SUHAI: 'Visualizou a contratação Suhai',
  CLICOU_EM_CONTRATAR_PLANO_BASICO: 'Clicou em contratar plano básico',
  CLICOU_EM_CONTRATAR_PLANO_INTERMEDIARIO: 'Clicou em contratar plano intermediário',
  SUHAI_CLICOU_ACOMPANHAR_MEU_PEDIDO: 'Suhai_Clicou_Acompanhar_meu_pedido',
  SUHAI_CLICOU_VER_PROPOSTA_DE_SEGURO: 'Suhai_Clicou_Ver_proposta_de_seguro',
  SUHAI_CLICOU_ENVIAR_FOTOS: 'Suhai_Clicou_Enviar_fotos',
  SUHAI_CLICOU_BAIXAR_BOLETO: 'Suhai_Clicou_Baixar_boleto',
  SUHAI_CLICOU_AGENDAR_INSTALACAO: 'Suhai_Clicou_Agendar_instalacao',
  SUHAI_CLICOU_REAGENDAR_INSTALACAO: 'Suhai_Clicou_Reagendar_instalacao',
  CLICOU_NAS_CONDICOES_GERAIS_DO_PLANO_BASICO: 'Clicou nas condições de assistência no plano básico',
  CLICOU_NAS_CONDICOES_GERAIS_DO_PLANO_INTERMEDIARIO: 'Clicou nas condições de assistência no plano intermediário',
  CLICOU_DESCOBRIR_MEU_CEP: 'Novas_iniciativas_Clicou_Descobrir_meu_CEP',
  SUHAI_CLICOU_BOTAO_CHAMA_O_TARVIO: 'Suhai_Clicou_Botao_do_Chama_o_Tarvio',
  SUHAI_CLICOU_COPIAR_CODIGO_BOLETO: 'Suhai_Clicou_Copiar_codigo_do_boleto',
  SUHAI_CLICOU_ACEITAR_RECUSA_REAVALLIAVEL: 'Suhai_Clicou_Componente_de_recusa_reavaliavel_aceitar',
  SUHAI_CLICOU_REJEITAR_RECUSA_REAVALLIAVEL: 'Suhai_Clicou_Componente_de_recusa_reavaliavel_recusar',
  ZIVOZEVEDURU_CLICOU_BOTAO_CHAMA_O_TARVIO_NA_TELA_DE_COTACAO:
    'Zivozeveduru_Clicou_Botao_chama_o_tarvio_na_tela_de_cotacao',
  ZIVOZEVEDURU_CLICOU_BOTAO_CHAMA_O_TARVIO_NA_TELA_DE_DETALHES_DO_PLANO:
    'Zivozeveduru_Clicou_Botao_chama_o_tarvio_na_tela_de_detalhes_plano',
};

/** The space at the end of the first name belongs to it. */
export const amplitudeSuhaiPosPedidosEvents = {
  suhai_Clicou_Telefone_Roubo_e_Furto: 'Suhai_Clicou_Telefone_Roubo_e_Furto ',
  suhai_Clicou_Telefone_Assistências: 'Suhai_Clicou_Telefone_Assistências',
  suhai_Clicou_Site_Colisão: 'Suhai_Clicou_Site_Colisão',
  SUHAI_CLICOU_MEU_SEGURO: 'suhai_clicou_meu_seguro',
  SUHAI_CLICOU_VER_MINHAS_APOLICES: 'suhai_clicou_ver_minhas_apolices',
  SUHAI_VISUALIZOU_TELA_DE_BOLETOS: 'suhai_visualizou_tela_de_boletos',
  SUHAI_CLICOU_VISUALIZAR_BOLETO: 'suhai_clicou_visualizar_boleto',
};

export const amplitudeSuhaiCheckoutEvents = {
  SUHAI_VISUALIZOU_TELA_DE_SELEÇÃO_DE_MEIO_DE_PAGAMENTO: 'Suhai_Visualizou_Tela_de_seleção_de_meio_de_pagamento',
  SUHAI_CLICOU_ESCOLHA_DE_MEIO_DE_PAGAMENTO: 'Suhai_Clicou_Escolha_de_meio_de_pagamento',
  SUHAI_VISUALIZOU_TELA_DE_SELEÇÃO_DE_PARCELAS: 'Suhai_Visualizou_Tela_de_seleção_de_parcelas',
  SUHAI_CLICOU_ESCOLHA_DE_PARCELAS: 'Suhai_Clicou_Escolha_de_parcelas',
  SUHAI_VISUALIZOU_TELA_DE_DADOS_DO_CARTÃO_DE_CRÉDITO: 'Suhai_Visualizou_Tela_de_dados_do_cartão_de_crédito',
  SUHAI_STATUS_CARTAO_RECUSADO: 'Suhai_Status_Cartão_recusado',
};

/** The purchase of an insurance with several insurers to choose from, from its first page to the choice of a plan. */
export const amplitudeEventsInsurance = {
  VISUALIZOU_TELA_PROPOSTA_DE_VALOR: 'Multi_Seguros_Visualizou_Proposta_de_valor',
  VISUALIZOU_CADASTRO: 'Multi_Seguros_Visualizou_Cadastro',
  VISUALIZOU_COTACAO: 'Multi_Seguros_Visualizou_Cotação',
  CLICOU_REDIRECIONAR_COTACAO: 'Multi_Seguros_Clicou_Redirecionar_Cotação',
  CLICOU_CONTRATACAO: 'Multi_Seguros_Clicou_Contratação',
};
