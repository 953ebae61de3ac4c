import { useEffect } from 'react';

import { appTopicHandler } from '@/push/appTopicHandler';
import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

import { useVehicle } from './useVehicle';

/** What keeps the current vehicle from being licensed. */
export const useVehicleBlocks = () => {
  const dispatch = useAppDispatch();
  const { id } = useVehicle().data;
  const { blocks, isLoadingBlocks, isError } = useAppSelector((state) => state.blocks);

  useEffect(() => {
    // A vehicle that was looked at a moment ago isn't fetched again, and the blocks are still those of the one between.
    const isKnown = appTopicHandler.isSubscribed(getTopicNameByTypeAndSubtype('vehicle', 'restrictions', id));
    if (id && !isKnown) void dispatch(requestVehicleRestrictions({ vehicleId: id }));
  }, [dispatch, id]);

  return { data: blocks, isLoading: isLoadingBlocks, isError };
};
