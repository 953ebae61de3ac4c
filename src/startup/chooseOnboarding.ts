import { isSauceLabs } from '@/config/isSauceLabs';
import { getTestABConfig } from '@/config/testAB';
import { reportError } from '@/platform/crashReporter';
import { getValueProposition } from '@/store/onboarding/onboarding';
import { store } from '@/store/store';

import type { StartRoute } from './startRoute';

/** Returns the first screen for people who still have to sign in or finish signing up. */
export const chooseOnboarding = async (
  useCase: 'INITIAL_SCREEN' | 'ERROR_INITIAL_SCREEN',
  configured: Promise<void>,
): Promise<StartRoute> => {
  try {
    const [texts] = await Promise.all([store.dispatch(getValueProposition('', { useCase })), configured]);
    const { onboardingLite, testABRefactoredOnboarding } = getTestABConfig();
    const hasPages = Boolean(texts?.valueProposition?.length);
    if (!hasPages && (!onboardingLite || isSauceLabs())) return { name: 'LoginPhone' };
    return { name: testABRefactoredOnboarding === 'test' ? 'RefactoredOnboarding' : 'ValueProposition' };
  } catch (error) {
    reportError('Erro ao escolher a primeira tela do cadastro', error);
    return { name: 'LoginPhone' };
  }
};
