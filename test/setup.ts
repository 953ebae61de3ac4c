import AsyncStorage from '@react-native-async-storage/async-storage';
import { notifyManager } from '@tanstack/react-query';
import { configure } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';

import { getMMKVInstance } from '@/platform/fastStore';
import { forgetUserData } from '@/platform/personState';
import { store } from '@/store/store';

import { backend, fetchFromBackend } from './backend';
import { isExpectedError } from './errors';
import { forgetRemoteValues } from './remoteValues';

// A busy machine can overtake a test. What passes only at the second try says so: mend it, but let it stop nobody.
jest.retryTimes(1, { logErrorsBeforeRetry: true });

globalThis.fetch = fetchFromBackend;

// What a query tells belongs to the act that caused it, not to a moment after it.
notifyManager.setScheduler(queueMicrotask);

// A machine that runs many things at once may take a while to draw a screen.
configure({ asyncUtilTimeout: 8000 });

// An error that nobody provoked shall stand out.
const printError = console.error;
console.error = (...values: unknown[]) => {
  if (!isExpectedError(values.map(String).join(' '))) printError(...values);
};

// Screens hand functions to each other, as nothing keeps the navigation's state.
const printWarning = console.warn;
console.warn = (...values: unknown[]) => {
  if (!String(values[0]).startsWith('Non-serializable values')) printWarning(...values);
};

// Jest would wait for what the app still means to do when a file ends: drop old data, ask again, connect anew.
const startTimer = globalThis.setTimeout;
globalThis.setTimeout = ((...timer: Parameters<typeof startTimer>) =>
  startTimer(...timer).unref()) as typeof startTimer;

beforeEach(async () => {
  // What tests do is wrapped in `act`; what the app does meanwhile by itself needn't be, and a warning of each would hide the
  // next one that matters.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  backend.reset();
  forgetRemoteValues();
  await forgetUserData();
  store.dispatch({ type: 'LOGOUT_SUCCESS' });
  await AsyncStorage.clear();
  (SecureStore as unknown as { clear: () => void }).clear();
  const fastStore = getMMKVInstance();
  fastStore.getAllKeys().forEach(fastStore.remove);
});
