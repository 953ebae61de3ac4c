import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { clearSaleStart } from '@/api/checkout/antiFraud';
import type { CheckoutType } from '@/api/checkout/checkoutRecords';
import { useIsPaying } from '@/hooks/checkout/runningPayment';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useIsLicensingBlocked } from '@/hooks/checkout/useIsLicensingBlocked';
import { useDebits } from '@/hooks/debits/useDebits';
import { useParams } from '@/hooks/navigation/useParams';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';
import type { CheckoutParams } from '@/navigation/routes';
import { resetCheckoutState, updateCheckoutState } from '@/store/checkout/checkout';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';

import { buildCheckoutState } from './buildCheckoutState';
import { keepSelection, type KeptSelection, readSelection } from './keptSelection';

/**
 * Opens a checkout: what an earlier one left behind goes, and the items of this one come once all is there that decides
 * about them. Later news change the selection, but begin nothing anew.
 */
export const useStartCheckout = () => {
  const dispatch = useAppDispatch();
  const current = useParams<'CheckoutStack'>();
  // A link to the checkout that is open brings others, but what is being bought stays.
  const [params] = useState(current);
  const type = checkoutTypeOf(params);
  const closeFormerCheckouts = useCloseFormerCheckouts();
  const [checkoutDebits] = useState(selectedBefore);
  const [openedAt] = useState(() => Date.now() + Math.random());
  const isThere = useCheckout().openedAt === openedAt;
  // Once: a selection that later news empty isn't filled again.
  const [isBuilt, setBuilt] = useState(false);
  if (isThere && !isBuilt) setBuilt(true);

  const { id: vehicleId } = useVehicle().data;
  const debits = useDebits();
  const services = useTarvioServices();
  const licensing = useVehicleLicensingInfos();
  const { isLicensingBlocked, isLicensingUnknown, askAgain } = useIsLicensingBlocked();
  const knowledge = askAgain ? 'failed' : isLicensingUnknown ? 'awaited' : 'known';
  const awaitsBlocks = useRef(false);
  const isPaying = useIsPaying();

  // Whatever is sold, the vehicle's debits tell which order it belongs to. What a partner sells comes with its price, and
  // only the document's year hangs on the licensing.
  const others = type === 'ECRLV' ? [services, licensing] : type === 'DEBITS' ? [services] : [];
  const failed = [debits, ...others].filter(({ isError }) => isError);
  const isReady = failed.length === 0 && !debits.isLoading && others.every(({ isSuccess }) => isSuccess);

  const open = useEffectEvent(() => {
    closeFormerCheckouts();
    sendEventAndBraze('VISUALIZOU_A_TELA_DE_RESUMO');
    sendEventFirebase('app_onboarding_screenView', { screen: 'resume' });
    logEvent('SCREENVIEW_PAGAMENTOS_APP');
    clearSaleStart();
    dispatch(resetCheckoutState());
  });
  useEffect(() => open(), []);

  const build = useEffectEvent((keptDebits?: KeptSelection['items']) => {
    const { shouldAskCpfAndRenavam = false, fromCta, disabledPaymentMethods, servicesPayload } = params;
    const contents = buildCheckoutState({
      checkoutType: type,
      disabledPaymentMethods,
      checkoutDebits,
      keptDebits,
      debits: debits.data,
      isLicensingBlocked,
      // As long as an answer may come the licensing is to be paid, too: it waits for that, and so does who pays it.
      isLicensingDoubtful: knowledge === 'failed',
      ecrlvService: services.data.ecrlvService,
      year: licensing.data.lastLicensePaid,
      servicesPayload,
    });
    awaitsBlocks.current = knowledge !== 'known';
    dispatch(updateCheckoutState({ ...contents, shouldAskCpfAndRenavam, fromCta, openedAt, vehicleId }));
  });
  const begin = useEffectEvent(() => {
    const kept = checkoutDebits.length === 0 ? readSelection() : undefined;
    build(kept?.vehicleId === vehicleId ? kept.items : undefined);
  });
  useEffect(() => {
    if (isReady && !isBuilt) begin();
  }, [isReady, isBuilt]);

  // Who was quick, or came by an address, knows of the blocks last. What the app has proposed follows them; of what the
  // person has chosen only a licensing that can't be paid gives way to the rest, where it was all.
  const selectAnew = useEffectEvent(() => {
    const { debits: selected, isProposed } = store.getState().checkout;
    if (!awaitsBlocks.current) return;
    if (isProposed || (isLicensingBlocked && selected.length === 0)) build();
    else awaitsBlocks.current = knowledge !== 'known';
  });
  useEffect(() => {
    if (knowledge !== 'awaited' && !isPaying) selectAnew();
  }, [knowledge, isPaying]);

  useKeepSelection(openedAt, isBuilt);

  return {
    type,
    isBuilt,
    /** Nothing can be sold until the missing answers are there. */
    isError: !isBuilt && failed.length > 0,
    refetch: () => void Promise.all(failed.map(({ refetch }) => refetch())),
  };
};

/** The screen that led here may have selected some debits. What the app had proposed in a former checkout is proposed anew. */
const selectedBefore = () => {
  const { debits, isProposed } = store.getState().checkout;
  return isProposed ? [] : debits;
};

/** What the person has chosen outlives a reload of the page, as long as this checkout is open. */
const useKeepSelection = (openedAt: number, isBuilt: boolean) => {
  const { openedAt: current, type, vehicleId, debits, isProposed } = useCheckout();
  const isChosen = current === openedAt && type === 'DEBITS' && !isProposed;
  useEffect(() => {
    // Before that it still holds what is about to be read.
    if (!isBuilt) return;
    keepSelection(isChosen && vehicleId ? { vehicleId, items: debits.map(({ id }) => ({ id })) } : undefined);
  }, [isBuilt, isChosen, vehicleId, debits]);

  useEffect(
    () => () => {
      // Another checkout may have taken its place.
      if (store.getState().checkout.openedAt === openedAt) keepSelection();
    },
    [openedAt],
  );
};

const CHECKOUTS = ['CheckoutStack', 'RefactoredCheckout', 'NewSelectInstallments'];

/** All checkouts share one state: a link may open this one over another, which would then show what this one sells. */
const useCloseFormerCheckouts = () => {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => {
    const state = navigation.getState();
    const routes = state?.routes.filter((route) => route.key === key || !CHECKOUTS.includes(route.name)) ?? [];
    if (!state || routes.length === state.routes.length) return;
    navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  };
};

const checkoutTypeOf = ({ assistPlans = [], digitalDocument, servicesPayload }: CheckoutParams): CheckoutType => {
  if (assistPlans.length > 0) return 'ASSIST';
  if (digitalDocument) return 'ECRLV';
  return servicesPayload ? 'SERVICE' : 'DEBITS';
};
