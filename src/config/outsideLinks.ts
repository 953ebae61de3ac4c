import { LOCAL_BACKEND } from '@/platform/localBackend';

/** Chats that the app can open before the remote configuration names others. */
export const urlWhatsApp =
  process.env.EXPO_PUBLIC_SUPPORT_CHAT_URL ?? `${LOCAL_BACKEND}/outside/Conversa%20com%20o%20Tarvio`;

export const assistChatUrl =
  process.env.EXPO_PUBLIC_ASSIST_CHAT_URL ?? `${LOCAL_BACKEND}/outside/Conversa%20com%20a%20assist%C3%AAncia%2024h`;
