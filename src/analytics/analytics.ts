import { reportError } from '@/platform/crashReporter';
import { deviceKeys } from '@/platform/deviceKeys';
import { idle } from '@/platform/idle';
import { whenUserHasLeft } from '@/platform/personState';
import { createStoredList } from '@/platform/storedList';

import type { Call } from './delivery';
import type { Senders } from './senders';

/**
 * The way to every analytics service. Callers name events and properties by their catalogue keys. The catalogues and the
 * senders load after the first screen. Until then the calls wait here, and on the device if the app is closed meanwhile.
 * The calls return at once and never fail.
 */
const sender =
  <Name extends keyof Senders>(name: Name) =>
  (...args: WithoutTime<Parameters<Senders[Name]>>): void => {
    calls.add({ name, args, time: new Date() });
    // First the screen answers the press that caused the event.
    if (delivery) void idle().then(() => delivery?.deliver(calls));
  };

type WithoutTime<Args extends unknown[]> = Args extends [time?: Date, ...rest: infer Rest] ? Rest : never;

type SharedEvent = Parameters<typeof sendEvent>[0] & Parameters<typeof sendEventBraze>[0];
type SharedProperties = Pick<OfProduct, keyof OfProduct & keyof OfCrm>;
type OfProduct = NonNullable<Parameters<typeof sendEvent>[1]>;
type OfCrm = NonNullable<Parameters<typeof sendEventBraze>[1]>;

const calls = createStoredList<Call>(deviceKeys.analyticsCalls, reportError);
let delivery: typeof import('./delivery') | undefined;

/** Sends an event to the services that the events map names for it. */
export const logEvent = sender('logEvent');
export const updateEventsMapRemoteConfig = sender('updateEventsMapRemoteConfig');

export const setEventProvidersUserId = sender('setEventProvidersUserId');
export const setEventProvidersUserPhone = sender('setEventProvidersUserPhone');
export const setEventProvidersUserEmail = sender('setEventProvidersUserEmail');
export const setEventProvidersUserName = sender('setEventProvidersUserName');
export const setEventProvidersProperty = sender('setEventProvidersProperty');
const forgetUser = sender('forgetUser');
// The former person's last events may still wait here. The events after this call belong to somebody else.
whenUserHasLeft(forgetUser);

/** Product analytics. */
export const sendEvent = sender('sendEvent');
/** The app was opened. The event also says how the experiments are set. */
export const sendFirstOpen = sender('sendFirstOpen');
export const setUserId = sender('setUserId');
export const setUserProperties = sender('setUserProperties');

/** CRM. */
export const sendEventBraze = sender('sendEventBraze');
/** Sends the same event to product analytics and CRM, if it and its properties have the same keys in both. */
export const sendEventAndBraze = (event: SharedEvent, properties?: SharedProperties) => {
  sendEvent(event, properties);
  sendEventBraze(event, properties);
};
export const setUserIdBraze = sender('setUserIdBraze');
export const setUserEmailBraze = sender('setUserEmailBraze');
export const setUserNameBraze = sender('setUserNameBraze');
export const setUserPhoneBraze = sender('setUserPhoneBraze');
export const setPushSubscriptionBraze = sender('setPushSubscriptionBraze');
export const setUserPropertiesBraze = sender('setUserPropertiesBraze');

/** The push platform's analytics. Its events are named by their text. */
export const sendEventFirebase = sender('sendEventFirebase');
export const setUserIdFirebase = sender('setUserIdFirebase');
export const sendUserPropertyToFirebase = sender('sendUserPropertyToFirebase');
export const sendUserPropertiesToFirebase = sender('sendUserPropertiesToFirebase');

/** Session recording. */
export const sendUxcamEvent = sender('sendUxcamEvent');
export const setUxcamUserId = sender('setUxcamUserId');
export const setUxcamUserProperties = sender('setUxcamUserProperties');
export const tagUxcamScreen = sender('tagUxcamScreen');

/** Our own event service, without the events map. */
export const logTarvioEvent = sender('logTarvioEvent');
export const setTarvioUser = sender('setTarvioUser');

/** Attribution. */
export const adjustAddSessionCallbackParameter = sender('adjustAddSessionCallbackParameter');

const FIRST_SCREEN = 2000;
const NEXT_TRY = 30_000;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Starts the services after the first screen is done, however slow the phone is. */
export const initEventsProviders = (wait = FIRST_SCREEN) => {
  clearTimeout(timer);
  timer = setTimeout(async () => {
    try {
      await idle();
      await sendWaitingEvents();
      delivery?.start();
    } catch {
      // Without a connection, a browser can't load the senders.
      initEventsProviders(NEXT_TRY);
    }
  }, wait);
};

export const unmountEventProviders = () => {
  clearTimeout(timer);
  delivery?.stop();
};

/** Sends the waiting events now. */
export const sendWaitingEvents = async () => {
  delivery ??= await import('./delivery');
  await delivery.deliver(calls);
};

/**
 * The same, and our own event service doesn't wait for its next round. So no event is left that a lost connection could
 * keep on the device.
 */
export const sendEveryEvent = async () => {
  await sendWaitingEvents();
  await delivery?.flush();
};

/** After an account was deleted, no event that waits on the device says any longer whose it was. */
export const forgetEventsUser = async () => {
  await sendWaitingEvents().catch(() => calls.takeFirst(calls.items.length));
  forgetUser();
};
