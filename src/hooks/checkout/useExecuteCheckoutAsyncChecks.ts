import { useEffect, useEffectEvent, useState } from 'react';

import { vehicleApi } from '@/api/vehicle/vehicleApi';
import { reportError } from '@/platform/crashReporter';
import { fetchAnnounced } from '@/push/fetchAnnounced';
import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { resetCheckoutState } from '@/store/checkout/checkout';
import { isLicensing, isRenainf } from '@/store/checkout/debitSelection';
import { useAppDispatch } from '@/store/hooks';

import { useDebits } from '../debits/useDebits';
import { useVehicle } from '../vehicle/useVehicle';
import { useVehicleBlocks } from '../vehicle/useVehicleBlocks';
import { useWasLicensingRefused } from './refusedLicensings';
import { useIsPaying } from './runningPayment';
import { useCheckout } from './useCheckout';

const tracingOptions = { useCase: 'CHECKOUT' } as const;

/**
 * Checks once more whether the vehicle can be licensed, while the person continues. `isDue` says whether that matters, and
 * `data` sends the requests. The handlers are called for new blocks and new RENAINF fines, but never during a payment.
 */
export const useExecuteCheckoutAsyncChecks = (
  handleVehicleHasRestrictions: (hasRestrictions: boolean) => void,
  handleVehicleHasRenainf: (hasRenainf: boolean) => void,
) => {
  const dispatch = useAppDispatch();
  const { id } = useVehicle().data;
  const { debits } = useDebits().data;
  const { data: blocks, isKnown: areBlocksKnown } = useVehicleBlocks();
  const { debits: items, checkoutInOrderWithoutEmissionFlow } = useCheckout();
  const wasTold = useWasLicensingRefused(id) || checkoutInOrderWithoutEmissionFlow;
  // If the checkout was opened by its address, the blocks may load after the page. The first blocks aren't new ones.
  const [knownBlocks, setKnownBlocks] = useState<string[]>();
  if (areBlocksKnown && !knownBlocks) setKnownBlocks(blocks.map((block) => JSON.stringify(block)));
  const [hasNewRenainf, setHasNewRenainf] = useState(false);
  const isPaying = useIsPaying();
  const needsFreeVehicle = items.some((item) => isLicensing(item) || item.debitType === 'ECRLV');

  const hasNewBlocks = blocks.some((block) => knownBlocks?.includes(JSON.stringify(block)) === false);
  const isStopped = hasNewBlocks && needsFreeVehicle && !wasTold && !isPaying;

  const tellNewBlocks = useEffectEvent(() => handleVehicleHasRestrictions(true));
  useEffect(() => {
    if (isStopped) tellNewBlocks();
  }, [isStopped]);

  const tellRenainf = useEffectEvent(() => {
    handleVehicleHasRenainf(true);
    dispatch(resetCheckoutState());
    void fetchAnnounced('vehicleDebits');
  });
  const isHeldBack = hasNewRenainf && !isPaying;
  useEffect(() => {
    if (isHeldBack) tellRenainf();
  }, [isHeldBack]);

  const checkRenainf = async () => {
    try {
      setHasNewRenainf(await vehicleApi.fetchVehicleHasNewRenainf(id, debits.some(isRenainf), tracingOptions));
    } catch (error) {
      reportError('[CHECKOUT] Vehicle background renainf check error', error);
    }
  };

  return {
    isDue: needsFreeVehicle,
    data: () => {
      if (needsFreeVehicle)
        void dispatch(requestVehicleRestrictions({ vehicleId: id, isRepeated: true, tracingOptions }));
      if (items.some(isLicensing)) void checkRenainf();
    },
  };
};
