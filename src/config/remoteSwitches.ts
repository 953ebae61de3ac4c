import { getRemoteConfigByKey } from './remoteValues';

/** Single switches and texts of the remote configuration. Each call reads the value again. */

export const getDelayToFinishTimer = () => getRemoteConfigByKey('time_to_finish_timer', 'number', 25);

export const getDelayToOpenTourModalConfig = () => getRemoteConfigByKey('time_to_open_tour_modal', 'number', 10_000);

export const getFeatureFlagUploadDocumentosBV = () =>
  getRemoteConfigByKey('feature_flag_upload_documentos_bv', 'boolean', false);

export const getShowChamaOTarvioChangeModelInsurance = () =>
  getRemoteConfigByKey('show_chama_o_tarvio_change_model_insurance', 'boolean', true);

export const getShowChamaOTarvioPosPedidoSuhai = () =>
  getRemoteConfigByKey('show_chama_o_tarvio_pos_pedido_suhai', 'boolean', true);

export const getZodiosFeatureFlagInsurance = () =>
  getRemoteConfigByKey('zodios_feature_flag_insurance', 'boolean', false);

export const getZodiosFeatureFlagRefi = () => getRemoteConfigByKey('zodios_feature_flag_refi', 'boolean', false);

export const getWhatsappRefiBVConfig = () => getRemoteConfigByKey('whatsapp_bv', 'json', { message: '', url: '' });

export const getWhatsappRefiCreditasConfig = () => getRemoteConfigByKey('whatsapp_button_refi_creditas', 'json', {});
