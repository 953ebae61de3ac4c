import { initialWindowMetrics } from 'react-native-safe-area-context';
import Toast from 'react-native-toast-message';

import type { ToastType } from './ToastHost';

/** Tells in a line, for a moment, how something went. */
export const showToast = (type: ToastType, text: string) => Toast.show({ type, text2: text, topOffset: TOP_OFFSET });

/** Below the status bar, which the app draws under. */
const TOP_OFFSET = initialWindowMetrics?.insets.top || 20;
