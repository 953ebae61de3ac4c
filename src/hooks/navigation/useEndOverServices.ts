import { CommonActions, type NavigationProp, useNavigation } from '@react-navigation/native';

import type { MainStackParams } from '@/navigation/routes';

import { goBackAndOn } from './goBackAndOn';

const SERVICES = { screen: 'ServicesScreen' } as const;

/**
 * Ends a flow of steps on a screen of the main stack, which shows the result. Only the services are below it. If the person
 * has gone to another screen meanwhile, they see the result when they return to the flow.
 */
export const useEndOverServices = () => {
  const main = useNavigation().getParent<NavigationProp<MainStackParams>>();

  return <Name extends keyof MainStackParams>(name: Name, params: MainStackParams[Name]) => {
    const end = () =>
      goBackAndOn(
        () => main.navigate('TabOutlet', SERVICES, { pop: true }),
        () =>
          main.dispatch((state) => {
            const routes = [
              { name: 'TabOutlet', params: SERVICES },
              { name, params },
            ];
            return CommonActions.reset({ ...state, index: 1, routes } as never);
          }),
      );
    if (main.isFocused()) return end();
    const stopWaiting = main.addListener('focus', () => {
      stopWaiting();
      setTimeout(end);
    });
  };
};
