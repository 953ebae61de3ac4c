import type { TracingOptions } from '@/api/tracing/tracing';
import { fetchCrlvs } from '@/store/crlv/crlv';
import { useAppDispatch } from '@/store/hooks';
import { fetchUser } from '@/store/user/actions';

import { useFetchVehicleMutation } from '../vehicle/useFetchVehicleMutation';
import { useSavePlateMutation } from '../vehicle/useSavePlateMutation';

/** Which flow the look-ups and the saving say they belong to. */
export const CHANGE_OF_PLATE: TracingOptions = { useCase: 'CHANGE_PLATE' };

/** Makes the vehicle under a plate the person's current one. Once that has ended well, every screen knows it. */
export const useChangeVehicle = () => {
  const dispatch = useAppDispatch();
  const { mutateAsync: savePlate } = useSavePlateMutation();
  const { reset: forgetLookup } = useFetchVehicleMutation();

  return async (plate: string) => {
    await savePlate({ plate: plate.toUpperCase(), tracingOptions: CHANGE_OF_PLATE });
    await dispatch(fetchUser(CHANGE_OF_PLATE));
    // Home would go on telling how an earlier look-up failed.
    forgetLookup();
    void dispatch(fetchCrlvs(CHANGE_OF_PLATE));
  };
};
