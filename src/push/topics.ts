/** The news that the back end sends late or without a request: the subtypes of each type of topic. */
type Subtypes = {
  vehicle: 'restrictions' | 'debits' | 'data';
  user_permissions: 'drivers_license';
  notification: 'user';
  communication: 'user';
  order: 'status';
};

export type TopicType = keyof Subtypes;
export type TopicSubtype<Type extends TopicType = TopicType> = Subtypes[Type];
/** Each type with each of its subtypes. */
export type TopicKind = { [Type in TopicType]: `${Type} ${TopicSubtype<Type>}` }[TopicType];

/**
 * A topic's name says what it is about. It names a vehicle by its id, or by its plate during the look-up. It names a person
 * by their phone, or by their user id for the permissions.
 */
export const getTopicNameByTypeAndSubtype = <Type extends TopicType>(
  type: Type,
  subtype: TopicSubtype<Type>,
  identifier: string | number,
) => `${type}-${identifier}-${subtype}`;

/** Splits a topic's name. Topics for other listeners have other parts, or none. */
export const identifyTopicType = (topic: string) => {
  const [topicType = '', topicIdentifier = '', topicSubtype = ''] = topic.split('-');
  return { topicType, topicIdentifier, topicSubtype };
};

/** The id of the vehicle that a topic is about. `undefined` if the topic names it by its plate. */
export const readVehicleId = (topic: string) => {
  const { topicType, topicIdentifier } = identifyTopicType(topic);
  return topicType === 'vehicle' ? Number(topicIdentifier) || undefined : undefined;
};
