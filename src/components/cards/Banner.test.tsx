import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { Banner } from './Banner';

const Stack = createNativeStackNavigator();

const pressBanner = async (props: Partial<ComponentProps<typeof Banner>>) => {
  const navigation = createNavigationContainerRef();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => <Banner title="Tabela Fipe" {...props} />}</Stack.Screen>
        <Stack.Screen name="FipeModelSelection">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await userEvent.press(screen.getByText('Tabela Fipe'));
  return navigation.getCurrentRoute();
};

it('leads to a route with its params, or to a path in the app', async () => {
  const params = { previousRoute: 'Home' };
  const link = { screen: 'FipeModelSelection', params } as const;
  expect(await pressBanner({ link })).toMatchObject({ name: 'FipeModelSelection', params });
  await screen.unmount();
  expect(await pressBanner({ link: 'FipeModelSelection' })).toMatchObject({ name: 'FipeModelSelection' });
});

it('does not lead on where what comes first fails', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  const onPress = () => Promise.reject(new Error('Sem conexão'));
  expect(await pressBanner({ link: { screen: 'FipeModelSelection' }, onPress })).toMatchObject({ name: 'Home' });
});
