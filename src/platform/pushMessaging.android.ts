import { registerTaskAsync, subscribeToTopicAsync, unsubscribeFromTopicAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { pushStream } from './pushStream';

const TASK = 'push-message';

type ReceivedMessage = { from?: string; data?: Record<string, string> };

/**
 * Google's messages reach the app even if it is closed. The phone wakes it for them, and may close it again once this
 * listener is done.
 */
defineTask<ReceivedMessage>(TASK, async ({ data: { from = '', data = {} } }) => {
  await pushStream.hear({ topic: from.replace('/topics/', ''), data });
});

const topics = new Set<string>();
let subscribing = 0;
let registered: Promise<unknown> | undefined;

/** Google answers once it has the topic. A phone without Google's services never gets an answer. */
const LONGEST_WAIT = 10_000;

const subscribe = async (topic: string) => {
  const fallBackToStream = () => topics.has(topic) && pushStream.subscribeToTopic(topic);
  const patience = setTimeout(fallBackToStream, LONGEST_WAIT);
  subscribing += 1;
  try {
    await (registered ??= registerTaskAsync(TASK));
    // The app may have unsubscribed meanwhile.
    if (topics.has(topic)) await subscribeToTopicAsync(topic);
  } catch {
    // The build has no file for Google's services.
    fallBackToStream();
    return;
  } finally {
    clearTimeout(patience);
    subscribing -= 1;
  }
  pushStream.unsubscribeFromTopic(topic);
  if (subscribing === 0) pushStream.begin();
};

/** The push service of an Android phone. It keeps its topics even while the app is closed. */
export const pushMessaging: typeof pushStream = {
  ...pushStream,
  subscribeToTopic: (topic) => {
    topics.add(topic);
    void subscribe(topic);
  },
  unsubscribeFromTopic: (topic) => {
    topics.delete(topic);
    pushStream.unsubscribeFromTopic(topic);
    unsubscribeFromTopicAsync(topic).catch(() => undefined);
  },
};
