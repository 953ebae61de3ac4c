import { ServiceStatus, ServiceTypes, type TarvioServiceSecurityModulesType } from '../serviceEnums';

/** One service that the app sells for a vehicle. Fees are centavos. */
export type AvailableService = {
  type: keyof typeof ServiceTypes;
  status: (typeof ServiceStatus)[keyof typeof ServiceStatus];
  fee: { label: string; value: number };
  /** What it asks for before it can be paid; a step whose status isn't set asks for nothing. */
  security?: { type: keyof typeof TarvioServiceSecurityModulesType; status?: unknown }[];
  /** A notice about it. */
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

/** Nothing is sold, and nothing has a price, while nobody knows the vehicle's services. */
export const unknownVehicleServices: VehicleServicesInfo = { services: [], isCrlvAvailable: false };

/** A document's entry that says anything else is none. */
const STATUSES: string[] = Object.values(ServiceStatus);

export const toVehicleServicesInfo = (services: AvailableService[]): VehicleServicesInfo => {
  // Of several entries of a type the last one holds.
  const find = (type: AvailableService['type'], status?: AvailableService['status']) =>
    services.findLast((service) => service.type === type && (!status || service.status === status));
  const ecrlv = services.findLast(({ type, status }) => type === 'ECRLV' && STATUSES.includes(status));
  const isCrlvAvailable = ecrlv?.status === 'AVAILABLE';

  return {
    services,
    // The licensing that brings the document is sold before the one without it.
    licenseService:
      find('LICENCIAMENTO', 'AVAILABLE') ?? find('LICENCIAMENTO_SEM_ECRLV', 'AVAILABLE') ?? find('LICENCIAMENTO'),
    ecrlvService: ecrlv && !isCrlvAvailable ? { ...ecrlv, fee: { label: '', value: 0 } } : ecrlv,
    renainfService: find('RENAINF', 'AVAILABLE'),
    cnhService: find('CNH', 'AVAILABLE'),
    isCrlvAvailable,
  };
};
