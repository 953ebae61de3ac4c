import { setUserProperties } from '@/analytics/analytics';
import { tarvioServicesApi } from '@/api/services/tarvioServicesApi';
import { type AvailableService, toVehicleServicesInfo, unknownVehicleServices } from '@/api/services/vehicleServices';
import type { TracingOptions } from '@/api/tracing/tracing';

import { useVehicleQuery } from '../query/useVehicleQuery';
import { useVehicle } from '../vehicle/useVehicle';

/** The app's services for the current vehicle, with their fees. */
export const useTarvioServices = (tracing?: TracingOptions) => {
  const vehicle = useVehicle();
  const { id } = vehicle.data;

  const query = useVehicleQuery({
    queryKey: ['use-tarvio-services', id],
    queryFn: async () => {
      const services = toVehicleServicesInfo(await tarvioServicesApi.fetchAvailableServices(id, tracing));
      setUserProperties({ PRECO_CRLV: priceOf(services.ecrlvService), PRECO_TARIFA: priceOf(services.licenseService) });
      return services;
    },
    enabled: Boolean(id),
  });

  return { ...query, data: query.data ?? unknownVehicleServices, isLoading: query.isLoading || vehicle.isLoading };
};

const priceOf = (service?: AvailableService) => (service?.fee.value ? service.fee.value / 100 : 'INDISPONIVEL');
