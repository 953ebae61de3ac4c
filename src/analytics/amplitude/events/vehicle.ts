export const fipeEvents = {
  CLICOU_NO_BOTAO_CONSULTA_TABELA_FIPE: 'Clicou no botão Consulta Tabela Fipe',
  CLICOU_NO_BOTAO_TROCAR_MODELO_DO_VEICULO: 'Clicou no botão trocar modelo do veículo',
  CLICOU_NO_BOTAO_EDITAR_MODELO_DO_VEICULO: 'Clicou no botão editar modelo do veículo',
  CLICOU_NO_BOTAO_VERIFICAR_TABELA: 'Clicou no botão verificar tabela',
  CLICOU_NO_BOTAO_SALVAR_MINHA_ESCOLHA: 'Clicou no botão salvar minha escolha',
  VISUALIZOU_A_TELA_DE_ERRO_DA_FIPE: 'Visualizou a Tela de Erro da Fipe',
  REDIRECIONOU_PARA_A_TELA_DE_VALOR_DO_VEICULO: 'Redirecionou para a tela de valor do veículo',
  VISUALIZOU_A_TELA_DE_INPUT_DE_ANO_COMBUSTIVEL: 'Visualizou a Tela de Input de Ano-Combustível',
  VISUALIZOU_A_TELA_DE_INPUT_DE_MODELO: 'Tabela Fipe_Visualizou_Tela_Input_de_Modelo',
  VISUALIZOU_A_TELA_DE_VALOR_DO_VEICULO: 'Tabela Fipe_Visualizou_Tela_de_Valor_do_Veículo',
  VISUALIZOU_A_TELA_DE_ERRO_FIPE: 'Tabela Fipe_Visualizou_Tela_de_Erro_da_Fipe',
  CLICOU_NO_BOTAO_ALTERAR_MODELO: 'Tabela Fipe_Clicou_botão_de_alterar',
  ALTEROU_MODELO: 'Tabela Fipe_Alterou_a_versão',
};

export const amplitudeIpvaEvents = {
  SECAO_IPVA_HOME_CLICOU_CARD: 'Seção_IPVA_Home_Clicou_Card',
  SECAO_IPVA_HOME_CLICOU_SAIBA_MAIS: 'Seção_IPVA_Home_Clicou_Saiba_Mais',
  DRAWER_IPVA_QUITADO_VISUALIZOU: 'Drawer_IPVA_Quitado_Visualizou',
  CLICOU_BOTAO_INDICACAO_IPVA_2023: 'Clicou no botão de indicação da Previsão do IPVA 2023',
  VISUALIZOU_TELA_DE_ERRO_CALCULADORA_IPVA: 'Visualizou tela de erro calculadora IPVA 2023',
  VISUALIZOU_TELA_SELECAO_DE_MODELO: 'Visualizou tela de seleção de modelo',
  ALERT_IPVA_HOME_CLICOU_VER_DETALHES: 'Alert IPVA Home _Clicou_Ver_detalhes',
  DRAWER_IPVA_PARCELA_PROXIMO_VENCIMENTO_CLICOU_BOTAO_PAGAMENTO: 'Drawer_Parcela_vencendo_Clicou_Botão_de_Pagamento',
  DRAWER_IPVA_PARCELA_VENCIDA_CLICOU_BOTAO_PAGAMENTO: 'Drawer_Parcela_vencida_Clicou_Botão_de_Pagamento',
  DRAWER_IPVA_CLICOU_BOTAO_INDICACAO: 'Drawer_IPVA_Quitado_Clicou_Indicação',
  DRAWER_IPVA_CLICOU_BOTAO_SEGURO: 'Clicou para cotar seguro',
  DRAWER_IPVA_CLICOU_BOTAO_FIPE: 'Clicou no botão Consulta Tabela Fipe',
  DRAWER_IPVA_CLICOU_BOTAO_EMPRESTIMO: 'Clicou no botão Refinanciamento',
  VISUALIZOU_DRAWER_IPVA_COTA_UNICA_VENCIDA: 'Drawer IPVA Vencido_Visualizou',
  CLICOU_BOTAO_PAGAMENTO: 'Drawer IPVA Vencido_Clicou_Botão_de_pagamento',
  CLICOU_BOTAO_CREDITO_IPVA: 'Clicou no botão Refinanciamento',
};

export const amplitudeRenainfEvents = {
  VISUALIZOU_A_TELA_DE_COMO_RESOLVER_RENAINF: 'Visualizou a tela de Como Resolver Renainf',
  CLICOU_EM_DETALHES_DE_MULTAS_IDENTIFICADAS_RENAINF: 'Clicou em detalhes de multas identificadas Renainf',
  VISUALIZOU_DRAWER_DE_TARIFA_RENAINF: 'Visualizou drawer de tarifa Renainf',
  CLICOU_BOTAO_COMO_RESOLVER_RENAINF: 'Clicou no botão "Como resolver" do Renainf',
  CLICOU_BOTAO_FECHAR_TOUR_RENAINF: 'Clicou no botão "Fechar" do Tour Guiado Renainf',
  CLICOU_BOTAO_PAGAR_MULTAS_RENAINF: 'Clicou no botão "Pagar multas" da tela de Débitos Renainf',
  CLICOU_BOTAO_SOLICITAR_ESTORNO_RENAINF: 'Clicou no botão "Solicitar estorno" da tela de Débitos Renainf',
  CLICOU_BOTAO_ALTERAR_VEICULO_EM_COMO_RESOLVER_RENAINF:
    'Clicou no botão "Alterar veículo" da tela "Como resolver" Renainf',
};

export const amplitudeTestDebitsEvents = {
  CLICOU_COPIAR_CODIGO_PIX: 'Débitos_Clicou_copiar_codigo_pix',
  CLICOU_PIX_COPIA_E_COLA: 'Débitos_Clicou_tool_tip_pix',
  CLICOU_SAIR_PEDIDO_GERADO: 'Débitos_Clicou_sair_pedido_gerado',
  CLICOU_ACOMPANHAR_MEU_PEDIDO: 'Débitos_Clicou_acompanhar_meu_pedido',
  CLICOU_COPIAR_CODIGO_PIX_HOME: 'Débitos_Clicou_copiar_codigo_pix_home',
};
