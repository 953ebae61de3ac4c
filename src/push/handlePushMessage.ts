import { sendEvent } from '@/analytics/analytics';
import type { ServiceError } from '@/api/debits/debits';
import { VehicleRequestDataStatus } from '@/api/serviceEnums';
import type { VehicleAnswer, VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { reportError } from '@/platform/crashReporter';
import type { PushMessage } from '@/platform/pushMessaging';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';
import { store, type Thunk } from '@/store/store';
import { maybeJSONParse, parseAnswer } from '@/utils/json';

import { appTopicHandler } from './appTopicHandler';
import { askAgainForDebits } from './askAgainForDebits';
import { fetchAnnounced, fetchAnnouncedCrlvs } from './fetchAnnounced';
import { identifyTopicType, readVehicleId } from './topics';

type MessageHandler = (message: {
  /** Whom or what the message is about, as its topic names it. */
  identifier: string;
  messageData: Record<string, string | undefined>;
}) => Thunk<void>;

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

/** Says whether the vehicle's debits are ready, or still being computed. */
const handleDebitsMessage: MessageHandler =
  ({ messageData }) =>
  (dispatch) => {
    if (messageData.ready !== 'true') {
      dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: true }));
      askAgainForDebits();
      return;
    }
    // They are late until they have been fetched, which says so itself.
    appTopicHandler.unsubscribeByTypeAndSubtype('vehicle', 'debits');
    void fetchAnnounced('vehicleDebits');
    void fetchAnnounced('vehicleLicensingInfos');
  };

/** The check of the person's face has ended, whatever its result: the licence and the permissions tell. */
const handleDriversLicenseUserPermissionsMessage: MessageHandler = () => () => {
  appTopicHandler.unsubscribeByTypeAndSubtype('user_permissions', 'drivers_license');
  void fetchAnnounced('driversLicense');
  void fetchAnnounced('userPermissions');
};

/** What has become of an order. With it changes what the vehicle owes, and it may have brought the document. */
const handleOrderStatusMessage: MessageHandler = () => () => {
  for (const key of ['orders', 'vehicleDebits', 'vehicleLicensingInfos', 'vehicleAssist'] as const)
    void fetchAnnounced(key);
  void fetchAnnouncedCrlvs();
};

/** The vehicle's restrictions, when their request ended without them. None is an answer too. */
const handleRestrictionMessage: MessageHandler =
  ({ messageData }) =>
  (dispatch) => {
    const text = messageData.blocks || 'null';
    const blocks = text === 'null' ? [] : maybeJSONParse(text, parseAnswer);
    if (!Array.isArray(blocks)) return;
    dispatch(setDelayedMessageResponse({ restrictionsHasDelayedResponse: false }));
    dispatch(requestRestrictionsSuccess(blocks.filter(isBlock)));
    // What is sold for the vehicle depends on them.
    void fetchAnnounced('use-tarvio-services');
  };

const isBlock = (block: unknown): block is VehicleBlock =>
  isRecord(block) && [block.type, block.title, block.description].every((text) => typeof text === 'string');

/** There is a new communication for the person. Asking for it subscribes the topic again. */
const handleUserCommunications: MessageHandler = () => () => {
  appTopicHandler.unsubscribeByTypeAndSubtype('communication', 'user');
  void fetchAnnounced('useCommunications');
};

/** There is news among the person's notices. */
const handleUserMessages: MessageHandler = () => () => {
  void fetchAnnounced('userNotifications');
  void fetchAnnounced('userNotificationsCount');
};

/** The late answer to a look-up of a vehicle. The screens that wait for it take it from the store. */
const handleVehicleDataMessage: MessageHandler =
  ({ identifier, messageData }) =>
  (dispatch) => {
    const status = messageData.status as keyof typeof VehicleRequestDataStatus;
    const vehicle = readVehicle(messageData.data);
    const error = readError(messageData.error);
    if (!Object.hasOwn(VehicleRequestDataStatus, status) || !(vehicle || error)) return;

    sendEvent('DADOS_BASICOS_RECEBIDOS', { PLACA: vehicle?.licensePlate, ERRO: error?.code });
    dispatch(setDelayedMessageResponse({ vehicleHasDelayedResponse: false }));
    dispatch({ type: 'SET_VEHICLE_ASYNC_MESSAGE', message: { identifier, status, data: { vehicle }, error } });
    if (status === 'ERROR' && error?.code === 'DOCUMENT_INCONSISTENCY') {
      void fetchAnnounced('vehicle');
    }
  };

const readVehicle = (text: string | undefined) => {
  const data = maybeJSONParse(text, parseAnswer);
  const vehicle = isRecord(data) ? data.vehicle : undefined;
  return isRecord(vehicle) && typeof vehicle.licensePlate === 'string' ? (vehicle as VehicleAnswer) : undefined;
};

const readError = (text: string | undefined) => {
  const error = maybeJSONParse(text, parseAnswer);
  return isRecord(error) ? (error as ServiceError) : null;
};

/** Messages come from outside: what they hold is looked at before it is believed. */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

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
