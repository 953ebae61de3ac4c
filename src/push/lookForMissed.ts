import { vehicleApi } from '@/api/vehicle/vehicleApi';

import { appTopicHandler } from './appTopicHandler';
import { lookForLateDebits } from './askAgainForDebits';
import { handlePushMessage } from './handlePushMessage';
import { identifyTopicType } from './topics';

/** Looks for data whose messages came before the push service had the topics. Nobody has received those messages. */
export const lookForMissed = () => {
  void lookForLateDebits();
  void lookForLateVehicle();
};

const lookForLateVehicle = async () => {
  const topic = appTopicHandler.getPlateTopic();
  if (!topic) return;
  const { topicIdentifier: plate } = identifyTopicType(topic);
  // If this fails, the message may still come.
  const answer = await vehicleApi.fetchVehicleByLicensePlateAsync(plate).catch(() => undefined);
  if (answer?.status !== 'SUCCESS') return;
  handlePushMessage({ topic, data: { status: answer.status, data: JSON.stringify(answer.data) } });
};
