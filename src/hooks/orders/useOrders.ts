import { useQuery } from '@tanstack/react-query';

import { setUserPropertiesBraze } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import type { TracingOptions } from '@/api/tracing/tracing';

import { useUser } from '../user/useUser';

const NONE: Order[] = [];

/** The person's orders for all vehicles. The list is empty until it has loaded, and after a failure. */
export const useOrders = (tracing: TracingOptions = { useCase: 'DEFAULT' }) => {
  const { lastVehicleId } = useUser().data.user;

  const query = useQuery({
    queryKey: ['orders'],
    queryFn: async () => {
      const orders = await ordersClient.fetchOrders(tracing);
      const ofOthers = orders.filter(
        ({ status, vehicle_id }) => status === 'CONCLUIDO' && vehicle_id !== lastVehicleId,
      );
      setUserPropertiesBraze(
        'PLACAS_COM_PEDIDOS',
        ofOthers.map(({ license_plate }) => license_plate),
      );
      return orders;
    },
    enabled: Boolean(lastVehicleId),
  });

  return { ...query, data: (lastVehicleId && query.data) || NONE };
};
