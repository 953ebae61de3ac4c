import { assistChatUrl } from '@/config/outsideLinks';
import { getConfig } from '@/config/remoteValues';

/** Where people are helped with their assistance plan. */
export const getAssistChat = () => getConfig('assistUrl') || assistChatUrl;
