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

const subscribe = async (topic: string) => {
  subscribing += 1;
  try {
    await (registered ??= registerTaskAsync(TASK));
    await subscribeToTopicAsync(topic);
  } catch {
    // The build names no file for Google's services, or the phone lacks them.
    if (topics.has(topic)) pushStream.subscribeToTopic(topic);
    return;
  } finally {
    subscribing -= 1;
  }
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
