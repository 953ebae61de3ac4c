import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { clearSaleStart } from '@/api/checkout/antiFraud';
import type { CheckoutType } from '@/api/checkout/checkoutRecords';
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
  // The screen that led here may have selected some debits.
  const [checkoutDebits] = useState(() => store.getState().checkout.debits);
  const [openedAt] = useState(() => Date.now() + Math.random());
  const isThere = useCheckout().openedAt === openedAt;
  // Once: a selection that later news empty isn't filled again.
  const [isBuilt, setBuilt] = useState(false);
  if (isThere && !isBuilt) setBuilt(true);

  const { id: vehicleId } = useVehicle().data;
  const debits = useDebits();
  const services = useTarvioServices();
  const licensing = useVehicleLicensingInfos();
  const { isLicensingBlocked, isLicensingUnknown } = useIsLicensingBlocked();
  const awaitsBlocks = useRef<'nothingSelected' | 'somethingSelected'>(undefined);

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

  const build = useEffectEvent(() => {
    const { shouldAskCpfAndRenavam = false, fromCta, disabledPaymentMethods, servicesPayload } = params;
    const contents = buildCheckoutState({
      checkoutType: type,
      disabledPaymentMethods,
      checkoutDebits,
      debits: debits.data,
      isLicensingBlocked,
      isLicensingUnknown,
      ecrlvService: services.data.ecrlvService,
      year: licensing.data.lastLicensePaid,
      servicesPayload,
    });
    if (isLicensingUnknown) awaitsBlocks.current = contents.debits.length > 0 ? 'somethingSelected' : 'nothingSelected';
    dispatch(updateCheckoutState({ ...contents, shouldAskCpfAndRenavam, fromCta, openedAt, vehicleId }));
  });
  useEffect(() => {
    if (isReady && !isBuilt) build();
  }, [isReady, isBuilt]);

  // Of a checkout that an address opened the blocks may be known last: who can't pay the licensing that they had selected
  // then pays the rest, and who owes nothing else the licensing.
  const selectAnew = useEffectEvent(() => {
    const hadNothing = awaitsBlocks.current === 'nothingSelected';
    const isDue = hadNothing || (awaitsBlocks.current && isLicensingBlocked);
    awaitsBlocks.current = undefined;
    if (isDue && store.getState().checkout.debits.length === 0) build();
  });
  useEffect(() => {
    if (!isLicensingUnknown) selectAnew();
  }, [isLicensingUnknown]);

  return {
    type,
    isBuilt,
    /** Nothing can be sold until the missing answers are there. */
    isError: !isBuilt && failed.length > 0,
    refetch: () => void Promise.all(failed.map(({ refetch }) => refetch())),
  };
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
