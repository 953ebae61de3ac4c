import { DebitsList } from '@/components/debits/DebitsList';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useUser } from '@/hooks/user/useUser';

export const HomeDebitsList = () => {
  const { isLoading, hasVehicle } = useUser();
  const { isHomeIpvaEnabled } = useIpvaExperience();
  return isLoading || hasVehicle ? <DebitsList isHomeIpva={isHomeIpvaEnabled} /> : null;
};
