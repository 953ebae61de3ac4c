import { useState } from 'react';

import { cnhLoaderSteps } from '@/utils/driversLicense';

import { AnimatedLoader } from '../loaders/AnimatedLoader';

type LoaderProgress = 'idle' | 'running' | 'success' | 'error';

/** The loader begins and ends with the work that it stands for. */
export const useLicenseLoader = () => {
  const [progress, setProgress] = useState<LoaderProgress>('idle');

  return {
    progress,
    isIdle: progress === 'idle',
    isRunning: progress === 'running',
    /** For the loader's end: the screen shows again. */
    rest: () => setProgress('idle'),

    run: async <Result,>(work: () => Promise<Result>) => {
      setProgress('running');
      // One that ended before it was drawn would never tell its end, and nobody could follow it.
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
  /** The next page opens after a success. */
  leadsOn?: boolean;
  onRequestClose: () => void;
  firstStep?: string;
};

/** Covers the screen while the licence service works, and ends as the request did. */
export const LicenseLoader = ({ progress, firstStep = cnhLoaderSteps[0]!, ...end }: LicenseLoaderProps) => (
  <AnimatedLoader
    {...end}
    isVisible={progress === 'running'}
    success={progress === 'success'}
    error={progress === 'error'}
    stepsString={[firstStep, ...cnhLoaderSteps.slice(1)]}
  />
);
