import { appTopicHandler } from '@/push/appTopicHandler';

import { waitForVehicle } from './waitForVehicle';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('gives up on a vehicle that never comes, and listens no longer', async () => {
  appTopicHandler.subscribeToTopic('vehicle-NUN2C12-data');
  const vehicle = expect(waitForVehicle('NUN2C12')).rejects.toThrow();
  jest.advanceTimersByTime(45_000);
  await vehicle;
  expect(appTopicHandler.isSubscribed('vehicle-NUN2C12-data')).toBe(false);
});
