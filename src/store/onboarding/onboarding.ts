import { defaultOnboardingTexts, type OnboardingTexts } from '@/api/onboarding/onboardingTexts';
import { valuePropositionApi } from '@/api/onboarding/valuePropositionApi';
import type { TracingOptions } from '@/api/tracing/tracing';

import { reducerOf } from '../reducer';
import type { Thunk } from '../store';

export type OnboardingState = OnboardingTexts & {
  selectedUseCase: string;
  showVehicleConfirmation: boolean;
  completedOnboarding: boolean;
};

export type OnboardingAction =
  | { type: 'VALUE_PROPOSITION_START' | 'VALUE_PROPOSITION_ERROR' }
  | { type: 'VALUE_PROPOSITION_SUCCESS'; onboarding?: Partial<OnboardingTexts> }
  | { type: 'SET_COMPLETED_ONBOARDING'; completedOnboarding: true };

const initialState: OnboardingState = {
  ...defaultOnboardingTexts,
  selectedUseCase: '',
  showVehicleConfirmation: false,
  completedOnboarding: false,
};

export const onboarding = reducerOf<OnboardingState, OnboardingAction>(initialState, {
  // A step that the answer leaves out keeps its texts.
  VALUE_PROPOSITION_SUCCESS: (state, { onboarding: texts }) => ({
    ...state,
    ...texts,
    setupMoment: { ...state.setupMoment, ...texts?.setupMoment },
  }),
  SET_COMPLETED_ONBOARDING: (state, { completedOnboarding }) => ({ ...state, completedOnboarding }),
});

export const setCompletedOnboarding = (): OnboardingAction => ({
  type: 'SET_COMPLETED_ONBOARDING',
  completedOnboarding: true,
});

/** Loads the onboarding texts. Without an answer the built-in ones serve, so this never fails. */
export const getValueProposition =
  (adGroup: string, tracing?: TracingOptions): Thunk<Promise<Partial<OnboardingTexts> | undefined>> =>
  async (dispatch) => {
    dispatch({ type: 'VALUE_PROPOSITION_START' });
    try {
      const { onboarding: texts } = (await valuePropositionApi.getValueProposition(adGroup, tracing)).data;
      dispatch({ type: 'VALUE_PROPOSITION_SUCCESS', onboarding: texts });
      return texts;
    } catch {
      dispatch({ type: 'VALUE_PROPOSITION_ERROR' });
      return {};
    }
  };
