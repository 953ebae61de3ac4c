import { initialWindowMetrics } from 'react-native-safe-area-context';
import Toast from 'react-native-toast-message';

import type { ToastType } from './ToastHost';

/** How long a toast shows, in milliseconds. */
export const VISIBLE = 2500;

let last: { type: ToastType; text: string; until: number } | undefined;

/** Shows a short message about a result for a moment. */
export const showToast = (type: ToastType, text: string) => {
  last = { type, text, until: Date.now() + VISIBLE };
  showRest();
};

/** Shows the latest toast again for its remaining time. */
export const showRest = () => {
  const visibilityTime = last ? last.until - Date.now() : 0;
  if (!last || visibilityTime <= 0) return;
  const onHide = () => void (last = undefined);
  Toast.show({ type: last.type, text2: last.text, topOffset: TOP_OFFSET, visibilityTime, onHide });
};

/** Below the status bar, because the app draws under it too. */
const TOP_OFFSET = initialWindowMetrics?.insets.top || 20;
