import AsyncStorage from '@react-native-async-storage/async-storage';
import { notifyManager } from '@tanstack/react-query';
import { configure } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import { AppState } from 'react-native';

import { getMMKVInstance } from '@/platform/fastStore';
import { forgetUserData } from '@/platform/personState';
import { store } from '@/store/store';

import { backend, fetchFromBackend } from './backend';
import { isExpectedError } from './errors';
import { forgetRemoteValues } from './remoteValues';

/**
 * Set by `npm test`, which may run on a slow and busy machine. There, a test that passes only at the second try is reported.
 * It should be mended, but it stops nobody.
 */
const isPatient = Boolean(process.env.SECOND_TRY);
if (isPatient) jest.retryTimes(1, { logErrorsBeforeRetry: true });

globalThis.fetch = fetchFromBackend;
AppState.currentState = 'active';

// A query's news belong to the `act` that caused them, not to a moment after it.
notifyManager.setScheduler(queueMicrotask);

// This only ends a wait for something that never comes, and doesn't count the time in which the machine is busy. So no test
// sets its own. The app itself lets people wait up to 4 seconds for what opens by itself.
configure({ asyncUtilTimeout: isPatient ? 20_000 : 8000 });

// Errors that no test causes on purpose should be easy to see.
const printError = console.error;
console.error = (...values: unknown[]) => {
  if (!isExpectedError(values.map(String).join(' '))) printError(...values);
};

// Screens pass functions to each other. That is allowed, because the navigation's state is never stored.
const printWarning = console.warn;
console.warn = (...values: unknown[]) => {
  if (!String(values[0]).startsWith('Non-serializable values')) printWarning(...values);
};

beforeEach(async () => {
  // Actions of the tests are wrapped in `act`. Actions of the app itself needn't be. A warning for each of them would hide
  // the next important one.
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
