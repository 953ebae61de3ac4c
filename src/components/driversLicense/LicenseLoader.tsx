import { useState } from 'react';

import { cnhLoaderSteps } from '@/utils/driversLicense';

import { AnimatedLoader } from '../loaders/AnimatedLoader';

type LoaderProgress = 'idle' | 'running' | 'success' | 'error';

/** The loader starts and ends together with the work. */
export const useLicenseLoader = () => {
  const [progress, setProgress] = useState<LoaderProgress>('idle');

  return {
    progress,
    isIdle: progress === 'idle',
    isRunning: progress === 'running',
    /** Called when the loader has ended. The screen is visible again. */
    rest: () => setProgress('idle'),

    run: async <Result,>(work: () => Promise<Result>) => {
      setProgress('running');
      // If the work ended before the loader was drawn, the loader would never report its end, and the person would see
      // nothing of it.
      const isSeen = new Promise((done) => setTimeout(done, SHORTEST));
      try {
        const result = await work();
        await isSeen;
        setProgress('success');
        return result;
      } catch (error) {
        await isSeen;
        setProgress('error');
        throw error;
      }
    },
  };
};

const SHORTEST = 300;

type LicenseLoaderProps = {
  progress: LoaderProgress;
  /** True if the next page opens after a success. */
  leadsOn?: boolean;
  onRequestClose: () => void;
  firstStep?: string;
};

/** Covers the screen while the licence service works. It ends with the request's result. */
export const LicenseLoader = ({ progress, firstStep = cnhLoaderSteps[0]!, ...end }: LicenseLoaderProps) => (
  <AnimatedLoader
    {...end}
    isVisible={progress === 'running'}
    success={progress === 'success'}
    error={progress === 'error'}
    stepsString={[firstStep, ...cnhLoaderSteps.slice(1)]}
  />
);
