import { showToast } from '@/components/toast/showToast';
import { getVehicleAssistConfig } from '@/config/vehicleAssist';
import { openAddress } from '@/platform/openAddress';

/** Calls for help with the vehicle: at the partner's number, or else at the assistance's own line. */
export const callAssistance = (partnerNumber?: string) => {
  const { callAssitButtonTel } =
    getVehicleAssistConfig().screens.ServicesScreen.AssistenciaCard.vehicleAssistActiveCard;
  const number = digitsOf(partnerNumber) || digitsOf(callAssitButtonTel);
  // Not every device can call, but there is another one at hand.
  openAddress(`tel:${number}`).catch(() => showToast('error', `Ligue para ${number}`));
};

export const digitsOf = (number = '') => number.replace(/[^\d+]/g, '');
