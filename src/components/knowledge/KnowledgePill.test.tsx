import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { backend } from '@test/backend';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';

import { sendWaitingEvents } from '@/analytics/analytics';

import { KnowledgePill } from './KnowledgePill';

const navigation = createNavigationContainerRef();
const Stack = createNativeStackNavigator();

const Screen = () => (
  <View>
    <KnowledgePill screen="HOME" component="TOP_DEBITS_LIST" />
    <KnowledgePill screen="HOME" component="CARD_OF_HOME" disabled />
    <KnowledgePill screen="CRLV" component="TOP" />
  </View>
);

const open = () =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Screen} />
        <Stack.Screen name="KnowledgePillsScreen" component={View} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

const pill = (place: string, component: string, message: string) => ({ screen: place, component, message });

it('shows the first text for its place, and a press on it leads to the explanation', async () => {
  await setRemoteValues({
    knowledge_pill_config: {
      pills: [
        pill('Home', 'TOP_DEBITS_LIST', 'Outro lugar'),
        pill('HOME', 'TOP_DEBITS_LIST', 'O que é o licenciamento?'),
        pill('HOME', 'TOP_DEBITS_LIST', 'Tarde demais'),
        pill('HOME', 'CARD_OF_HOME', 'Só para ler'),
        pill('CRLV', 'TOP', ''),
      ],
    },
  });
  await open();
  expect(screen.queryByText(/Outro lugar|Tarde demais/)).toBeNull();

  await fireEvent.press(screen.getByText('Só para ler'));
  expect(navigation.getCurrentRoute()?.name).toBe('Home');

  await fireEvent.press(screen.getByText('O que é o licenciamento?'));
  expect(navigation.getCurrentRoute()?.name).toBe('KnowledgePillsScreen');
  await sendWaitingEvents();
  await waitFor(() =>
    expect(backend.events.amplitude).toMatchObject([
      {
        event: 'Clicou na pilula de conhecimento',
        properties: { Tela: 'HOME', Tipo: 'O que é o licenciamento?', Card: 'TOP_DEBITS_LIST' },
      },
    ]),
  );
});

it('shows nothing where the configuration can not be read', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  await setRemoteValues({ knowledge_pill_config: '{' });
  await open();

  expect(screen.queryAllByRole('button')).toEqual([]);
});
