import type { TestABConfig } from '@/config/testAB';

import { eventValues } from './values';

/** The properties of the first-open event. They say in which group of each experiment the person is. */
export const getAmplitudeInitialEvents = (testAB: TestABConfig) => ({
  ...mapValues(GROUPS, (field) => groupName(testAB[field])),
  ...mapValues(SWITCHES, (field) => testOrControl(testAB[field])),
  ...mapValues(VARIANTS, (field) => testOrControl(testAB[field] !== 'NONE')),
  ...mapValues(RECORDS, (field) => testOrControl(testAB[field].test, testAB[field].value)),
  TECH_REMOTE_CONFIG_CARREGADO_COM_SUCESSO: !testAB.isFromDefault,
  VISIBILIDADE_TOUR_GUIDE_NOVAS_INICIATIVAS: testOrControl(false),
  CHECKOUT_REFATORADO: testOrControl(false),
  TESTE_COMPARACAO_TAXA_DE_JUROS_CREDITO: COMPARISONS[testAB.credit_comparison_screen] ?? 'Não vê',
  TEST_AB_LICENSING_DRAWER_CREDIT: LICENSING_DRAWERS[testAB.testABLicensingDrawer] ?? 'NONE',
  VEHICLE_ASSIST_REMOTE_CONFIG: testOrControl(
    testAB.vehicleAssistRemoteConfig.id !== 'vehicle-assist-remote-config-default',
    testAB.vehicleAssistRemoteConfig.id,
  ),
  TOUR_GUIADO_IPVA_2023: testOrControl(
    testAB.testABIpvaTourGuideDrawer.enabled,
    testAB.testABIpvaTourGuideDrawer.event,
  ),
  INSURANCE_PRICE_TIP: testOrControl(testAB.testABInsurancePriceTip.multiInsuranceTip),
});

const COMPARISONS: Record<string, string | undefined> = {
  PV: 'Proposta de valor',
  CALCULADORA: 'Calculadora',
  BOTH: 'Ambos',
};

const LICENSING_DRAWERS: Record<string, string | undefined> = {
  A: 'Licenciamento_Crédito_Versão_Valor',
  B: 'Licenciamento_Crédito_Versão_Banner',
};

const GROUPS = {
  ONBOARDING_REFACTOR: 'testABRefactoredOnboarding',
  TESTE_AB_NEW_CRLV_CARD: 'testABNewCrlvCard',
  TESTE_AB_COMPROVANTES_NO_APP: 'testABComprovantesNoApp',
} as const;

const SWITCHES = {
  ONBOARDING_LITE: 'onboardingLite',
  TOUR_GUIADO: 'tourGuide',
  DIALOG_CODIGO_CARTAO_DE_CREDITO: 'creditCardCodeHintDialog',
  ICONES_FOOTER_CHECKOUT: 'checkoutFooterBadgeIcons',
  TELA_DE_PAGAMENTO_RECEBIDO: 'paymentReceivedScreenText',
  DIALOG_TARIFA_TARVIO_LICENCIAMENTO: 'paymentScreenLicensingTarvioTariffHintDialog',
  TELA_HOME_CARREGAR_DADOS_APENAS_APP_ATIVO: 'homeScreenLoadDataOnlyAppActiveState',
  TELA_HOME_VALIDACAO_ERROS_CARREGAMENTO_DADOS: 'homeScreenErrorDataLoadHandler',
  TELA_HOME_ADJUST_DEEP_LINK: 'homeScreenAdjustDeepLink',
  PROPOSTA_DE_VALOR_IPVA: 'ipvaValueProposition',
  TOUR_GUIADO_IPVA: 'tourGuideIPVA',
  REFIN_CREDITAS: 'refiCreditas',
  VEHICLE_ASSIST_NEW_CHECKOUT: 'vehicleAssistCheckout',
  VEHICLE_ASSIST_VISIBLE: 'assistenciaEnabled',
  NEW_LICENSING_BLOCKING_RULE: 'newLicensingBlockingRule',
  CARD_DEBITS_ONBOARDING: 'cardDebitsOnboarding',
  BOLETO_FLEX: 'boletoFlex',
  TESTE_AB_VALOR_FIPE_CARD: 'testABFipeTipCreditas',
  TESTE_AB_BOTAO_LINK_VISTORIA: 'testABVistoriaCreditas',
  TOOLTIP_NOVO_AVISO: 'testABTooltipNewNotification',
  ONBOARDING_IPVA_EXPERIENCE: 'testABOnboardingIpvaExperience',
  TESTE_AB_TARIFF_REMOVAL_LAYOUT: 'testABTariffRemovalLayout',
  TESTE_AB_WHATSAPP_BUTTON_HOME: 'testABWhatsappButtonHome',
  TESTE_AB_PRE_AUTH_CHECKOUT: 'testABPreAuthCheckout',
  TESTE_AB_EXIBICAO_EXPERIENCIA_LICENCIAMENTO: 'testeABHomeLicensingDebits',
  TESTE_AB_SLA_DAY_CONFIRMATION_ORDER: 'testeABSlaDayConfirmationOrder',
  COMMUNICATION_DRAWER_LOW_CODE: 'featureFlagDrawerLowCode',
  TEST_AB_COLLECT_INFORMATION_PLATE: 'testABCollectInformationPlate',
  TEST_AB_ONBOARDING_CRLV: 'testABOnboardingCRLV',
  TESTE_UPPER_FUNNEL_TARVIO_EMPRESTIMOS: 'testeUpperFunnelTarvioEmprestimosBni560',
} as const;

const VARIANTS = {
  TOUR_PAGAMENTOS: 'tourDrawerDebits',
  TESTE_AB_IPVA_VENCIDO: 'testABIpvaOverdueUniqueQuota',
  TESTE_AB_IPVA_VENCIDO_COM_CRÉDITO: 'testABIpvaOverdueUniqueQuotaCredit',
} as const;

const RECORDS = {
  TELA_HOME_DEBITS_PAYMENT_TEXT: 'homeDebitsPaymentButtonText',
  DEBITS_BLOCK_LICENSING: 'debitsBlocksLicensing',
  BOTAO_FIPE: 'fipeButton',
  TEST_ABC_INCREASE_LEAD_TO_CREDITAS: 'testABCIncreaseLeadToCreditas',
  TEST_ABC_SUHAI_CHECKOUT: 'testABCSuhaiCheckout',
} as const;

const mapValues = <Key extends string, Value>(table: Record<Key, Value>, change: (value: Value) => string) =>
  Object.fromEntries(Object.entries<Value>(table).map(([key, value]) => [key, change(value)])) as Record<Key, string>;

const testOrControl = (isInTest: unknown, variant?: string) => {
  if (!isInTest) return eventValues.GRUPO_CONTROLE;
  return variant ? `${eventValues.GRUPO_TEST} "${variant}"` : eventValues.GRUPO_TEST;
};

/** These experiments have always been reported with a different spelling. */
const groupName = (group: string | null) =>
  group === 'test' ? 'Grupo Teste' : group === 'control' ? 'Grupo Controle' : '-';
