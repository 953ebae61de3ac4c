import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen, userEvent } from '@testing-library/react-native';

import { SimpleHeader } from './SimpleHeader';
import { SubpageHeader } from './SubpageHeader';

const Stack = createNativeStackNavigator();

const Orders = () => null;

const headers = {
  SimpleHeader: () => <SimpleHeader title="Pagamento" />,
  SubpageHeader: () => <SubpageHeader title="Pagamento" />,
  'SubpageHeader without an icon': () => <SubpageHeader title="Pagamento" leftIcon="" />,
};

it.each(Object.entries(headers))('goes back one screen from %s', async (_, Header) => {
  const navigation = createNavigationContainerRef();
  await render(
    <NavigationContainer
      ref={navigation}
      initialState={{ index: 1, routes: [{ name: 'Pedidos' }, { name: 'Pagamento' }] }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Pedidos" component={Orders} />
        <Stack.Screen name="Pagamento" component={Header} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  await userEvent.press(screen.getByRole('button', { name: 'Voltar' }));
  expect(navigation.getCurrentRoute()?.name).toBe('Pedidos');
});
