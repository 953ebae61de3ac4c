import { cnhLoaderSteps } from '@/utils/driversLicense';

import { AnimatedLoader } from '../loaders/AnimatedLoader';

/** How far a request has come that the person waits for. */
export type LoaderProgress = 'idle' | 'running' | 'success' | 'error';

type LicenseLoaderProps = { progress: LoaderProgress; onRequestClose?: () => void; firstStep?: string };

/** Covers the screen while the licence service works, and ends as the request did. */
export const LicenseLoader = ({ progress, onRequestClose, firstStep = cnhLoaderSteps[0]! }: LicenseLoaderProps) => (
  <AnimatedLoader
    isVisible={progress === 'running'}
    success={progress === 'success'}
    error={progress === 'error'}
    onRequestClose={onRequestClose}
    stepsString={[firstStep, ...cnhLoaderSteps.slice(1)]}
  />
);
