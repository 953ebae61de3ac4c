import { reportError } from '@/platform/crashReporter';
import type { PushMessage } from '@/platform/pushMessaging';
import { store } from '@/store/store';

import { appTopicHandler } from './appTopicHandler';
import { handleDebitsMessage } from './handlers/handleDebitsMessage';
import { handleDriversLicenseUserPermissionsMessage } from './handlers/handleDriversLicenseUserPermissionsMessage';
import { handleOrderStatusMessage } from './handlers/handleOrderStatusMessage';
import { handleRestrictionMessage } from './handlers/handleRestrictionMessage';
import { handleUserCommunications } from './handlers/handleUserCommunications';
import { handleUserMessages } from './handlers/handleUserMessages';
import { handleVehicleDataMessage } from './handlers/handleVehicleDataMessage';
import type { MessageHandler } from './handlers/message';
import { identifyTopicType, readVehicleId } from './topics';

/** What happens on a message, by the type and subtype of its topic. */
const handlers: Record<string, MessageHandler | undefined> = {
  'vehicle restrictions': handleRestrictionMessage,
  'vehicle debits': handleDebitsMessage,
  'vehicle data': handleVehicleDataMessage,
  'user_permissions drivers_license': handleDriversLicenseUserPermissionsMessage,
  'notification user': handleUserMessages,
  'communication user': handleUserCommunications,
  'order status': handleOrderStatusMessage,
};

/** The one place where push messages enter the app. */
export const handlePushMessage = ({ topic, data }: PushMessage) => {
  const { topicType, topicSubtype, topicIdentifier } = identifyTopicType(topic);
  const handler = handlers[`${topicType} ${topicSubtype}`];
  if (!handler || !isAwaited(topic)) return;
  try {
    store.dispatch(handler({ identifier: topicIdentifier, messageData: data ?? {} }));
  } catch (error) {
    reportError(`Erro ao tratar a mensagem ${topicType} ${topicSubtype}`, error);
  }
};

/**
 * A message can be under way while the person changes the vehicle or signs out: what is about another vehicle, plate or
 * person than the app's changes nothing.
 */
const isAwaited = (topic: string) => {
  const { lastVehicleId } = store.getState().user.user;
  const vehicleId = readVehicleId(topic);
  return appTopicHandler.isSubscribed(topic) && (!vehicleId || vehicleId === lastVehicleId);
};
