import { useNavigation } from '@react-navigation/native';

import { fromInsuranceToUnifiedOrder } from '@/api/orders/unifiedOrder';
import { useInsurancesSuhai, useSuhaiInsuranceDTOByVehicleId } from '@/hooks/insurance/useInsurancesSuhai';
import { usePolicyVehicleIdLast } from '@/hooks/insurance/usePolicy';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { CardUnifiedOrder } from '../orders/CardUnifiedOrder';
import {
  handleEventsOrderClick,
  InsurancePostOrderNavigateByUnifiedOrder,
  type SourceScreen,
} from '../orders/openUnifiedOrder';
import { AwaitedServiceCard } from '../services/AwaitedServiceCard';
import { MeuSeguroSuhaiCard } from './MeuSeguroSuhaiCard';

/** The current vehicle's insurance, or else the newest one that the person has ordered for another vehicle. */
export const MaybeInsurancePostOrderCardServiceScreen = ({ sourceScreen }: { sourceScreen: SourceScreen }) => {
  const navigation = useNavigation();
  const { id } = useVehicle().data;
  const { data: orders } = useInsurancesSuhai();
  const order = useSuhaiInsuranceDTOByVehicleId().data ?? orders?.[0];
  const { data: policy, isLoading } = usePolicyVehicleIdLast(order?.vehicleId === id ? order : undefined);
  if (!order) return null;
  if (isLoading) return <AwaitedServiceCard />;
  if (policy) return <MeuSeguroSuhaiCard policy={policy} />;

  const open = () => {
    handleEventsOrderClick(fromInsuranceToUnifiedOrder(order))(sourceScreen);
    InsurancePostOrderNavigateByUnifiedOrder(navigation, order);
  };
  return <CardUnifiedOrder unifiedOrder={fromInsuranceToUnifiedOrder(order)} handleOrderClick={open} />;
};
