import { remoteConfig } from '@/platform/remoteConfig';

/** The experiments that decide the way through the app, by their remote keys. */
const SWITCHES = {
  onboardingLite: 'test_ab_onboarding_lite',
  cardDebitsOnboarding: 'test_ab_card_debits_onboarding',
} as const;

export const getTestABConfig = () =>
  Object.fromEntries(
    Object.entries(SWITCHES).map(([name, key]) => [name, remoteConfig.getValue(key) === true]),
  ) as Record<keyof typeof SWITCHES, boolean>;
