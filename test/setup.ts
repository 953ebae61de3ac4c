import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import { queryClient } from '@/api/queryClient';
import { store } from '@/store/store';

import { backend, fetchFromBackend } from './backend';

globalThis.fetch = fetchFromBackend;

beforeEach(async () => {
  backend.reset();
  queryClient.clear();
  store.dispatch({ type: 'LOGOUT_SUCCESS' });
  await AsyncStorage.clear();
  (SecureStore as unknown as { clear: () => void }).clear();
});

// Data that nobody reads any more is kept ten minutes, and Jest would wait for the last of them.
afterAll(() => queryClient.clear());
