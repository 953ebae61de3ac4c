import { backend, sendPush } from '@test/backend';
import { waitFor } from '@testing-library/react-native';

import { pushMessaging } from './pushMessaging.android';

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));

const mockGoogle = { stands: {} as Record<string, () => void> };

jest.mock('expo-notifications', () => ({
  registerTaskAsync: async () => null,
  subscribeToTopicAsync: async (topic: string) => {
    if (topic === 'refused') throw new Error('Default FirebaseApp is not initialized');
    await new Promise<void>((stand) => (mockGoogle.stands[topic] = stand));
  },
  unsubscribeFromTopicAsync: async () => null,
}));

it('looks for what was missed once all topics stand, and hears by the stream of what Google doesn’t take', async () => {
  const heard: string[] = [];
  const lookForMissed = jest.fn();
  pushMessaging.onMessage(({ topic }) => heard.push(topic), lookForMissed);
  pushMessaging.subscribeToTopic('a');
  pushMessaging.subscribeToTopic('b');
  await waitFor(() => expect(Object.keys(mockGoogle.stands)).toEqual(['a', 'b']));
  mockGoogle.stands.a!();
  await new Promise(setImmediate);
  expect(lookForMissed).not.toHaveBeenCalled();
  mockGoogle.stands.b!();
  await waitFor(() => expect(lookForMissed).toHaveBeenCalledTimes(1));

  pushMessaging.subscribeToTopic('refused');
  await waitFor(() => expect(backend.listeners.size).toBe(1));
  await sendPush('refused');
  await waitFor(() => expect(heard).toEqual(['refused']));
});

it('hears by the stream for as long as Google doesn’t answer: a phone without its services never gets one', async () => {
  const heard: string[] = [];
  pushMessaging.onMessage(({ topic }) => heard.push(topic));
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });
  pushMessaging.subscribeToTopic('taken back');
  pushMessaging.unsubscribeFromTopic('taken back');
  pushMessaging.subscribeToTopic('late');
  await jest.advanceTimersByTimeAsync(11_000);
  await sendPush('late');
  expect(heard).toEqual(['late']);

  expect(mockGoogle.stands).not.toHaveProperty('taken back');
  mockGoogle.stands.late!();
  await jest.advanceTimersByTimeAsync(1000);
  await sendPush('late');
  expect(heard).toEqual(['late']);
  jest.useRealTimers();
});
