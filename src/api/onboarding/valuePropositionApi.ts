import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { OnboardingTexts } from './onboardingTexts';

/** The person sees only the launch picture during this request. */
const LONGEST_WAIT = 2000;

export const valuePropositionApi = {
  getValueProposition: (adGroup: string, tracing?: TracingOptions) =>
    gateway.get<{ onboarding?: Partial<OnboardingTexts> }>(path`/onboarding/value-proposition?adGroup=${adGroup}`, {
      tracing,
      signed: false,
      timeout: LONGEST_WAIT,
    }),
};
