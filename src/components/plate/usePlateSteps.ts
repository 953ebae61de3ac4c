import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';

import { type ChangePlateRefusal, readChangePlateRefusal } from './changePlateRefusal';

/** The current step of changing the vehicle. */
export type PlateStep =
  | { name: 'typing' }
  | { name: 'working'; run: () => Promise<Ending> }
  | ({ name: 'ending' } & Ending)
  | { name: 'found'; vehicle: VehicleRecord }
  | { name: 'refused'; refusal: ChangePlateRefusal };

/** The result of the work: how the loader ends, and what follows it. */
export type Ending = { mark?: 'success' | 'error'; next: PlateStep | (() => void) };

/** The steps from a typed plate to its vehicle, which the person confirms. `PlateSteps` draws them. */
export const usePlateSteps = () => {
  const [step, setStep] = useState<PlateStep>(TYPING);

  // The work starts only after the loader is visible. Otherwise the loader couldn't end.
  useEffect(() => {
    if (step.name === 'working') void step.run().then((ending) => setStep({ name: 'ending', ...ending }));
  }, [step]);

  return {
    step,
    show: setStep,
    close: () => setStep(TYPING),
    /** Covers the screen until the work has ended. `run` never fails: a failure is one of its endings. */
    work: (run: () => Promise<Ending>) => {
      Keyboard.dismiss();
      setStep({ name: 'working', run });
    },
  };
};

export type PlateStepsState = ReturnType<typeof usePlateSteps>;

const TYPING: PlateStep = { name: 'typing' };

export const foundVehicle = (vehicle: VehicleRecord, mark?: Ending['mark']): Ending => ({
  mark,
  next: { name: 'found', vehicle },
});

export const refusedPlate = (error: unknown, plate: string): Ending => ({
  mark: 'error',
  next: { name: 'refused', refusal: readChangePlateRefusal(error, plate) },
});
