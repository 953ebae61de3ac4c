import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { useEndOverServices } from './useEndOverServices';

const Main = createNativeStackNavigator();
const Flow = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();

const answer = Promise.withResolvers<void>();

const Step = () => {
  const end = useEndOverServices();
  return <Text onPress={() => void answer.promise.then(() => end('SimStack', undefined))}>Enviar</Text>;
};

const Steps = () => (
  <Flow.Navigator>
    <Flow.Screen name="Step" component={Step} />
  </Flow.Navigator>
);

const Other = () => <Text>Outra página</Text>;
const Result = () => <Text>Resultado</Text>;

it('ends a flow for who has gone elsewhere once they come back', async () => {
  await render(
    <NavigationContainer ref={navigation}>
      <Main.Navigator initialRouteName="MultiRefiStack">
        <Main.Screen name="TabOutlet" component={Other} />
        <Main.Screen name="MultiRefiStack" component={Steps} />
        <Main.Screen name="Profile" component={Other} />
        <Main.Screen name="SimStack" component={Result} />
      </Main.Navigator>
    </NavigationContainer>,
  );
  await fireEvent.press(screen.getByText('Enviar'));
  await act(() => navigation.navigate('Profile'));
  await act(() => answer.resolve());
  expect(screen.getByText('Outra página')).toBeOnTheScreen();
  await act(() => navigation.goBack());
  expect(await screen.findByText('Resultado')).toBeOnTheScreen();
  expect(navigation.getRootState()!.routes.map(({ name }) => name)).toEqual(['TabOutlet', 'SimStack']);
});
