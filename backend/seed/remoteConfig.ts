import { randomBytes } from 'node:crypto';

import { eventsMapLocalConfig } from '../../src/analytics/eventsMap/eventsMap.ts';
import { EXPERIMENTS } from '../../src/config/experiments.ts';
import { ipvaExperienceOf } from '../../src/config/ipvaExperienceDefault.ts';
import { NOTIFICATIONS_DEFAULT } from '../../src/config/notificationsDefault.ts';
import { referralDefault, referralTitles } from '../../src/config/referral.ts';
import type { RemoteKey } from '../../src/config/remoteRecord.ts';
import { HERE } from '../here.ts';
import { ipvaYear } from './dates.ts';

/** All remote values by key, with their defaults. The app uses them until somebody sets others. */
export const seedRemoteConfig = (): Record<string, unknown> =>
  // This must be a copy: the values can be changed, and some of them are the app's own.
  structuredClone({ ...experiments(), ...SWITCHED_ON, ...values() });

const experiments = () => Object.fromEntries(Object.values(EXPERIMENTS).map(({ key, before }) => [key, before]));

const aboutFines = (screen: string) => ({
  screen,
  type: 'debitos',
  description: 'Multas sem dor de cabeça:',
  extraDescription: 'veja como em um minuto',
  urlButtonImg: 'img/stories/perfil.png',
  enableButton: true,
  buttonText: 'Ver meus débitos',
});

/**
 * Without these values, the app doesn't show this back end's communications, order news, assistance, stories and licensing
 * reminders. Android phones couldn't read a licence's QR code, either.
 */
const SWITCHED_ON = {
  feature_flag_drawer_low_code: true,
  home_licensing_debits: true,
  test_ab_comprovantes_no_app: 'test',
  assistencia_config: true,
  disable_cnh_qrcode_setup: false,
  stories_config: { statesEnabled: ['PR'], tag: '-', stories: ['HOME', 'CHECKOUT'].map(aboutFines) },
};

const values = (): Record<RemoteKey, unknown> => ({
  remote_config: {
    orderUrl: page('Conversa com o Tarvio'),
    assistUrl: page('Conversa com a assistência 24h'),
    multiInsuranceWhatsappUrl: page('Conversa sobre seguros'),
    interestRateComparisonUrl: page('Conversa sobre empréstimos'),
    storeUrl: page('Loja de aplicativos'),
    showInAppReview: false,
    review_request_interval_in_millis: 90 * 86_400_000,
    delay_to_ask_for_review_in_millis: 10_000,
    cnhHelpAvailableStates: ['SP', 'PR', 'MG', 'RJ', 'SC'],
    checkoutPublicKeys: [],
    onboardingVehicleWithRenavam: false,
    is_cnh_use_case_card_on: false,
    is_debits_async_fetch_on: true,
    async_pooling_interval_in_millis: 40_000,
    is_renavam_validation_on: false,
    error_message: { description: 'Os débitos do seu veículo aparecerão aqui.' },
    get_debits_error_message: {
      description:
        'Nossas fontes de dados estão temporariamente instáveis devido à alta demanda pelo IPVA. Por causa disso, estamos sem acesso às informações de débitos seu veículo no momento.\nPor favor, tente novamente em alguns minutos.',
    },
    number_of_users_in_million: 10,
    title_card_debits_onboarding: 'Consultar e pagar débitos',
    message_card_debits_onboarding: 'Pague seu licenciamento, multas e IPVA aqui no Tarvio',
    title_card_vehicle_onboarding: 'Situação do veículo',
    message_card_vehicle_onboarding: 'Veja as informações do seu veículo, tabela FIPE e mais',
    title_card_cnh_onboarding: 'Ver minha CNH',
    message_card_cnh_onboarding: 'Confira os principais dados da sua Carteira Nacional de Habilitação',
    title_card_crlv_onboarding: 'Documento Digital (CRLV)',
    message_card_crlv_onboarding: 'Garanta o documento de forma rápida e simples (válido para SP, PR e MG).',
  },

  remote_config_ipva_experience: { ...ipvaExperienceOf(ipvaYear()), isDefault: false },
  notification_remote_config: NOTIFICATIONS_DEFAULT,
  events_map: eventsMapLocalConfig,

  cnh_button_enabled: true,
  feature_flag_upload_documentos_bv: true,
  zodios_feature_flag_insurance: false,
  zodios_feature_flag_refi: false,
  show_chama_o_tarvio_change_model_insurance: true,
  show_chama_o_tarvio_pos_pedido_suhai: true,
  time_to_finish_timer: 25,
  time_to_open_tour_modal: 10_000,
  whatsapp_bv: { url: page('Conversa com o BV'), message: 'Olá! Tenho uma dúvida sobre meu empréstimo.' },
  whatsapp_button_refi_creditas: {},
  suhai_credit_card_config: { production: cipherKey(), staging: cipherKey() },

  home_card_invite_friends: {
    title: referralTitles.title,
    subtitle: 'Compartilhe o Vuziz Udo do Tarvio e ajude a simplificar vida de outros motoristas',
  },
  message_invite_friends: referralDefault(DOWNLOAD),
  invite_friends_fipe: referralTitles,
  invite_friends_crlv: referralTitles,
  invite_friends_order_licenciamento: referralTitles,
  invite_friends_order_crlv: referralTitles,
  invite_friends_order_debitos: referralTitles,
});

const page = (title: string) => `${HERE}/outside/${encodeURIComponent(title)}`;

const DOWNLOAD = page('Baixe o Tarvio');

/** The keys for card data. Each start makes new ones, so that no key stands in the code. */
const cipherKey = () => ({ encKey: randomBytes(32).toString('hex'), iv: randomBytes(16).toString('hex') });
