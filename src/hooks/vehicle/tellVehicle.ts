import { setUserProperties, setUserPropertiesBraze, setUxcamUserProperties } from '@/analytics/analytics';
import { checkIpvaDate } from '@/analytics/checkIpvaDate';
import type { VehicleAnswer } from '@/api/vehicle/vehicleRecord';

/** Tells the analytics services about the person's vehicle. */
export const tellVehicleFound = (vehicle: VehicleAnswer) => {
  const { licensePlate, brand, model, fuel, uf } = vehicle;
  setUserProperties({ ENCONTROU_VEICULO: true, PLACA: licensePlate, VEICULO_UF: uf });
  setUserPropertiesBraze('MODELO', model?.split(' ')[0]);
  setUserPropertiesBraze('COMBUSTIVEL', fuel);
  setUserPropertiesBraze('MARCA', brand);
  setUserPropertiesBraze('ESTADO_VEICULO', uf);
  setUserPropertiesBraze('PLACA', licensePlate);
  setUxcamUserProperties('ESTADO_VEICULO', uf);
  setUxcamUserProperties('PLACA', licensePlate);
  checkIpvaDate(vehicle);
};

export const tellVehicleMissing = () => setUserProperties({ ENCONTROU_VEICULO: false });
