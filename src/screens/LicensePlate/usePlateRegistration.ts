import { useState } from 'react';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import type { SavePlate } from '@/api/plate/savePlateApi';
import { readConvertedVehicle } from '@/api/vehicle/vehicleLookup';
import { getPlateRefusal, NEEDS_RENAVAM, type PlateRefusal } from '@/components/vehicle/plateRefusal';
import { showSavedVehicle } from '@/hooks/user/showSavedVehicle';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';
import { useSavePlateMutation } from '@/hooks/vehicle/useSavePlateMutation';
import { httpStatus } from '@/platform/http';

/**
 * Saves a plate as the person's own, and returns the saved plate. It may differ from the typed one, because an older plate
 * may have been converted. After a refusal, the person's vehicle and the typed text stay.
 */
export const usePlateRegistration = () => {
  const { mutateAsync: savePlate } = useSavePlateMutation();
  const { reset: forgetLookup } = useFetchVehicleMutation();
  const [isSaving, setSaving] = useState(false);
  const [refusal, setRefusal] = useState<PlateRefusal>();
  const [unknownPlate, setUnknownPlate] = useState('');

  const save = async (request: SavePlate) => {
    try {
      await savePlate(request);
      return request.plate;
    } catch (error) {
      tellRefused(request.plate, httpStatus(error));
      const converted = readConvertedVehicle(error);
      if (!converted) throw error;
      await savePlate({ ...request, plate: converted.licensePlate });
      return converted.licensePlate;
    }
  };

  const register = async (request: SavePlate) => {
    setSaving(true);
    setRefusal(undefined);
    try {
      const plate = await save(request);
      forgetLookup();
      await showSavedVehicle(request.tracingOptions);
      return plate;
    } catch (error) {
      setRefusal(getPlateRefusal(error));
      if (httpStatus(error) === NEEDS_RENAVAM) setUnknownPlate(request.plate);
      return undefined;
    } finally {
      setSaving(false);
    }
  };

  return {
    register,
    isSaving,
    refusal,
    forgetRefusal: () => setRefusal(undefined),
    /** The plate that the services didn't find. With the RENAVAM, they may find it. */
    unknownPlate,
  };
};

const tellRefused = (typed: string, status?: number) => {
  const plate = typed.toUpperCase();
  sendEvent('VISUALIZOU_TELA_ERRO_AO_CADASTRAR_PLACA', { PLACA: plate, STATUS_DO_ERRO: status });
  sendEventFirebase('app_onboarding_screenView', { identifier: 'plateError', plate, error_status: status });
};
