import { Platform } from 'react-native';

import { LOCAL_BACKEND } from './localBackend';
import { openAddress } from './openAddress';

const PAGE =
  (Platform.OS === 'ios' ? process.env.EXPO_PUBLIC_APP_STORE_PAGE : process.env.EXPO_PUBLIC_GOOGLE_PLAY_PAGE) ??
  `${LOCAL_BACKEND || location.origin}/outside/Loja%20de%20aplicativos`;

/** Opens the app's page in the platform's store. */
export const openStorePage = () => openAddress(PAGE);
