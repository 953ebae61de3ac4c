import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render, renderHook } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { Text } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { setToken } from '@/api/auth/token';
import { App } from '@/App';
import type { MainRoute, MainStackParams, TabRoute } from '@/navigation/routes';
import { ServerData } from '@/navigation/ServerData';
import { getMMKVInstance } from '@/platform/fastStore';
import { forgetUserData } from '@/platform/personState';
import { store } from '@/store/store';
import { verifyUser } from '@/store/user/actions';

import type { User } from '../backend/seed/seed';
import { makeToken } from '../backend/signedIn';
import { backend } from './backend';

/** Opens the whole app on a route, as if the person had gone there. */
export const mount = <Name extends MainRoute>(name: Name, params?: MainStackParams[Name]) =>
  render(<App initialState={{ routes: [{ name, params }] }} />);

/** The same with the tabs below, as for a person who came from Home. */
export const mountOverTabs = (name: MainRoute) =>
  render(<App initialState={{ index: 1, routes: [{ name: 'TabOutlet' }, { name }] }} />);

/** Opens the app as a person does. The start decides on the screen. */
export const openApp = () => render(<App />);

/** Opens the app anew, as a reload does: only what the device has stored is left. */
export const reload = async () => {
  await cleanup();
  const stored = getMMKVInstance();
  const entries = stored
    .getAllKeys()
    .map((key) => [key, stored.getString(key) ?? stored.getNumber(key) ?? stored.getBoolean(key)!] as const);
  await forgetUserData();
  store.dispatch({ type: 'LOGOUT_SUCCESS' });
  for (const [key, value] of entries) stored.set(key, value);
  return openApp();
};

const Stack = createNativeStackNavigator();

/**
 * Shows a component as if it were part of that route's screen. The routes to which it leads show only their names and
 * params.
 */
export const mountUnder = (
  route: MainRoute | TabRoute,
  piece: ReactElement,
  leadsTo: MainRoute[] = [],
  params?: object,
) =>
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name={route} initialParams={params}>
            {() => <ServerData>{piece}</ServerData>}
          </Stack.Screen>
          {leadsTo.map((name) => (
            <Stack.Screen key={name} name={name}>
              {({ route: { params: given } }) => (
                <>
                  <Text>{name}</Text>
                  {given && <Text>{JSON.stringify(given)}</Text>}
                </>
              )}
            </Stack.Screen>
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );

type Provider = (props: { children: ReactNode }) => ReactNode;

/** Runs a hook that no screen uses yet, with the app's server data and other providers. */
export const openHook = <Result,>(useHook: () => Result, Within: Provider = ({ children }) => children) =>
  renderHook(useHook, {
    wrapper: ({ children }) => (
      <ServerData>
        <Within>{children}</Within>
      </ServerData>
    ),
  });

/** Signs in a person who finished the sign-up. With a plate, they have that vehicle from the seed. */
export const signIn = async ({ plate, ...fields }: Partial<User> & { plate?: string } = {}) => {
  const vehicle = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate);
  const user: User = {
    id: 'usuario-de-teste',
    phone: '11987654321',
    name: 'Maria Souza',
    completedOnboarding: true,
    vehicleIds: vehicle ? [vehicle.id] : [],
    lastVehicleId: vehicle?.id,
    ...fields,
  };
  // Whoever signs in again has done something meanwhile.
  if (!backend.db.users[user.phone]) backend.settle();
  backend.db.users[user.phone] = user;
  await setToken(makeToken(user.id));
  // A screen that is already open gets the change too.
  await act(() => store.dispatch(verifyUser()));
  return user;
};
