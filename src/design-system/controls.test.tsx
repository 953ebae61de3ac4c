import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { CheckBox } from './CheckBox';
import { Chips } from './Chips';
import { RadioButton } from './RadioButton';

it.each([
  ['checkbox', CheckBox],
  ['radio', RadioButton],
] as const)('tells its state and its presses: %s', async (role, Control) => {
  const press = jest.fn();
  const { rerender } = await render(<Control aria-label="Aceito" isChecked onPress={press} />);
  await userEvent.press(screen.getByRole(role, { name: 'Aceito', checked: true }));
  expect(press).toHaveBeenCalledTimes(1);

  await rerender(<Control aria-label="Aceito" disabled onPress={press} />);
  await userEvent.press(screen.getByRole(role, { name: 'Aceito', checked: false, disabled: true }));
  expect(press).toHaveBeenCalledTimes(1);
});

it('is ticked by the space bar in a browser', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'web');
  const press = jest.fn();
  await render(<CheckBox aria-label="Aceito" onPress={press} />);
  await fireEvent(screen.getByRole('checkbox'), 'keyDown', { nativeEvent: { key: ' ' }, preventDefault: jest.fn() });
  expect(press).toHaveBeenCalledTimes(1);
  system.restore();
});

it('chooses another chip, never the chosen one again', async () => {
  const select = jest.fn();
  await render(<Chips options={['12x', '24x']} selectedOption="24x" onSelect={select} />);
  await userEvent.press(screen.getByRole('radio', { name: '24x', checked: true }));
  await userEvent.press(screen.getByRole('radio', { name: '12x', checked: false }));
  expect(select.mock.calls).toEqual([['12x']]);
});
