/** The fields of the remote record. Any field may be missing, so each reader has its own fallback. */
export type RemoteRecord = {
  multiInsuranceWhatsappUrl?: string;
  storeUrl?: string;
  /** The support chat. Without it, no help-chat button shows. */
  orderUrl?: string;
  interestRateComparisonUrl?: string;
  assistUrl?: string;
  showInAppReview?: boolean;
  get_debits_error_message?: { description?: string };
  cnhHelpAvailableStates?: string[];
  onboardingVehicleWithRenavam?: boolean;
  error_message?: { description?: string } | string;
  is_cnh_use_case_card_on?: boolean;
  review_request_interval_in_millis?: number | string;
  delay_to_ask_for_review_in_millis?: number | string;
  checkoutPublicKeys?: { states: string[]; value: string; test: string }[];
  is_debits_async_fetch_on?: boolean;
  async_pooling_interval_in_millis?: number | string;
  is_renavam_validation_on?: boolean;
  number_of_users_in_million?: number;
  title_card_debits_onboarding?: string;
  message_card_debits_onboarding?: string;
  title_card_vehicle_onboarding?: string;
  message_card_vehicle_onboarding?: string;
  title_card_cnh_onboarding?: string;
  message_card_cnh_onboarding?: string;
  title_card_crlv_onboarding?: string;
  message_card_crlv_onboarding?: string;
};

/** The remote values with a key of their own, besides the experiments. */
export type RemoteKey =
  | 'remote_config'
  | 'remote_config_ipva_experience'
  | 'notification_remote_config'
  | 'events_map'
  | 'cnh_button_enabled'
  | 'feature_flag_upload_documentos_bv'
  | 'show_chama_o_tarvio_change_model_insurance'
  | 'show_chama_o_tarvio_pos_pedido_suhai'
  | 'suhai_credit_card_config'
  | 'time_to_finish_timer'
  | 'time_to_open_tour_modal'
  | 'whatsapp_bv'
  | 'whatsapp_button_refi_creditas'
  | 'zodios_feature_flag_insurance'
  | 'zodios_feature_flag_refi'
  | 'home_card_invite_friends'
  | 'message_invite_friends'
  | 'invite_friends_fipe'
  | 'invite_friends_crlv'
  | 'invite_friends_order_licenciamento'
  | 'invite_friends_order_crlv'
  | 'invite_friends_order_debitos';
