import { getCars, onCarsChange } from '@/api/auth/cars';
import { hasKeptPlan } from '@/hooks/assistance/keptPlans';
import { checkoutOf } from '@/hooks/checkout/useOpenCheckout';
import { idle } from '@/platform/idle';
import { store } from '@/store/store';

import { fetchPaidOrder } from './fetchPaidOrder';
import { preloadScreen } from './MainStack';
import type { MainRoute } from './routes';

/** What most people open next while they sign up, set their licence up or look for an order. */
const NEXT: Partial<Record<string, MainRoute>> = {
  LoginPhone: 'LoginSMSCode',
  LoginSMSCode: 'NameSubscription',
  NameSubscription: 'EmailSubscription',
  EmailSubscription: 'UseCaseSelector',
  UseCaseSelector: 'LicensePlate',
  LoginPhoneAndPlate: 'NameAndEmailSubscription',
  NameAndEmailSubscription: 'TabOutlet',
  LicensePlate: 'TabOutlet',
  SetupDriversLicenseQRCodeInstructions: 'SelfieAuthInstructionsV2',
  UserInputCpf: 'UserInputCnhData',
  UserInputCnhData: 'SelfieAuthInstructionsV2',
  SelfieAuthInstructionsV2: 'ShareInfos',
  SelfieAuthInstructionsCRLV: 'CRLVPermissionFallback',
  ShareInfos: 'TabOutlet',
  Orders: 'OrderDetail',
};

/** The screen itself comes first. */
const HEAD_START = 500;

const fetchForDocuments = () => void fetchDocumentsCode().catch(() => undefined);

// The connection may go right after the first one was kept.
onCarsChange(fetchForDocuments);

/** Fetches the next step's code while the person reads and types. */
export const fetchNext = (shown?: string) => {
  const next = NEXT[shown ?? ''];
  if (next) setTimeout(() => void fetchStep(next), HEAD_START);
  setTimeout(() => fetchPaidOrder(shown), HEAD_START);
  if (shown !== 'Home') return;
  setTimeout(fetchForDocuments, LONG_HEAD_START);
  setTimeout(() => void fetchForPayment(), LONG_HEAD_START);
};

const fetchStep = async (next: MainRoute) => {
  await preloadScreen(next);
  // Home then says how the look-up of the plate went.
  if (next === 'TabOutlet') await import('@/screens/Home/HomeVehicleConfirmation').catch(() => undefined);
};

/** Most people are here to pay, or to see what became of that. No press of theirs waits for it. */
const fetchForPayment = async () => {
  for (const screen of [checkoutOf(store.getState().user.user.featureTags), 'CheckoutStack', 'OrderDetail'] as const) {
    await idle(); // oxlint-disable-line no-await-in-loop
    await preloadScreen(screen); // oxlint-disable-line no-await-in-loop
  }
};

/** Home has much to fetch. */
const LONG_HEAD_START = 5000;

/** Who keeps vehicle documents or an assistance plan needs them when there is no connection, and no code to be had. */
const fetchDocumentsCode = async () => {
  if (hasKeptPlan()) {
    await import('@/components/services/KeptAssistance');
    await Promise.all([import('@/screens/Services/ServicesScreens'), preloadScreen('VehicleAssistScreen')]);
  }
  if ((await getCars()).length === 0) return;
  await Promise.all([
    import('@/screens/CrlvOffline/KeptDocuments'),
    preloadScreen('CrlvPdfViewer'),
    import('@/platform/pdf/openPdf'),
  ]);
};
