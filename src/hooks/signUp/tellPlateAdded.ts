import { sendEvent, sendEventBraze, sendEventFirebase } from '@/analytics/analytics';

/** Tells the analytics services that the person adds a vehicle by its plate, even if that fails later. */
export const tellPlateAdded = (typed: string, source: 'Onboarding' | 'Tela de veículo') => {
  const plate = typed.toUpperCase();
  sendEvent('ADICIONOU_UM_VEICULO', { PLACA: plate, SOURCE: source });
  sendEventFirebase('app_onboarding_input', { identifier: 'placa' });
  sendEventFirebase('app_vehicle_addedNewVehicle', { plate });
  sendEventBraze('ADICIONOU_UM_VEICULO', { PLACA: plate, SOURCE: source });
};
