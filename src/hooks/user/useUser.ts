import { useAppSelector } from '@/store/hooks';

export const useUser = () => {
  const data = useAppSelector(({ user }) => user);
  return { data, isLoading: data.isLoadingUser };
};
