import { fireEvent, render, screen } from '@testing-library/react-native';

import { PrimaryInput } from './PrimaryInput';

it.each([
  [{ type: 'cpf' }, '52998224725', '529.982.247-25', '52998224725'],
  [{ type: 'cel-phone', withDDD: true }, '11987654321', '(11) 98765-4321', '11987654321'],
  [{ type: 'cel-phone', options: { maskType: 'BRL', withDDD: true } }, '119', '(11) 9', '119'],
  [{ type: 'cel-phone' }, '987654321', '98765-4321', '987654321'],
  [{ type: 'datetime', options: { format: 'DD/MM/YYYY' } }, '29022024', '29/02/2024', '29022024'],
  [{ mask: '999' }, '1a234', '123', '123'],
] as const)('masks %j', async (mask, typed, shown, raw) => {
  const onChangeText = jest.fn();
  await render(<PrimaryInput label="Campo" useMask {...mask} value={typed} onChangeText={onChangeText} />);
  const field = screen.getByLabelText('Campo');
  expect(field).toHaveDisplayValue(shown);
  await fireEvent.changeText(field, typed);
  expect(onChangeText).toHaveBeenCalledWith(shown, raw);
});

it('shows the text of an error only while there is one', async () => {
  const { rerender } = await render(<PrimaryInput label="Campo" errorMsg="Inválido" />);
  expect(screen.queryByText('Inválido')).toBeNull();
  await rerender(<PrimaryInput label="Campo" errorMsg="Inválido" error />);
  expect(screen.getByText('Inválido')).toBeOnTheScreen();
});
