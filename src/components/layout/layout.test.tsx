/*
 * Checks how ServicesLayout handles its back and main buttons, and how Footer follows the
 * keyboard. The frame runs in a real navigator, so going back shows in the current route. For
 * Footer, the test calls the registered keyboard handlers itself, and the change reaches the
 * component through the store.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Keyboard, Text } from 'react-native';

import { store } from '@/store/store';
import { keyboardDown } from '@/store/ui/ui';

import { Footer } from './Footer';
import { keyboardListeners } from './keyboardListeners';
import { ServicesLayout } from './ServicesLayout';

const Stack = createNativeStackNavigator();

/** Opens the frame on a screen that has another one before it. */
const openFrame = async (props: ComponentProps<typeof ServicesLayout>) => {
  const navigation = createNavigationContainerRef();
  await render(
    <NavigationContainer
      ref={navigation}
      initialState={{ index: 1, routes: [{ name: 'Ofertas' }, { name: 'Seguro' }] }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Ofertas">{() => null}</Stack.Screen>
        <Stack.Screen name="Seguro">{() => <ServicesLayout {...props} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets a test ask which route is current after a press.
  return navigation;
};

it.each([
  ['runs what its screen asks for, then goes back', true, 'Ofertas'],
  ['leaves the way back to its screen where it may not go', false, 'Seguro'],
])('%s', async (_, canGoBack, place) => {
  const onPressBackButton = jest.fn();
  const navigation = await openFrame({ canGoBack, onPressBackButton });
  await userEvent.press(screen.getByRole('button', { name: 'Voltar' }));
  expect(onPressBackButton).toHaveBeenCalledTimes(1);
  expect(navigation.getCurrentRoute()?.name).toBe(place);
});

it('takes no press while the button loads, unless its own props say otherwise', async () => {
  const onPressFixedButton = jest.fn();
  // The null title falls back to 'Avançar', the name by which the button is found below.
  const button = { onPressFixedButton, buttonTitle: null, isLoading: true, disableSubpageHeader: true };
  await openFrame(button);
  await userEvent.press(screen.getByRole('button', { name: 'Avançar' }));
  expect(onPressFixedButton).not.toHaveBeenCalled();

  await screen.unmount();
  // callToActionProps are spread last on the button, so this isLoading and title replace those of
  // the frame, and the press gets through.
  await openFrame({ ...button, callToActionProps: { isLoading: false, title: 'Contratar' } });
  await userEvent.press(screen.getByRole('button', { name: 'Contratar' }));
  expect(onPressFixedButton).toHaveBeenCalledTimes(1);
});

it('gives way to the keyboard, or comes with it', async () => {
  // The spy must be there before registerListeners runs, or its calls would lack the handlers that
  // tell looks up.
  const listen = jest.spyOn(Keyboard, 'addListener');
  keyboardListeners.registerListeners(store);
  // Runs the first handler registered for that event. The handlers ignore the event, so an empty
  // object will do, and act lets the footers draw again before the next check.
  const tell = (name: string) => act(() => listen.mock.calls.find(([event]) => event === name)?.[1]({} as never));

  await render(
    <>
      <Footer hideOnKeyboardUp>
        <Text>Próximo</Text>
      </Footer>
      <Footer onlyOnKeyboardUp>
        <Text>Pronto</Text>
      </Footer>
    </>,
  );
  // With the keyboard down, only onlyOnKeyboardUp counts, so the first footer shows and this one
  // draws nothing.
  expect(screen.queryByText('Pronto')).toBeNull();

  await tell('keyboardDidShow');
  expect(screen.queryByText('Próximo')).toBeNull();
  expect(screen.getByText('Pronto')).toBeOnTheScreen();

  await tell('keyboardDidHide');
  expect(screen.getByText('Próximo')).toBeOnTheScreen();
  store.dispatch(keyboardDown());
});
