import { defaultOnboardingTexts, type OnboardingTexts } from '@/api/onboarding/onboardingTexts';
import { valuePropositionApi } from '@/api/onboarding/valuePropositionApi';
import type { TracingOptions } from '@/api/tracing/tracing';

import { announced } from '../announced';
import { reducerOf } from '../reducer';
import type { Thunk } from '../store';

/** What the person wants from the app, as they said before signing in. */
export type UseCaseChoice = 'DEBITOS' | 'Veículo' | 'CNH' | 'CRLV';

export type OnboardingState = OnboardingTexts & {
  selectedUseCase: UseCaseChoice | '';
  showVehicleConfirmation: boolean;
  completedOnboarding: boolean;
};

export type OnboardingAction =
  | { type: 'VALUE_PROPOSITION_SUCCESS'; onboarding?: OnboardingAnswer }
  | { type: 'SELECT_VALUE_PROPOSITION'; useCase: UseCaseChoice }
  | { type: 'SET_SHOW_VEHICLE_CONFIRMATION'; showVehicleConfirmation: boolean }
  | { type: 'SET_COMPLETED_ONBOARDING'; completedOnboarding: true };

type OnboardingAnswer = Partial<OnboardingTexts>;

const initialState: OnboardingState = {
  ...defaultOnboardingTexts,
  selectedUseCase: '',
  showVehicleConfirmation: false,
  completedOnboarding: false,
};

export const onboarding = reducerOf<OnboardingState, OnboardingAction>(initialState, {
  VALUE_PROPOSITION_SUCCESS: (state, { onboarding: texts }) => ({
    ...state,
    ...texts,
    setupMoment: withTexts(state.setupMoment, texts?.setupMoment),
  }),
  SELECT_VALUE_PROPOSITION: (state, { useCase }) => ({ ...state, selectedUseCase: useCase }),
  SET_SHOW_VEHICLE_CONFIRMATION: (state, { showVehicleConfirmation }) => ({ ...state, showVehicleConfirmation }),
  SET_COMPLETED_ONBOARDING: (state, { completedOnboarding }) => ({ ...state, completedOnboarding }),
});

/** Puts the answer's texts into the steps. Texts that are missing in the answer stay. */
const withTexts = (steps: OnboardingTexts['setupMoment'], answer: Partial<OnboardingTexts['setupMoment']> = {}) =>
  Object.fromEntries(
    Object.entries(steps).map(([name, step]) => [name, { ...step, ...answer[name as keyof typeof answer] }]),
  ) as OnboardingTexts['setupMoment'];

export const selectUseCase = (useCase: UseCaseChoice): OnboardingAction => ({
  type: 'SELECT_VALUE_PROPOSITION',
  useCase,
});

/** Makes Home ask whether the vehicle is the right one. */
export const setShowVehicleConfirmation = (showVehicleConfirmation: boolean): OnboardingAction => ({
  type: 'SET_SHOW_VEHICLE_CONFIRMATION',
  showVehicleConfirmation,
});

export const setCompletedOnboarding = (): OnboardingAction => ({
  type: 'SET_COMPLETED_ONBOARDING',
  completedOnboarding: true,
});

/** Loads the onboarding texts. Without an answer the app uses the built-in ones, so this never fails. */
export const getValueProposition =
  (adGroup: string, tracing?: TracingOptions): Thunk<Promise<OnboardingAnswer | undefined>> =>
  async (dispatch) =>
    dispatch(
      announced('VALUE_PROPOSITION', async () => {
        const { onboarding: texts } = (await valuePropositionApi.getValueProposition(adGroup, tracing)).data;
        dispatch({ type: 'VALUE_PROPOSITION_SUCCESS', onboarding: texts });
        return texts;
      }),
    ).catch(() => ({}));
