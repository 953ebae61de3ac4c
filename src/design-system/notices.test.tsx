import { render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Accordion } from './Accordion';
import { Alert } from './Alert';
import { Disclaimer } from './Disclaimer';
import { ShortStatus } from './ShortStatus';
import { Tip } from './Tip';

it('opens and closes an accordion by its title', async () => {
  await render(<Accordion title="Como resolver?" description={[{ value: 'Pague as multas' }]} />);
  const title = screen.getByRole('button', { name: 'Como resolver?', expanded: false });
  await userEvent.press(title);
  expect(screen.getByText('Pague as multas')).toBeTruthy();
  await userEvent.press(title);
  expect(screen.queryByText('Pague as multas')).toBeNull();
});

it('keeps an accordion open that cannot be closed, even an empty one', async () => {
  const { rerender } = await render(<Accordion isClosable={false} title="Bloqueio" description="Por furto" />);
  expect(screen.getByText('Por furto')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
  await rerender(<Accordion isClosable={false} title="Bloqueio" />);
  expect(screen.getByText('Bloqueio')).toBeTruthy();
});

it('leaves the closing of an alert to its caller', async () => {
  const close = jest.fn();
  const { rerender } = await render(<Alert isOpen title="CRLV" message="Não emitimos" onClose={close} />);
  await userEvent.press(screen.getByRole('button', { name: 'Fechar' }));
  expect(close).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Não emitimos')).toBeTruthy();
  await rerender(<Alert isOpen={false} title="CRLV" message="Não emitimos" />);
  expect(screen.queryByText('CRLV')).toBeNull();
});

it('draws statuses and colours that only the server knows', async () => {
  const unknown = 'ROXO' as never;
  await render(
    <>
      <Disclaimer color={unknown} text="Aviso" />
      <ShortStatus type={unknown} text="Situação" />
      <Tip type={unknown} text="Pedido" />
    </>,
  );
  const inks = screen.getAllByText(/./).map((text) => StyleSheet.flatten(text.props.style).color);
  expect(inks).toEqual(['#454A53', '#FFFFFF', '#131416']);
});
