import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';

import { type ChangePlateRefusal, readChangePlateRefusal } from './changePlateRefusal';

/** Where a change of vehicle stands. */
export type PlateStep =
  | { name: 'typing' }
  | { name: 'working'; run: () => Promise<Ending> }
  | ({ name: 'ending' } & Ending)
  | { name: 'found'; vehicle: VehicleRecord }
  | { name: 'refused'; refusal: ChangePlateRefusal };

/** What the work comes to: the mark that the loader ends with, and what follows once it has gone. */
export type Ending = { mark?: 'success' | 'error'; next: PlateStep | (() => void) };

/** Leads from a typed plate over its look-up to the vehicle, which the person confirms. `PlateSteps` draws it. */
export const usePlateSteps = () => {
  const [step, setStep] = useState<PlateStep>(TYPING);

  // Only once the loader shows, which has to be there to end.
  useEffect(() => {
    if (step.name === 'working') void step.run().then((ending) => setStep({ name: 'ending', ...ending }));
  }, [step]);

  return {
    step,
    show: setStep,
    close: () => setStep(TYPING),
    /** Covers the screen until the work has ended. It never fails: a failure is one of its endings. */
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
