import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { MainRoute } from '@/navigation/routes';

import { useOpenHome } from '../home/useOpenHome';
import { getNameStep, getSignUpStage } from '../signUp/getSignUpStage';

const SIGN_IN_STEPS: string[] = ['LoginPhone', 'LoginSMSCode'] satisfies MainRoute[];

/**
 * Opens the next step for a signed-in person, and removes the sign-in from the stack. If they return to the sign-in through
 * the browser's history or a card, the next step opens at once. So nobody signs in twice.
 */
export const useLeaveSignIn = () => {
  const navigation = useNavigation();
  const openHome = useOpenHome();

  const leave = () => {
    if (getSignUpStage() === 'named') return openHome({ cameFromOnboard: false });
    navigation.dispatch((state) => {
      const before = state.routes.filter(({ name }) => !SIGN_IN_STEPS.includes(name));
      const routes = [...before, { name: getNameStep() }];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as never);
    });
  };

  const leaveIfKnown = useEffectEvent(() => {
    if (getSignUpStage() !== 'signedOut' && navigation.isFocused()) leave();
  });

  useEffect(() => {
    leaveIfKnown();
    return navigation.addListener('focus', leaveIfKnown);
  }, [navigation]);

  return leave;
};
