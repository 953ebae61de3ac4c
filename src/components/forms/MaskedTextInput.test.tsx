import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { typeDecoder } from '@/utils/masks/typeDecoder';

import { MaskedTextInput } from './MaskedTextInput';

const { input, output } = typeDecoder('cpf');

const Cpf = () => {
  const [digits, setDigits] = useState<string | number>('12345678901');
  return <MaskedTextInput aria-label="CPF" value={input(digits)} onChangeText={(text) => setDigits(output(text))} />;
};

const selectionEvent = (place: number) => ({ nativeEvent: { selection: { start: place, end: place } } });

it('keeps the caret where the person types, until they move it', async () => {
  await render(<Cpf />);
  const field = screen.getByLabelText('CPF');

  // A phone sends the text with its caret, and then the caret again.
  const text = '123.4956.789-01';
  await fireEvent(field, 'change', { nativeEvent: { text, selection: { start: 6, end: 6 } } });
  await fireEvent.changeText(field, text);
  await fireEvent(field, 'selectionChange', selectionEvent(6));
  expect(field).toHaveDisplayValue('123.495.678-90');
  expect(field).toHaveProp('selection', { start: 6, end: 6 });

  await fireEvent(field, 'selectionChange', selectionEvent(2));
  expect(field.props.selection).toBeUndefined();
});

it('goes past a separator with the Delete key, which would else stay before it', async () => {
  await render(<Cpf />);
  const field = screen.getByLabelText('CPF');
  const text = '123456.789-01';
  const selection = { start: 3, end: 3 };
  await fireEvent(field, 'change', { nativeEvent: { text, selection, inputType: 'deleteContentForward' } });
  await fireEvent.changeText(field, text);
  expect(field).toHaveProp('selection', { start: 4, end: 4 });
});

it('puts the caret behind an amount that is still zero, wherever somebody taps', async () => {
  await render(<MaskedTextInput isMoney aria-label="Renda" value="R$ 0,00" />);
  const field = screen.getByLabelText('Renda');
  const end = { start: 7, end: 7 };
  await fireEvent(field, 'focus', {});
  expect(field).toHaveProp('selection', end);
  await fireEvent(field, 'selectionChange', selectionEvent(7));
  expect(field.props.selection).toBeUndefined();
  await fireEvent(field, 'selectionChange', selectionEvent(4));
  expect(field).toHaveProp('selection', end);
});
