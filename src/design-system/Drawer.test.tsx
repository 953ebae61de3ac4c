import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Drawer } from './Drawer';
import { SimpleDrawer } from './SimpleDrawer';

const open = async (props?: object) => {
  const close = jest.fn();
  await render(
    <Drawer isVisible handleCloseDrawer={close} {...props}>
      <Text>Conteúdo</Text>
    </Drawer>,
  );
  return close;
};

const touchAt = (pageY: number) => ({ nativeEvent: { pageX: 0, pageY } });

const swipe = async (distance: number) => {
  const sheet = screen.getByText('Conteúdo');
  await fireEvent(sheet, 'startShouldSetResponderCapture', touchAt(300));
  await fireEvent(sheet, 'responderMove', touchAt(300 + distance));
  await fireEvent(sheet, 'responderRelease', touchAt(300 + distance));
};

it.each([
  ['the handle', () => fireEvent.press(screen.getByRole('button', { name: 'Fechar' }))],
  ['the backdrop', () => fireEvent.press(screen.getByTestId('modal-backdrop', { includeHiddenElements: true }))],
  ['a swipe down', () => swipe(201)],
  ["the phone's back button", () => fireEvent(screen.getByTestId('modal-layer'), 'requestClose')],
])('asks once to be closed by %s', async (_, act) => {
  const close = await open();
  await act();
  expect(close).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Conteúdo')).toBeOnTheScreen();
});

it('stays after a short swipe, and after any where swipes are off', async () => {
  const close = await open();
  await swipe(199);
  expect(close).not.toHaveBeenCalled();

  const closeFixed = await open({ disableSwipe: true });
  await swipe(400);
  expect(closeFixed).not.toHaveBeenCalled();
});

it('draws nothing while it is closed', async () => {
  await render(<SimpleDrawer isVisible={false} handleCloseDrawer={jest.fn()} title="Taxa" description="Explicação" />);
  expect(screen.toJSON()).toBeNull();
});
