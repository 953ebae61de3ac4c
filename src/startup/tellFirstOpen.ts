import { logEvent, sendEventBraze, sendEventFirebase, sendFirstOpen } from '@/analytics/analytics';
import { getTestABConfig } from '@/config/testAB';

/** Tells every service that the app was opened, and in which group of each experiment: once for each start. */
export const tellFirstOpen = () => {
  if (isTold) return;
  isTold = true;
  sendFirstOpen(getTestABConfig());
  sendEventBraze('ABRIU_A_PRIMEIRA_TELA_DO_APP');
  sendEventFirebase('app_event_open');
  logEvent('FIRST_OPEN');
};

let isTold = false;
