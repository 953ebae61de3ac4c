import { signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, render } from '@testing-library/react-native';

import { getMMKVInstance } from '@/platform/fastStore';
import { forgetUserData } from '@/platform/personState';
import { storeReview } from '@/platform/storeReview';
import { store } from '@/store/store';
import { saveUserName } from '@/store/user/actions';

import { AskForReview } from './AskForReview';

const DAY = 86_400_000;
const request = jest.spyOn(storeReview, 'request').mockResolvedValue(undefined);
const isAvailable = jest.spyOn(storeReview, 'isAvailable').mockResolvedValue(true);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => request.mockClear());
afterEach(() => jest.useRealTimers());

const configure = (values = {}) =>
  setRemoteValues({ remote_config: { showInAppReview: true, review_request_interval_in_millis: DAY, ...values } });

const start = async ({ allowed = true, ...values }: Record<string, unknown> = {}) => {
  await signIn({ shouldSeeReviewInApp: allowed });
  await configure(values);
  jest.useFakeTimers();
  await render(<AskForReview />);
};

it('decides once the remote values are there', async () => {
  await signIn({ shouldSeeReviewInApp: true });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  await render(<AskForReview />);
  await pass(10_000);
  await configure();
  expect(request).not.toHaveBeenCalled();
  await pass(10_000);
  expect(request).toHaveBeenCalledTimes(1);
});

it('asks once nothing has changed for a while, and not again before the interval is over', async () => {
  await start();
  await pass(9_000);
  await act(() => store.dispatch(saveUserName('Ana')));
  await pass(9_000);
  expect(request).not.toHaveBeenCalled();

  await pass(1_000);
  expect(request).toHaveBeenCalledTimes(1);
  expect(getMMKVInstance().getString('LAST_REVIEW_REQUESTED')).toBe(String(Date.now() - 10_000));

  await act(forgetUserData);
  await act(() => signIn({ shouldSeeReviewInApp: true }));
  await pass(DAY);
  expect(request).toHaveBeenCalledTimes(1);
  await act(() => store.dispatch(saveUserName('Eva')));
  await pass(10_000);
  expect(request).toHaveBeenCalledTimes(2);
});

it.each([
  ['whom the back end spares', { allowed: false }],
  ['while it is switched off', { showInAppReview: false }],
  ['without an interval', { review_request_interval_in_millis: null }],
  ['where the store can not ask', {}, false],
])('never asks %s', async (_, values, canAsk = true) => {
  isAvailable.mockResolvedValueOnce(canAsk);
  await start(values);
  await pass(DAY);

  expect(request).not.toHaveBeenCalled();
  expect(getMMKVInstance().getString('LAST_REVIEW_REQUESTED')).toBeUndefined();
  isAvailable.mockReset().mockResolvedValue(true);
});
