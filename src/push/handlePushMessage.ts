import { sendEvent } from '@/analytics/analytics';
import type { ServiceError } from '@/api/debits/debits';
import { expectNewNotice } from '@/api/notification/notificationsApi';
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
import { identifyTopicType, readVehicleId, type TopicKind } from './topics';

type MessageHandler = (message: {
  /** The person or thing that the message is about, as named in its topic. */
  identifier: string;
  messageData: Record<string, string | undefined>;
}) => Thunk<void>;

/** The only place where push messages enter the app. */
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
 * The person may change the vehicle or sign out while a message is on its way. A message about another vehicle, plate or
 * person changes nothing.
 */
const isAwaited = (topic: string) => {
  const { lastVehicleId } = store.getState().user.user;
  const vehicleId = readVehicleId(topic);
  return appTopicHandler.isSubscribed(topic) && (!vehicleId || vehicleId === lastVehicleId);
};

/** The vehicle's debits are ready, or still being computed. */
const handleDebitsMessage: MessageHandler =
  ({ messageData }) =>
  (dispatch) => {
    if (messageData.ready !== 'true') {
      dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: true }));
      askAgainForDebits();
      return;
    }
    // The debits stay marked as late until they have been fetched. The fetch itself clears the mark.
    appTopicHandler.unsubscribeByTypeAndSubtype('vehicle', 'debits');
    void fetchAnnounced('vehicleDebits');
    void fetchAnnounced('vehicleLicensingInfos');
  };

/** The check of the person's face has ended. The licence and the permissions tell the result. */
const handleDriversLicenseUserPermissionsMessage: MessageHandler = () => () => {
  appTopicHandler.unsubscribeByTypeAndSubtype('user_permissions', 'drivers_license');
  void fetchAnnounced('driversLicense');
  void fetchAnnounced('userPermissions');
};

/** An order has a new status. That also changes what the vehicle owes, and may have brought its document. */
const handleOrderStatusMessage: MessageHandler = () => () => {
  for (const key of ['orders', 'vehicleDebits', 'vehicleLicensingInfos', 'vehicleAssist'] as const) {
    void fetchAnnounced(key);
  }
  void fetchAnnouncedCrlvs();
};

/** The vehicle's restrictions, if the answer to their request came without them. No restrictions is an answer too. */
const handleRestrictionMessage: MessageHandler =
  ({ messageData }) =>
  (dispatch) => {
    const text = messageData.blocks || 'null';
    const blocks = text === 'null' ? [] : maybeJSONParse(text, parseAnswer);
    if (!Array.isArray(blocks)) return;
    dispatch(setDelayedMessageResponse({ restrictionsHasDelayedResponse: false }));
    dispatch(requestRestrictionsSuccess(blocks.filter(isBlock)));
    // The services for sale depend on the vehicle's restrictions.
    void fetchAnnounced('use-tarvio-services');
  };

const isBlock = (block: unknown): block is VehicleBlock =>
  isRecord(block) && [block.type, block.title, block.description].every((text) => typeof text === 'string');

/** There is a new communication for the person. The request for it subscribes the topic again. */
const handleUserCommunications: MessageHandler = () => () => {
  appTopicHandler.unsubscribeByTypeAndSubtype('communication', 'user');
  void fetchAnnounced('useCommunications');
};

/** There is something new among the person's notifications. */
const handleUserMessages: MessageHandler = () => () => {
  expectNewNotice();
  void fetchAnnounced('userNotifications');
  void fetchAnnounced('userNotificationsCount');
};

/** The late answer to a look-up of a vehicle. The screens that wait for it read it from the store. */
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

/** Messages come from outside, so their contents are checked first. */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The handler of a message, by the type and subtype of its topic. */
const handlers: Record<TopicKind, MessageHandler> & Record<string, MessageHandler | undefined> = {
  'vehicle restrictions': handleRestrictionMessage,
  'vehicle debits': handleDebitsMessage,
  'vehicle data': handleVehicleDataMessage,
  'user_permissions drivers_license': handleDriversLicenseUserPermissionsMessage,
  'notification user': handleUserMessages,
  'communication user': handleUserCommunications,
  'order status': handleOrderStatusMessage,
};
