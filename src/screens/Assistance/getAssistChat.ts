import { assistChatUrl } from '@/config/outsideLinks';
import { getConfig } from '@/config/remoteValues';

/** The address of the help chat for assistance plans. */
export const getAssistChat = () => getConfig('assistUrl') || assistChatUrl;
