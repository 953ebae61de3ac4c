import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';

import { ChangePlateErrorDrawer } from './ChangePlateErrorDrawer';
import type { ChangePlateRefusal } from './changePlateRefusal';
import { ConfirmDrawer } from './ConfirmDrawer';
import { PlateLoader } from './PlateLoader';
import type { PlateStepsState } from './usePlateSteps';

type PlateStepsProps = PlateStepsState & {
  /** The screen's name for the analytics of the confirmation. Without it, the current screen's name. */
  origin?: string;
  onConfirm: (vehicle: VehicleRecord) => void;
  /**
   * Called when the person presses the main button of a refusal. If the refusal came with a vehicle, that vehicle is shown
   * for confirmation.
   */
  onAcceptRefusal?: (refusal: ChangePlateRefusal) => void;
};

/** The loader and the drawers over a screen with a plate field. */
export const PlateSteps = ({ step, show, close, origin, onConfirm, onAcceptRefusal }: PlateStepsProps) => {
  const mark = step.name === 'ending' ? step.mark : undefined;

  const goOn = () => {
    if (step.name !== 'ending') return;
    if (typeof step.next !== 'function') return show(step.next);
    close();
    step.next();
  };

  const acceptRefusal = (refusal: ChangePlateRefusal) => {
    if (refusal.converted) show({ name: 'found', vehicle: refusal.converted });
    else close();
    onAcceptRefusal?.(refusal);
  };

  return (
    <>
      <PlateLoader
        isVisible={step.name === 'working'}
        success={mark === 'success'}
        error={mark === 'error'}
        onRequestClose={goOn}
      />
      {step.name === 'found' && (
        <ConfirmDrawer
          isVisible
          vehicle={step.vehicle}
          screenUserCameFrom={origin}
          handleConfirm={() => onConfirm(step.vehicle)}
          handleCloseDrawer={close}
        />
      )}
      {step.name === 'refused' && (
        <ChangePlateErrorDrawer
          refusal={step.refusal}
          onAccept={() => acceptRefusal(step.refusal)}
          handleCloseDrawer={close}
        />
      )}
    </>
  );
};
