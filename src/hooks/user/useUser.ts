import { useAppSelector } from '@/store/hooks';

export const useUser = () => {
  const data = useAppSelector(({ user }) => user);
  return {
    data,
    isLoading: data.isLoadingUser,
    /** Also one that was saved a moment ago, and that the record doesn't name yet. */
    hasVehicle: Boolean(data.user.lastVehicleId || data.savedVehicle),
  };
};
