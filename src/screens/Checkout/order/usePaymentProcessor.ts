import { useNavigation } from '@react-navigation/native';

import { refuseLicensing } from '@/hooks/checkout/refusedLicensings';
import { runPayment } from '@/hooks/checkout/runningPayment';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { isOffline } from '@/platform/network';
import { noteBlock, requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

import type { useCardPage } from '../card/useCardPage';
import { forgetPayers, type PaymentFormValues, usePaymentForm } from '../form/paymentForm';
import { useAskedDocuments } from '../form/useAskedDocuments';
import { useCurrentTariffValue } from '../state/rates';
import { lookAgainForCards } from '../state/savedCards';
import { isUnconfirmed, lookForOrder } from './findOrder';
import { useCheckoutFlow } from './flows';
import { placeOrder } from './placeOrder';
import type { PaymentOutcome, Refusal } from './readAnswer';
import { saveIdentity } from './saveIdentity';
import { INCOMPLETE } from './texts';
import type { useCheckoutLoader } from './useCheckoutLoader';
import { useShowPlacedOrder } from './usePlacedOrder';
import { whatIsMissing } from './whatIsMissing';

type Tools = Pick<ReturnType<typeof useCheckoutLoader>, 'show' | 'end'> &
  Pick<ReturnType<typeof useCardPage>, 'encryptCards'> & { tellError: (refusal: Refusal) => void };

/** Places the checkout's order, with one attempt at a time, and shows the result. */
export const usePaymentProcessor = ({ show, end, encryptCards, tellError }: Tools) => {
  const navigation = useNavigation();
  const { isInSteps } = useCheckoutFlow();
  const { data: vehicle } = useVehicle();
  const { user } = useUser().data;
  const asked = useAskedDocuments();
  const { getValues } = usePaymentForm();
  const { isKnown: isFeeKnown } = useCurrentTariffValue();
  const showPlacedOrder = useShowPlacedOrder();

  const tell = async (outcome: PaymentOutcome) => {
    if (outcome.kind === 'placed') {
      // If the order was only found in the list, the payment itself may have failed.
      if (!outcome.isFoundLater) await end('success');
      return showPlacedOrder(outcome);
    }
    await end(isUnconfirmed(outcome) ? 'unknown' : 'error');
    if (outcome.kind === 'refused') {
      if (outcome.isBlocked) lookForBlocks(vehicle.id);
      // The saved card may have been deleted meanwhile.
      if (store.getState().checkout.tokenCardData.isUsingTokenizedCard) void lookAgainForCards();
      return tellError(outcome);
    }
    // From here on, these blocks don't stop the person again, and the licensing stays selected.
    store.dispatch(updateCheckoutState({ checkoutInOrderWithoutEmissionFlow: true }));
    noteBlock(vehicle.id);
    const { description } = outcome as { description: string };
    return navigation.navigate('CheckoutStack', { screen: 'OrderWithoutEmission', params: { description } });
  };

  const processPayment = () =>
    runPayment(async () => {
      // A copy, because the person pays what they saw when they pressed.
      const { checkout } = store.getState();
      const input = {
        isInSteps,
        checkout,
        vehicle,
        user,
        asked,
        form: JSON.parse(JSON.stringify(getValues())) as PaymentFormValues,
      };
      const missing = whatIsMissing(input, isFeeKnown) ?? ((await isOffline()) ? 'connection' : undefined);
      if (missing) return tellError(INCOMPLETE[missing]);

      await show();
      saveIdentity(input);
      // Now, because the person may leave the page before the answer comes.
      forgetPayers(input.form);
      return tell(await placeOrder(input, encryptCards));
    });

  /** Looks once more for an order whose answer got lost. */
  const lookForLostOrder = (lostAttempt: number) =>
    runPayment(async () => {
      await show();
      return tell(await lookForOrder(lostAttempt));
    });

  return { processPayment, lookForLostOrder };
};

/** The licensing can be sent again only after the services have said that there are no more blocks. */
const lookForBlocks = (vehicleId: number) => {
  refuseLicensing(vehicleId);
  noteBlock(vehicleId);
  const tracingOptions = { useCase: 'CHECKOUT_ORDER_WITHOUT_EMISSION' } as const;
  void store.dispatch(requestVehicleRestrictions({ vehicleId, tracingOptions }));
};
