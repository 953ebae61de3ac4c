import { whenUserLeaves } from '@/platform/personState';
import { pushMessaging } from '@/platform/pushMessaging';

import { identifyTopicType, readVehicleId, type TopicSubtype, type TopicType } from './topics';

/** The topic that is subscribed of each kind: there is one current vehicle, one plate being looked up, one person. */
const subscribed = new Map<string, string>();

/** The app's subscriptions. The push service keeps trying what it can't subscribe at once, so none of these fails. */
export const appTopicHandler = {
  isSubscribed: (topic: string) => subscribed.get(kindOf(topic)) === topic,

  /** The topic of the plate that is being looked up, if any. */
  getPlateTopic: () => subscribed.get('plate-data'),

  /** Takes the place of the topic of the same kind. */
  subscribeToTopic: (topic: string) => {
    const former = subscribed.get(kindOf(topic));
    // Whoever looks for what was lost before a topic stood subscribes it again: that must end there.
    if (former === topic) return;
    if (former) pushMessaging.unsubscribeFromTopic(former);
    subscribed.set(kindOf(topic), topic);
    pushMessaging.subscribeToTopic(topic);
  },

  unsubscribeByTopic: (topic: string) => {
    if (!appTopicHandler.isSubscribed(topic)) return;
    subscribed.delete(kindOf(topic));
    pushMessaging.unsubscribeFromTopic(topic);
  },

  unsubscribeByTypeAndSubtype: <Type extends TopicType>(type: Type, subtype: TopicSubtype<Type>) => {
    const topic = subscribed.get(`${type}-${subtype}`);
    if (topic) appTopicHandler.unsubscribeByTopic(topic);
  },
};

whenUserLeaves(() => [...subscribed.values()].forEach(appTopicHandler.unsubscribeByTopic));

/** A plate that is being looked up is awaited beside the current vehicle: neither takes the other's place. */
const kindOf = (topic: string) => {
  const { topicType, topicSubtype } = identifyTopicType(topic);
  const isPlate = topicType === 'vehicle' && !readVehicleId(topic);
  return `${isPlate ? 'plate' : topicType}-${topicSubtype}`;
};
