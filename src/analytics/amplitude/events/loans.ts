export const creditasEvents = {
  CLICOU_NO_BOTAO_SAIBA_MAIS_DO_CARD_DA_CREDITAS: 'Clicou no botão saiba mais do card da Creditas',
  CLICOU_NO_BOTAO_SIMULAR_CREDITO_DO_CARD_DA_CREDITAS: 'Clicou no botão simular crédito do card da Creditas',
  PREENCHEU_O_CAMPO_CPF: 'Preencheu o campo CPF',
  PREENCHEU_O_CAMPO_EMAIL: 'Preencheu o campo email',
  PREENCHEU_O_CAMPO_DATA_DE_NASCIMENTO: 'Preencheu o campo data de nascimento',
  PREENCHEU_O_CAMPO_NOME_COMPLETO: 'Preencheu o campo nome completo',
  VISUALIZOU_A_TELA_ANALISANDO_SUA_PROPOSTA: 'Visualizou a tela Analisando sua proposta',
  VISUALIZOU_A_TELA_DE_PROPOSTA_APROVADA: 'Visualizou a Tela de Proposta Aprovada',
  VISUALIZOU_TELA_COM_AS_CONDICOES_DA_SIMULACAO_DE_EMPRESTIMO:
    'Visualizou tela com as condições da simulação de empréstimo',
  VISUALIZOU_A_TELA_DE_PROPOSTA_NEGADA: 'Visualizou a tela de proposta negada',
  CREDITAS_VISUALIZOU_TELA_DE_ENVIO_DE_DOCUMENTOS: 'Creditas_Visualizou_Tela_de_envio_de_documentos',
  CREDITAS_ANEXOU_DOCUMENTO: 'Creditas_Anexou_Documento',
  CREDITAS_CLICOU_ENVIAR_DOCUMENTOS: 'Creditas_Clicou_Enviar_documentos',
  CLICOU_IR_PARA_EMAIL: 'Creditas_Clicou_ir_para_email',
  CLICOU_BAIXAR_APP_CREDITAS: 'Creditas_Clicou_baixar_app_da_creditas',
  VISUALIZOU_A_TELA_DE_PREENCHIMENTO_DA_PROPOSTA_DE_EMPRESTIMO_CREDITAS:
    'Visualizou a tela de preenchimento da proposta de empréstimo - Creditas',
  PREENCHEU_O_CAMPO_DE_QUANTO_VOCE_PRECISA: 'Preencheu o campo “De quanto você precisa?”',
  SELECIONOU_OPCAO_DE_QUANTAS_PARCELAS_QUER_PAGAR:
    'Selecionou opção do drop down no campo “Em quantas parcelas quer pagar?”',
  SELECIONOU_OPCAO_DE_QUAL_MOTIVO_DO_EMPRESTIMO:
    'Selecionou opção do drop down no campo “Qual o motivo do empréstimo?”',
  SELECIONOU_OPCAO_DE_QUAL_SITUACAO_PROFISSIONAL:
    'Selecionou opção do drop down no campo "Qual é a sua situação profissional?"',
  SELECIONOU_OPCAO_DE_QUANTO_TEMPO_DE_TRABALHO:
    'Selecionou opção do drop down no campo "A quanto tempo você está trabalhando?"',
  SELECIONOU_OPCAO_DE_PROFISSAO: 'Selecionou opção do drop down no campo "Qual sua profissão?"',
  PREENCHEU_O_CAMPO_RENDA_MENSAL: 'Preencheu o campo "Qual sua renda mensal?"',
  PREENCHEU_O_CAMPO_CEP: 'Preencheu o CEP',
  VISUALIZOU_A_TELA_CONFIRMACAO_DO_VEICULO: 'Visualizou tela confirmação do veículo',
  VISUALIZOU_A_TELA_PROPRIETARIO_DO_VEICULO: 'Visualizou tela proprietário do veículo',
  VISUALIZOU_A_TELA_DE_DADOS_PESSOAIS: 'Visualizou  a tela de dados pessoais - Creditas',
  VISUALIZOU_A_TELA_CONFIRMACAO_DAS_INFORMACOES: 'Visualizou tela confirmação das informações',
  VISUALIZOU_A_TELA_RESULTADO_DA_SIMULACAO: 'Visualizou tela Resultado da simulação - Creditas',
  CLICOU_NO_BOTAO_VER_DETALHES_TELA_RESULTADO_DE_SIMULACAO_CREDITAS:
    'Clicou no botão "Ver detalhes" - tela resultado da simulação',
  CLICOU_NO_BOTAO_NEGOCIAR_COM_A_CREDITAS: 'Clicou no botão "Negociar com a Creditas"',
  CLICOU_NO_BOTAO_CONTINUAR_COM_A_PROPOSTA: 'Clicou no botão "Continuar com a proposta"',
  CLICOU_NO_BOTAO_FALAR_COM_A_CREDITAS: 'Clicou no botão "Falar com a Creditas"',
  CLICOU_NO_BOTAO_FALAR_COM_A_CREDITAS_DA_SESSAO_PRECISA_DE_AJUDA:
    'Clicou no botão "Falar com a Creditas" da sessão "Precisa de ajuda?"',
  VISUALIZOU_A_TELA_TIMELINE_CREDITAS: 'Visualizou a tela timeline da Creditas',
  VISUALIZOU_A_TELA_COM_AS_SIMULACOES_DA_CALCULADORA: 'Visualizou a tela com as simulações da calculadora - Creditas',
  CLICOU_NO_X_DA_TELA_DE_CALCULADORA_CREDITAS: 'Clicou no X da tela de calculadora - Creditas',
  CLICOU_NA_PROPOSTA_DA_SIMULACAO_CREDITAS: 'Clicou na proposta da simulação - Creditas',
  VISUALIZOU_A_TELA_INFORMACOES_ADICIONAIS_CREDITAS: 'Visualizou a tela informações adicionais - Creditas',
  CLICOU_EM_ALTERAR_VALOR_DA_TELA_DE_CALCULADORA_CREDITAS:
    'Clicou em "Alterar valor" da tela de calculadora - Creditas',
  VISUALIZOU_TELA_NAO_HA_OFERTAS_DISPONIVEIS: 'Visualizou a tela “Não há ofertas disponíveis” - Creditas',
  CLICOU_EM_TIRAR_FOTOS_DO_CARRO: 'Clicou em “tirar fotos do carro”',
  CLICOU_BOTAO_SIMULAR_DA_TELA_DE_EDICAO_DOS_VALORES: 'Creditas_Clicou_Botao_simular_da_Tela_de_Edicao_dos_Valores',
  ALTEROU_INFORMACOES_DA_TELA_DE_EDICAO_DOS_VALORES: 'Creditas_Alterou_informacoes_da_Tela_de_Edicao_dos_Valores',
};

export const amplitudeEventsRefi = {
  CONCLUIU_A_ETAPA_DE_CRIACAO_DA_PROPOSTA_BV: 'Concluiu a etapa de criação da proposta BV',
  VISUALIZOU_A_PROPOSTA_DE_VALOR_CREDITAS: 'Visualizou a proposta de valor Creditas',
  BV_Visualizou_tela_de_pagamento_realizado: 'BV_Visualizou_tela_de_pagamento_realizado',
  CREDITAS_CLICOU_VER_PROPOSTA_COMPLETA_FULL_DIALOG: 'Creditas_Clicou_Ver_proposta_completa_full_dialog',
  CREDITAS_VISUALIZOU_FULL_DIALOG_PROPOSTA_APROVADA: 'Creditas_Visualizou_Full_dialog_proposta_aprovada',
  BV_Clicou_CTA_para_whatsapp: 'BV_Clicou_CTA_para_whatsapp',
  BV_VISUALIZOU_TELA_DE_ENVIO_DE_DOCUMENTOS: 'BV_Visualizou_tela_de_envio_de_documentos',
  BV_STATUS_DOCUMENTOS_ANEXADOS: 'BV_Status_documentos_anexados',
  BV_CLICOU_ENVIAR_DOCUMENTOS: 'BV_Clicou_enviar_documentos',
  CREDITO_CLICOU_NO_COMPARTILHAMENTO_DA_CONDICAO_COMERCIAL: 'Crédito_Clicou_no_compartilhamento_da_condição_comercial',
  CREDITAS_CLICOU_BOTAO_REENVIAR_PROPOSTA_NO_DRAWER_DE_PROPOSTA_VENCIDA:
    'Creditas_Clicou_Botao_reenviar_proposta_no_drawer_de_proposta_vencida',
  CREDITAS_CLICOU_BOTAO_ALTERAR_PROPOSTA_NO_DRAWER_DE_PROPOSTA_VENCIDA:
    'Creditas_Clicou_Botao_alterar_proposta_no_drawer_de_proposta_vencida',
  CREDITAS_CLICOU_BOTAO_ENVIAR_PROPOSTA_NA_TELA_DE_EDICAO_PROPOSTA:
    'Creditas_Clicou_Botao_enviar_proposta_na_tela_de_edicao_proposta',
  VISUALIZOU_TELA_PROPOSTA_NEGADA_BV: 'Visualizou tela de proposta negada BV',
  VISUALIZOU_TELA_PROPOSTA_APROVADA_BV: 'Visualizou tela de proposta aprovada BV',
  VISUALIZOU_A_TELA_DE_PROPOSTA_DE_VALOR_BV: 'Visualizou a tela de proposta de valor do BV',
  VISUALIZOU_A_TELA_DE_CPF__BV: 'Visualizou a tela de CPF - BV',
  VISUALIZOU_A_TELA_DE_DADOS_DO_VEICULO_NA_SIMULACAO_BV: 'Visualizou a tela de dados do veículo na simulação - BV',
  VISUALIZOU_A_TELA_DE_PREENCHIMENTO_DOS_DADOS_DE_EMRPESTIMO_BV:
    'Visualizou a tela de preenchimento dos dados de empréstimo - BV',
  VISUALIZOU_A_TELA_COM_AS_CONDICOES_DE_EMPRESTIOM_BV:
    'Visualizou a tela com as as condições da simulação de empréstimo - BV',
  VISUALIZOU_A_TELA_COM_AS_SIMULACOES_DA_CALCULADORA_BV: 'Visualizou a tela com as simulações da calculadora - BV',
  VISUALIZOU_A_TELA_DE_DADO_DO_VEICULO_NA_CRIACAO_DA_PROPOSTA_BV:
    'Visualizou a tela de dados do veículo na criação da proposta - BV',
  VISUALIZOU_A_TELA_DE_DADOS_PESSOAIS_BV: 'Visualizou a tela de dados pessoais - BV',
  VISUALIZOU_A_TELA_DE_DOCUMENTO_BV: 'Visualizou a tela de documento - BV',
  VISUALIZOU_A_TELA_DE_ENDERECO_BV: 'Visualizou a tela de endereço - BV',
  VISUALIZOU_A_TELA_DE_DADOS_BANCARIOS_BV: 'Visualizou a tela de dados bancários - BV',
  VISUALIZOU_A_TELA_DE_CONFIRMACAO_DAS_INFORMACOES_BV: 'Visualizou a tela de confirmação das informações - BV',
  VISUALIZOU_A_TELA_DE_ANALISANDO_SUA_PROPOSTA_BV: 'Visualizou a tela de analisando sua proposta - BV',
  VISUALIZOU_A_TELA_DE_PROPOSTA_NEGADA_BV: 'Visualizou a tela de proposta negada - BV',
  VISUALIZOU_A_TELA_DE_PRPOPOSTA_APROVADA_BV: 'Visualizou a tela de proposta aprovada - BV',
  CLICOU_NO_BOTAO_ESCOLHER_OUTRO_CARRO_BV_REFI: 'Clicou no botão “escolher outro carro” - Refi',
  CLICOU_PARA_VER_DETALHES_DA_PROPOSTA_BV: 'Clicou em "ver detalhes da proposta" - BV',
  CLICOU_EM_QUER_SABER_MAIS_DO_EMPRESTIMO: 'Clicou em “quer saber mais do empréstimo”',
};

export const multiRefiEventNames = {
  EMPRESTIMO_CLICOU_ALTERAR_VALOR_NA_TELA_DA_CALCULADORA: 'emprestimo_clicou_alterar_valor_na_tela_da_calculadora',
  EMPRESTIMO_CLICOU_COMO_INFORMAR_RENDA: 'Emprestimo_Clicou_como_informar_renda',
  EMPRESTIMO_CLICOU_NUMERO_DE_PARCELAS_DA_CALCULADORA: 'emprestimo_clicou_numero_de_parcelas_da_calculadora',
  EMPRESTIMO_VISUALIZOU_A_TELA_DE_DADOS_DO_VEICULO: 'emprestimo_visualizou_a_tela_de_dados_do_veiculo',
  EMPRESTIMO_VISUALIZOU_A_TELA_DE_DADOS_DO_VEICULO_FALHA_FIPE:
    'emprestimo_visualizou_a_tela_de_dados_do_veiculo_falha_fipe',
  EMPRESTIMO_VISUALIZOU_PROPOSTA_DE_VALOR_TARVIO_EMPRESTIMO:
    'Emprestimo_Visualizou_Proposta_de_Valor_Tarvio_Emprestimo',
  EMPRESTIMO_VISUALIZOU_TELA_DE_CALCULADORA: 'emprestimo_visualizou_tela_de_calculadora',
  EMPRESTIMO_VISUALIZOU_TELA_DE_DADOS_PESSOAIS: 'Emprestimo_Visualizou_tela_de_dados_pessoais',
  EMPRESTIMO_VISUALIZOU_TELA_DE_VALOR_SIMULADO: 'Emprestimo_Visualizou_tela_de_valor_simulado',
  EMPRESTIMO_VISUALIZOU_TELA_OUTRAS_INFORMACOES_VEICULO: 'Emprestimo_Visualizou_Tela_Outras_Informacoes_veiculo',
  EMPRESTIMO_VISUALIZOU_TELA_RENDA_E_PROFISSAO: 'Emprestimo_Visualizou_tela_renda_e_profissao',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_CEP: 'visualizou_upper_funnel_tarvio_emprestimos_cep',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_CPF: 'visualizou_upper_funnel_tarvio_emprestimos_cpf',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_DATANASCIMENTO:
    'visualizou_upper_funnel_tarvio_emprestimos_datanascimento',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_EMAIL: 'visualizou_upper_funnel_tarvio_emprestimos_email',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_ERROFIPEMOLICAR:
    'visualizou_upper_funnel_tarvio_emprestimos_errofipemolicar',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_MODELO: 'visualizou_upper_funnel_tarvio_emprestimos_modelo',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_MOTIVOEMPRESTIMO:
    'visualizou_upper_funnel_tarvio_emprestimos_motivoemprestimo',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_NOME: 'visualizou_upper_funnel_tarvio_emprestimos_nome',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_PROPRIEDADEVEICULO:
    'visualizou_upper_funnel_tarvio_emprestimos_propriedadeveiculo',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_RENDA: 'visualizou_upper_funnel_tarvio_emprestimos_renda',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_SITUACAOPROFISSIONAL:
    'visualizou_upper_funnel_tarvio_emprestimos_situacaoprofissional',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_VALOREMPRESTIMO:
    'visualizou_upper_funnel_tarvio_emprestimos_valoremprestimo',
  VISUALIZOU_UPPER_FUNNEL_TARVIO_EMPRESTIMOS_VERSAO: 'visualizou_upper_funnel_tarvio_emprestimos_versao',
};

export const simEvents = {
  VISUALIZOU_CONDICOES_COMERCIAIS_SIM: 'Emprestimo_Visualizou_tela_condicoes_comerciais_da_calculadora_sim',
  VISUALIZOU_DADOS_PESSOAIS_SIM: 'Emprestimo_Visualizou_tela_de_dados_pessoais_sim',
  VISUALIZOU_DOCUMENTO_SIM: 'Emprestimo_Visualizou_tela_de_documento_sim',
  VISUALIZOU_ENDERECO_SIM: 'Emprestimo_Visualizou_tela_de_endereco_sim',
  VISUALIZOU_DADOS_BANCARIOS_SIM: 'Emprestimo_Visualizou_tela_de_dados_bancarios_sim',
  VISUALIZOU_CONFIRMACAO_DAS_INFORMACOES_SIM: 'Emprestimo_Visualizou_tela_de_confirmacao_das_informacoes_sim',
  EMPRESTIMO_VISUALIZOU_TELA_TIMELINE_SIM: 'Emprestimo_Visualizou_tela_timeline_sim',
  EMPRESTIMO_CLICOU_CTA_PARA_WHATSAPP_SIM: 'Emprestimo_Clicou_cta_para_whatsapp_sim',
  EMPRESTIMO_CLICOU_BAIXAR_APP_SIM: 'Emprestimo_Clicou_baixar_app_sim',
  EMPRESTIMO_VISUALIZOU_TELA_AUTENTICACAO_CELULAR_SIM: 'Emprestimo_Visualizou_tela_autenticacao_celular_sim',
  EMPRESTIMO_VISUALIZOU_TELA_DE_ENVIO_DE_DOCUMENTOS_CONTRATACAO_SIM:
    'Emprestimo_Visualizou_Tela_de_envio_de_documentos_contratacao_sim',
  EMPRESTIMO_CLICOU_ENVIAR_DOCUMENTOS_SIM: 'Emprestimo_Clicou_enviar_documentos_sim',
  EMPRESTIMO_STATUS_DOCUMENTOS_ANEXADOS_SIM: 'Emprestimo_Status_documentos_anexados_sim',
};
