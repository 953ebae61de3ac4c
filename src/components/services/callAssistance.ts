import { showToast } from '@/components/toast/showToast';
import { getVehicleAssistConfig } from '@/config/vehicleAssist';
import { openAddress } from '@/platform/openAddress';

/** Calls roadside help: the partner's number, or else the general assistance number. */
export const callAssistance = (partnerNumber?: string) => {
  const { callAssitButtonTel } =
    getVehicleAssistConfig().screens.ServicesScreen.AssistenciaCard.vehicleAssistActiveCard;
  const number = digitsOf(partnerNumber) || digitsOf(callAssitButtonTel);
  // Some devices can't call. Then the person sees the number and can use another phone.
  openAddress(`tel:${number}`).catch(() => showToast('error', `Ligue para ${number}`));
};

export const digitsOf = (number = '') => number.replace(/[^\d+]/g, '');
