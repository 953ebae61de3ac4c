import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';

import { Unanswered } from '@/components/layout/Unanswered';

import { CardPlace, type HomePhase } from './CardPlace';

const AT_START = { isArranging: true, isStarting: true };
const LATER = { isArranging: false, isStarting: false };

const place = (phase: HomePhase, isAnswered = true) => (
  <View testID="home">
    <CardPlace name="Pedido" phase={phase}>
      <Text>Seu pedido</Text>
      {!isAnswered && <Unanswered />}
    </CardPlace>
  </View>
);

const layOut = (height: number) =>
  fireEvent(screen.getByText('Seu pedido', { includeHiddenElements: true }).parent!, 'layout', {
    nativeEvent: { layout: { height } },
  });

const room = () => screen.getByTestId('home').children[0];

it('holds a card that comes late until Home is looked at anew, and then keeps room for it until it has answered', async () => {
  const { rerender, unmount } = await render(place(AT_START));
  await layOut(0);
  await rerender(place(LATER));
  await layOut(180);
  expect(screen.queryByText('Seu pedido')).toBeNull();

  await rerender(place({ ...LATER, isArranging: true }));
  expect(screen.getByText('Seu pedido')).toBeOnTheScreen();
  await layOut(180);
  await rerender(place(LATER));
  expect(screen.getByText('Seu pedido')).toBeOnTheScreen();
  await unmount();

  const next = await render(place(AT_START, false));
  expect(room()).toHaveStyle({ minHeight: 180 });
  await layOut(0);
  await next.rerender(place(LATER, false));
  expect(room()).toHaveStyle({ minHeight: 180 });

  jest.useFakeTimers();
  await next.rerender(place(LATER));
  await act(() => jest.runAllTimers());
  jest.useRealTimers();
  expect(room()).toHaveStyle({ height: 0 });
});
