import { ServiceStatus, ServiceTypes, type TarvioServiceSecurityModulesType } from '../serviceEnums';

/** A service that the app sells for a vehicle. Fees are in centavos. */
export type AvailableService = {
  type: keyof typeof ServiceTypes;
  status: (typeof ServiceStatus)[keyof typeof ServiceStatus];
  fee: { label: string; value: number };
  /** The checks before it can be paid. A check without a status isn't needed. */
  security?: { type: keyof typeof TarvioServiceSecurityModulesType; status?: unknown }[];
  /** A notice about the service. */
  extraInfos?: { title: string; message: string; type?: string; customIcon?: string };
};

export type VehicleServicesInfo = {
  services: AvailableService[];
  licenseService?: AvailableService;
  ecrlvService?: AvailableService;
  renainfService?: AvailableService;
  cnhService?: AvailableService;
  isCrlvAvailable: boolean;
};

/** While the vehicle's services are unknown, the app sells nothing and shows no prices. */
export const unknownVehicleServices: VehicleServicesInfo = { services: [], isCrlvAvailable: false };

/** An entry for the document with another status is ignored. */
const STATUSES: string[] = Object.values(ServiceStatus);

export const toVehicleServicesInfo = (services: AvailableService[]): VehicleServicesInfo => {
  // If there are several entries of one type, the last one counts.
  const find = (type: AvailableService['type'], status?: AvailableService['status']) =>
    services.findLast((service) => service.type === type && (!status || service.status === status));
  const ecrlv = services.findLast(({ type, status }) => type === 'ECRLV' && STATUSES.includes(status));
  const isCrlvAvailable = ecrlv?.status === 'AVAILABLE';

  return {
    services,
    // The licensing with the document has priority over the one without it.
    licenseService:
      find('LICENCIAMENTO', 'AVAILABLE') ?? find('LICENCIAMENTO_SEM_ECRLV', 'AVAILABLE') ?? find('LICENCIAMENTO'),
    ecrlvService: ecrlv && !isCrlvAvailable ? { ...ecrlv, fee: { label: '', value: 0 } } : ecrlv,
    renainfService: find('RENAINF', 'AVAILABLE'),
    cnhService: find('CNH', 'AVAILABLE'),
    isCrlvAvailable,
  };
};
