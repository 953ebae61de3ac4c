import { DebitsList } from '@/components/debits/DebitsList';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useUser } from '@/hooks/user/useUser';

export const HomeDebitsList = () => {
  const { data, isLoading } = useUser();
  const { isHomeIpvaEnabled } = useIpvaExperience();
  return isLoading || data.user.lastVehicleId ? <DebitsList isHomeIpva={isHomeIpvaEnabled} /> : null;
};
