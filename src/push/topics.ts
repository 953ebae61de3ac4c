/** What the back end tells late, or unasked: the subtypes of each type of topic. */
type Subtypes = {
  vehicle: 'restrictions' | 'debits' | 'data';
  user_permissions: 'drivers_license';
  notification: 'user';
  communication: 'user';
  order: 'status';
};

export type TopicType = keyof Subtypes;
export type TopicSubtype<Type extends TopicType = TopicType> = Subtypes[Type];

/**
 * A topic's name says whom or what it is about: a vehicle (by its id, or by its plate while that is being looked up), or
 * a person (by phone; for the permissions by user id).
 */
export const getTopicNameByTypeAndSubtype = <Type extends TopicType>(
  type: Type,
  subtype: TopicSubtype<Type>,
  identifier: string | number,
) => `${type}-${identifier}-${subtype}`;

/** Takes a name apart. The topics that others listen to have pieces of their own, or none. */
export const identifyTopicType = (topic: string) => {
  const [topicType = '', topicIdentifier = '', topicSubtype = ''] = topic.split('-');
  return { topicType, topicIdentifier, topicSubtype };
};

/** The vehicle that a topic is about, unless it names one by its plate. */
export const readVehicleId = (topic: string) => {
  const { topicType, topicIdentifier } = identifyTopicType(topic);
  return topicType === 'vehicle' ? Number(topicIdentifier) || undefined : undefined;
};
