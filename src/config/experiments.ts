/**
 * Every experiment and switch of the remote configuration, by the field that features read. Each has its remote key and its
 * value before the first fetch. If the key can't be read, some have a different value.
 */
export const EXPERIMENTS = {
  testeUpperFunnelTarvioEmprestimosBni560: flag('teste_upper_funnel_tarvio_emprestimos_bni_560'),
  feature_flag_multi_refi: flag('feature_flag_multi_refi', true),
  tour_guide_novas_iniciativas: flag('tour_guide_novas_iniciativas'),
  credit_comparison_screen: variant('credit_comparison_screen'),
  // The built-in record is large, so it stands in vehicleAssist.ts. This id stands for it here.
  vehicleAssistRemoteConfig: record('vehicle_assist_remote_config', { id: 'vehicle-assist-remote-config-default' }),
  segurosServicesScreen: toggle('test_ab_seguros_services_screen'),
  assistenciaEnabled: toggle('assistencia_config'),
  onboardingProgressBar: toggle('test_ab_onboarding_progress_bar'),
  tourGuideIPVA: toggle('test_ab_tour_guide_ipva'),
  checkoutFooterBadgeIcons: toggle('test_ab_checkout_footer_badge_icons'),
  homeScreenErrorDataLoadHandler: toggle('test_ab_home_screen_error_data_handler'),
  homeScreenAdjustDeepLink: toggle('test_ab_home_screen_adjust_deep_link'),
  debitsBlocksLicensing: record<Test>('test_ab_debits_blocks_licensing', { test: false }, {}),
  carenciaAssistencia: toggle('test_ab_carencia_assistencia'),
  vehicleAssistCheckout: toggle('test_ab_vehicle_assist_new_checkout'),
  vehicleRenavamLimitation: toggle('test_ab_vehicle_renavam_limitation'),
  asyncDebits: toggle('async_debits'),
  onboardingLite: toggle('test_ab_onboarding_lite'),
  newCheckout: toggle('test_ab_new_checkout_v2'),
  checkoutConfirmationPrimarySla: toggle('test_ab_primary_sla'),
  asyncVehicleBasicData: toggle('test_ab_async_vehicle_data'),
  asyncVehicleBasicDataOnboarding: toggle('test_ab_async_vehicle_data_onboarding'),
  knowledgePillConfig: record<KnowledgePillConfig | null>('knowledge_pill_config', { tag: '-', pills: [] }, null),
  testABTextsJustos: toggle('test_ab_texts_justos'),
  tourDrawerDebits: variant('test_ab_tour_drawer_debits'),
  newLicensingBlockingRule: toggle('test_ab_nova_regra_de_bloqueio_do_licenciamento'),
  cardDebitsOnboarding: toggle('test_ab_card_debits_onboarding'),
  boletoFlex: toggle('test_ab_boleto_flex'),
  testABFipeTipCreditas: toggle('test_ab_fipe_tip_creditas'),
  testABTooltipNewNotification: toggle('test_ab_tooltip_novo_aviso'),
  testABHomeIpva: flag('feature_flag_home_ipva'),
  offerNewServicesToBuyers: flag('feature_flag_offer_new_services_to_buyers'),
  testABOnboardingIpvaExperience: flag('test_ab_onboarding_ipva_experience'),
  testABInsurancePriceTip: record<InsurancePriceTips>(
    'test_ab_insurance_price_tip',
    { multiInsuranceTip: '', suhaiMotoTip: '', suhaiCarTip: '' },
    {},
  ),
  testABNewCheckoutPayload: flag('test_ab_new_checkout_payload_v2'),
  testABTariffRemovalLayout: flag('test_ab_tariff_removal_layout'),
  testABCompartilhamentoDasCondicoesComerciaisAprovacao: flag('compartilhamento_das_condicoes_comerciais_aprovacao'),
  testABCSuhaiCheckout: record<Test>('test_abc_checkout_suhai', { test: false }, {}),
  testABMultiInsuranceWhatsAppButton: record<Test & { minPhoneNumber?: number; maxPhoneNumber?: number }>(
    'test_ab_multi_insurance_whatsapp_button',
    { test: false },
    {},
  ),
  testABWhatsappButtonHome: toggle('test_ab_whatsapp_button_home'),
  testABWhatsappButtonHomeForNewUsersBuyer: group('test_ab_whats_new_users_buyers'),
  testABWhatsappButtonHomeForNewUsersNonBuyer: group('test_ab_whats_new_users_non_buyers'),
  testABRefactoredOnboarding: group('test_ab_refactored_onboarding_v3'),
  testABNavigateToCrlv: group('test_ab_navigar_crlv'),
  testABRequestVehicleUfOnboarding: group('test_ab_request_vehicle_uf_onboarding_v2'),
  testABRequestVehicleUfChangePlate: group('test_ab_request_vehicle_uf_change_plate'),
  testABTwoCreditCards: group('test_ab_two_credit_cards'),
  testABPreAuthCheckout: flag('test_ab_pre_auth_checkout'),
  testeABSlaDayConfirmationOrder: flag('sla_day_confirmation_order'),
  testABNewCrlvCard: group('test_ab_new_crlv_card'),
  testeABHomeLicensingDebits: flag('home_licensing_debits'),
  testABSaveCreditCard: flag('test_ab_save_creditcard'),
  testABComprovantesNoApp: group('test_ab_comprovantes_no_app'),
  featureFlagDrawerLowCode: flag('feature_flag_drawer_low_code'),
  testABCollectInformationPlate: flag('test_ab_collect_information_plate'),
  testABLicensingDrawer: variant('test_ab_drawer_licenciamento'),
  testABCTAToCheckoutInHome: group('test_ab_CTA_to_checkout_in_home'),
  storiesConfig: record<StoriesConfig | null>('stories_config', { statesEnabled: [], tag: '-', stories: [] }, null),
  testABOnboardingCRLV: flag('test_ab_onboarding_crlv', false, false),
  featureFlagDrawersReferral: record('feature_flag_drawers_referral', {
    drawerCrlv: false,
    drawerFipe: false,
    drawerOrders: false,
  }),
  disableCnhQrcodeSetup: flag('disable_cnh_qrcode_setup', true, true),

  // The app does the same whatever these say. Some are reported to the analytics.
  credit_comparison_is_enable: toggle('credit_comparison_is_enable'),
  refiCreditas: toggle('exposicao_creditas'),
  seguroJustosEnabled: toggle('exposicao_justos'),
  suhaiEnabled: toggle('exposicao_suhai'),
  suhaiCarEnabled: toggle('exposicao_suhai_carro'),
  enableMolicarCreditasFlow: toggle('enable_molicar_creditas_flow'),
  visibilidade_creditas_inelegiveis: toggle('visibilidade_creditas_inelegiveis'),
  tourGuide: toggle('test_ab_tour_guide'),
  creditCardCodeHintDialog: toggle('test_ab_credit_card_code_hint_dialog'),
  inviteFriendsLink1: toggle('test_ab_invite_friends_link_1'),
  inviteFriendsLink2: toggle('test_ab_invite_friends_link_2'),
  paymentReceivedScreenText: toggle('test_ab_payment_received_screen_text'),
  paymentScreenLicensingTarvioTariffHintDialog: toggle('test_ab_payment_screen_licensing_tarvio_tariff_hint_dialog'),
  homeScreenLoadDataOnlyAppActiveState: toggle('test_ab_home_screen_load_data_only_app_active_state'),
  homeDebitsPaymentButtonText: record<Test>(
    'test_ab_home_debits_payment_button_text',
    { test: false, value: 'Ir para pagamento' },
    {},
  ),
  ipvaValueProposition: toggle('test_ab_ipva_value_proposition'),
  fipeButton: record<Test>('test_ab_fipe_button', { test: false }, {}),
  quotation123Webview: toggle('test_ab_123_quotation_webview'),
  testABVistoriaCreditas: toggle('test_ab_vistoria_creditas'),
  testABIpvaTourGuideDrawer: record<{ enabled?: boolean; event?: string }>(
    'test_ab_tour_guide_drawer_ipva',
    { enabled: false },
    {},
  ),
  testABCIncreaseLeadToCreditas: record<Test>('test_abc_increase_lead_to_creditas', { test: false }, {}),
  testABCompartilhamentoDasCondicoesComerciaisSimulacao: flag('compartilhamento_das_condicoes_comerciais_simulacao'),
  testABIpvaOverdueUniqueQuota: variant('test_ab_ipva_overdue_without_credit'),
  testABIpvaOverdueUniqueQuotaCredit: variant('test_ab_ipva_overdue_with_credit'),
  testABWhatsappButtonHomeForRemainingUsersBuyer: group('test_ab_whats_remaining_users_buyers'),
  testABWhatsappButtonHomeForRemainingUsersNonBuyer: group('test_ab_whats_remaining_users_non_buyers'),
  testAuthBioCrlv: record('auth_bio_crlv_test_v2', { controle: true, withAuth: false }),
};

/** The groups of an experiment. Code compares with "test". People in "default" take no part in it. */
export type TestABDefaultType = 'control' | 'test' | 'default';

type Test = { test?: boolean; value?: string };

type InsurancePriceTips = { multiInsuranceTip?: string; suhaiMotoTip?: string; suhaiCarTip?: string };

export type KnowledgePillEntry = { screen: string; component: string; message: string };
export type KnowledgePillConfig = { tag?: string; pills?: KnowledgePillEntry[] };

export type StoryEntry = {
  screen: string;
  type: string;
  description: string;
  extraDescription?: string;
  urlButtonImg: string;
  enableButton: boolean;
  buttonText: string;
};
export type StoriesConfig = { statesEnabled?: string[]; tag?: string; stories?: StoryEntry[] };

type Experiment<Value> = { key: string; type: 'boolean' | 'string' | 'json'; before: Value; failed: Value };

/** On or off. It is off if it can't be read. */
function toggle(key: string): Experiment<boolean> {
  return { key, type: 'boolean', before: false, failed: false };
}

/** On or off, or null if it can't be read. */
function flag(key: string, before = false, failed: boolean | null = null): Experiment<boolean | null> {
  return { key, type: 'boolean', before, failed };
}

function group(key: string): Experiment<TestABDefaultType | null> {
  return { key, type: 'string', before: 'default', failed: null };
}

/** The name of a variant. People with "NONE" take no part in the experiment. */
function variant(key: string): Experiment<string> {
  return { key, type: 'string', before: 'NONE', failed: 'NONE' };
}

function record<Value>(key: string, before: Value, failed = before): Experiment<Value> {
  return { key, type: 'json', before, failed };
}
