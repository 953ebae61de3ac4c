import { useAppSelector } from '@/store/hooks';

export const useUser = () => {
  const data = useAppSelector(({ user }) => user);
  return {
    data,
    isLoading: data.isLoadingUser,
    /** Also true for a vehicle that was just saved and isn't in the record yet. */
    hasVehicle: Boolean(data.user.lastVehicleId || data.user.isVehicleLate || data.savedVehicle),
  };
};
