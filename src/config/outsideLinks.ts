import { CDN_URL } from '@/platform/cdnUrl';
import { outsidePage } from '@/platform/outsidePage';

/** Chats that the app can open before the remote configuration names others. */
export const urlWhatsApp = process.env.EXPO_PUBLIC_SUPPORT_CHAT_URL ?? outsidePage('Conversa com o Tarvio');

export const assistChatUrl = process.env.EXPO_PUBLIC_ASSIST_CHAT_URL ?? outsidePage('Conversa com a assistência 24h');

/** A chat with whoever has that number. */
export const chatWithNumber = (digits: string) =>
  (process.env.EXPO_PUBLIC_NUMBER_CHAT_URL ?? outsidePage('Conversa com ')) + digits;

/** The chat of Justos, which insures by subscription, and what it covers under which conditions: a PDF. */
export const justosChatUrl = process.env.EXPO_PUBLIC_JUSTOS_CHAT_URL ?? outsidePage('Conversa com a Justos');
export const justosConditionsUrl =
  process.env.EXPO_PUBLIC_JUSTOS_CONDITIONS_URL ?? `${CDN_URL}docs/condicoes-gerais-justos.pdf`;

/** Where people look up their postal code. */
export const postalCodeSearchUrl = process.env.EXPO_PUBLIC_POSTAL_CODE_SEARCH_URL ?? outsidePage('Busca de CEP');

/** What becomes of people's data, as the maker tells it on the web. */
export const privacyPolicyUrl = process.env.EXPO_PUBLIC_PRIVACY_POLICY_URL ?? outsidePage('Política de Privacidade');
