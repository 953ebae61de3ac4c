import { DebitsList } from '@/components/debits/DebitsList';
import { useUser } from '@/hooks/user/useUser';

export const HomeDebitsList = () => {
  const { data, isLoading } = useUser();
  return isLoading || data.user.lastVehicleId ? <DebitsList /> : null;
};
