import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { MainRoute } from '@/navigation/routes';

import { useOpenHome } from '../home/useOpenHome';
import { getNameStep, getSignUpStage } from '../signUp/getSignUpStage';

const SIGN_IN_STEPS: string[] = ['LoginPhone', 'LoginSMSCode'] satisfies MainRoute[];

/**
 * Leads somebody who has signed in to their next step. The sign-in itself leaves the way back, and whoever comes to it
 * all the same, through the browser's history or a card, is led on at once: nobody signs in twice.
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
