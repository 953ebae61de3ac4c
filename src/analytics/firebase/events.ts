/**
 * The events of the push platform's analytics, by area of the app. An event stands together with the targets and
 * identifiers that are sent with it.
 */

export const firebaseAppEvents = {
  APP_OPENED: 'app_event_open',
  CRLV_DOWNLOAD: 'app_event_crlvDownload',
  CHAMA_O_TARVIO: 'app_event_chamaOTarvio',
  ORDER_GENERATED: 'app_event_orderGenerated',
  COMPLETED_SIGNUP: 'app_event_completedSignup',
  PUSH_NOTIFICATION: {
    EVENT: 'app_event_pushNotification',
    OPENED: { action: 'open' },
    RECEIVED: { action: 'received' },
  },
} as const;

export const firebaseOnboardingEvents = {
  SIGNUP: 'app_onboarding_signup',
  SIGNUP_TEST: 'app_event_signup',
  SCREENVIEW: {
    EVENT: 'app_onboarding_screenView',
    IDENTIFIERS: {
      HOME: 'home',
      CODE_VALIDATION: 'codeValidation',
      NAME: 'name',
      EMAIL: 'email',
      PLATE: 'plate',
      CHECKOUT: 'checkout',
      PLATE_ERROR: 'plateError',
      STATE_CNH: 'stateCnh',
      CPF: 'cpf',
      RESUME: 'resume',
      PLATE_CONFIRMATION: 'plateConfirmation',
      PHONE: 'phone',
      PHONE_AND_PLATE: 'phone_and_plate',
    },
  },
  CODERESENT: { EVENT: 'app_onboarding_codeResent' },
  INPUT: { EVENT: 'app_onboarding_input', FIELD: { RENAVAM: 'renavam', PLACA: 'placa' } },
  CLICK: {
    EVENT: 'app_onboarding_click',
    TARGET: { BUTTON: 'button' },
    IDENTIFIERS: {
      MONITORAR_CNH: 'monitorarCnh',
      MONITORAR_VEICULO: 'monitorarVeiculo',
      PULOU_ESTADO_DA_CNH: 'pulouEstadoDaCnh',
      PULOU_A_PLACA: 'pulouAPlaca',
      PULOU_PROPOSTA_DE_VALOR: 'pulouPropostaDeValor',
      IPVA: 'ipva',
      VEICULO: 'veiculo',
      CNH: 'cnh',
      DEBITOS: 'debitos',
      CRLV: 'crlv',
    },
  },
} as const;

export const firebaseHomeEvents = {
  SCREENVIEW: { EVENT: 'app_home_screenView', IDENTIFIERS: { HOME: 'home', REGISTERED_CNH: 'registeredCnh' } },
  CLICK: {
    EVENT: 'app_home_click',
    TARGET: { BUTTON: 'button', TAB: 'tab' },
    IDENTIFIERS: { PEDIDOS: 'pedidos', VEICULOS: 'veiculos', PAGAMENTO_DE_DEBITOS: 'pagamentoDeDebitos' },
  },
} as const;

export const firebasePaymentEvents = {
  GENERATED: 'app_payment_generated',
  MAX_INSTALLMENTS: 'app_event_maxInstallmentsPayment',
  APPROVED: 'app_payment_approved',
  PAYMENT_METHOD: 'paymentMethod',
  SCREENVIEW: {
    EVENT: 'app_payment_screenView',
    IDENTIFIERS: { PAYMENT: 'payment', ORDER_GENERATED: 'orderGenerated', CHECKOUT: 'checkout' },
  },
} as const;

export const firebaseCheckoutEvents = {
  ORDER_GENERATED: 'app_checkout_orderGenerated',
  SCREENVIEW: { EVENT: 'app_checkout_screenView', IDENTIFIERS: { TIMELINE: 'timeline' } },
  CLICK: {
    EVENT: 'app_checkout_click',
    TARGET: { BUTTON: 'button' },
    IDENTIFIERS: {
      COMO_FUNCIONA_PRAZO: 'comoFuncionamEssesPrazos',
      CHAMA_O_TARVIO: 'chamaOTarvio',
      ITENS_DO_PEDIDO: 'itensDoPedido',
    },
  },
} as const;

export const firebaseConfigEvents = {
  EVENT: 'app_config_change',
  TARGET: { NOTIFICATION: 'notification' },
  ACTION: { SUBSCRIBED: 'subscribed', UNSIBSCRIBED: 'unsubscribed' },
} as const;

export const firebaseCnhEvents = {
  SCREENVIEW: { EVENT: 'app_cnh_screenView', IDENTIFIERS: { CNH: 'cnh' } },
  CLICK: {
    EVENT: 'app_cnh_click',
    TARGET: { BUTTON: 'button' },
    IDENTIFIERS: {
      VER_MAIS_MULTAS: 'verMaisMultas',
      DETALHES_DA_MULTA: 'detalhesDaMulta',
      MANTER_INFORMADO: 'manterInformado',
    },
  },
} as const;

export const firebaseOrderEvents = {
  SCREENVIEW: { EVENT: 'app_order_screenView', IDENTIFIERS: { RESUME: 'resume' } },
  CLICK: { EVENT: 'app_orders_click', TARGET: { BUTTON: 'button' }, IDENTIFIERS: { VER_DETALHES: 'verDetalhes' } },
} as const;

export const firebaseProfileEvents = { CHANGE: 'app_profile_change', DELETE: 'app_profile_delete' } as const;

export const firebaseSetupEvents = {
  FINISHED_SETUP: {
    MAIN_EVENT: 'app_setup_completedSetup',
    EVENT_CNH: 'app_setup_completedSetup_cnh',
    EVENT_VEHICLE: 'app_setup_completedSetup_vehicle',
    EVENT_SKIPPED: 'app_setup_completedSetup_skip',
  },
} as const;

export const firebaseVehicleEvents = { ADDED_NEW_VEHICLE: 'app_vehicle_addedNewVehicle', PLATE: 'plate' } as const;

export const firebaseAssistanceEvents = {
  SCREENVIEW: {
    EVENT: 'app_assistance_screenView',
    IDENTIFIERS: {
      PLAN_DETAILS: 'planDetails',
      FAQ: 'faq',
      VALUE_OFFER: 'valueOffer',
      VEHICLE_HISTORY: 'vehicleHistory',
      PIER: 'pier',
      SERVICES: 'services',
    },
  },
  CLICK: {
    EVENT: 'app_assistance_click',
    TARGET: { BUTTON: 'button', TAB: 'tab' },
    IDENTIFIERS: {
      IR_PARA_PAGAMENTO: 'irParaPagamento',
      SERVICOS: 'serviços',
      CHAMA_O_TARVIO: 'chamaOTarvio',
      COTAR_SEGURO: 'cotarSeguro',
      CONTRATAR: 'contratar',
    },
  },
} as const;

export const firebasePierEvents = {
  SCREENVIEW: {
    EVENT: 'app_pier_screenView',
    IDENTIFIERS: { CHECKOUT: 'pierCheckout', REDIRECT: 'pierRedirect', SPLASH: 'pierSplash' },
  },
  CLICK: { EVENT: 'app_pier_click', TARGET: { BUTTON: 'button' }, IDENTIFIERS: { COTAR_SEGURO: 'cotarSeguro' } },
  SCREENLEAVE: { EVENT: 'app_pier_screenLeave', IDENTIFIERS: { REDIRECT: 'pierRedirect' } },
  SELECTION_SCREEN: {
    COTACAO: 'Tela Cotacao',
    CEP: 'Tela Cep',
    CPF: 'Tela CPF',
    MODELO_FACIL: 'Modelo Facil',
    MODELO_DIFICIL: 'Modelo Dificil',
    USO_DO_VEICULO: 'Uso do Veiculo',
  },
} as const;

export const firebaseCreditasEvents = {
  SCREENVIEW: {
    EVENT: 'app_creditas_screenView',
    IDENTIFIERS: {
      LOAN_PROPOSAL: 'loanProposal',
      PERSONAL_DATA: 'personalData',
      VEHICLE_CONFIRMATION: 'vehicleConfirmation',
      VEHICLE_OWNER: 'vehicleOwner',
      INFO_CONFIRMATION: 'infoConfirmation',
      SIMULATION_RESULT: 'simulationResult',
    },
  },
  CLICK: {
    EVENT: 'app_creditas_click',
    TARGET: { BUTTON: 'button', DROP_DOWN: 'dropDown' },
    IDENTIFIERS: {
      SAIBA_MAIS: 'saibaMaisCreditas',
      SIMULAR_CREDITO: 'simularCredito',
      MOTIVO_EMPRESTIMO: 'motivoEmprestimo',
      SITUACAO_PROFISSIONAL: 'situacaoProfissional',
      RESULTADO_SIMULACAO: 'resultadoSimulacao',
      POS_CONCLUSAO: 'posConclusao',
      CHAMA_O_TARVIO: 'chamaOTarvio',
    },
  },
  INPUT: {
    EVENT: 'app_creditas_input',
    IDENTIFIERS: {
      HOW_MUCH_NEED: 'howMuchNeed',
      HOW_MANY_INSTALLMENTS: 'howManyInstallments',
      FULL_NAME: 'fullName',
      CPF: 'cpf',
      EMAIL: 'email',
      MONTHLY_INCOME: 'monthlyIncome',
      CEP: 'cep',
    },
  },
} as const;

export const firebaseAdoptionEvents = {
  CLICK: {
    EVENT: 'app_adoption_click',
    TARGET: { BUTTON: 'button' },
    IDENTIFIERS: { SEGURO: 'seguro', ASSISTENCIA: 'assistencia', REFINANCIAMENTO: 'refinanciamento' },
  },
} as const;

export const firebaseUserProperties = {
  SIGNUP_DATE: 'sign_up_date',
  FIRST_LOGIN_DATE: 'first_login_date',
  CNH_SCORE: 'cnh_score',
  STATE: 'state',
} as const;

export const firebaseEventsProperties = {
  MEIO_DE_PAGAMENTO: 'meio_de_pagamento',
  NUMERO_DE_PARCELAS: 'numero_de_parcelas',
} as const;
