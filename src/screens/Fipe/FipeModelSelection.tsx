import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { logEvent } from '@/analytics/analytics';
import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { FipeErrorScreen, kindOf } from './FipeErrorScreen';
import { FipeLoader, FipePage } from './FipePage';
import { HeaderScreen, ListOptions } from './ListOptions';
import { useChooseVersion } from './useChooseVersion';

/** Finds the vehicle's version. If several match the plate, the person chooses one. */
export const FipeModelSelection = () => {
  const vehicle = useVehicle();
  const lookup = useFipeByLicensePlate();
  const { choose, isAsking, hasFailed, forgetFailure } = useChooseVersion();
  const isFocused = useIsFocused();

  const { fipeModelsAndCodes: models = [], vehicle: found } = lookup.data ?? {};
  const hasVehicle = vehicle.isLoading || vehicle.isError || vehicle.data.licensePlate;
  const isUnknown = !hasVehicle || (found && (found.vehicleType === 0 || models.length === 0));
  const only = !isUnknown && models.length === 1 ? models[0]!.value : undefined;

  const chooseOnly = useEffectEvent((code: string) => void choose(code, true));
  useEffect(() => {
    if (only && isFocused) chooseOnly(only);
  }, [only, isFocused]);

  const count = models.length;
  useEffect(() => {
    if (count > 1 && isFocused) logEvent('VISUALIZOU_A_TELA_DE_INPUT_DE_MODELO', { QUANTIDADE_DE_MODELOS: count });
  }, [count, isFocused]);

  const isBroken = vehicle.isError || (lookup.isError && !lookup.isFetching) || hasFailed;
  const retry = () => {
    if (vehicle.isError) void vehicle.refetch();
    else if (lookup.isError) void lookup.refetch();
    else if (only) void choose(only, true);
    else forgetFailure();
  };
  const isLoading = !isBroken && !isUnknown && (!found || isAsking || Boolean(only));

  return (
    <FipePage title="Seleção de versão">
      <FipeLoader isVisible={isLoading && isFocused} />
      {isUnknown ? (
        <FipeErrorScreen errorType="noFipeCode" />
      ) : isBroken ? (
        <FipeErrorScreen errorType={kindOf(lookup.error)} onRetry={retry} />
      ) : isLoading ? null : (
        <>
          <HeaderScreen />
          <ListOptions data={models} onPressItem={({ value }) => void choose(value)} />
        </>
      )}
    </FipePage>
  );
};
