import { render, screen, userEvent } from '@testing-library/react-native';

import { Button } from './Button';
import { buttonColors, type ButtonLook } from './buttonColors';

it.each<[ButtonLook, boolean, object]>([
  [{}, false, { fill: 'transparent', label: 'brand_primary_darkest', icon: 'neutral_darkest' }],
  [{ outlined: true }, false, { border: 'brand_primary_darkest', icon: 'brand_primary_darkest' }],
  [{ contained: true }, true, { fill: 'neutral_light', label: 'neutral_darkest' }],
  [{ type: 'secondary', contained: true, outlined: true }, false, { border: undefined, icon: 'neutral_darkest' }],
  [{ type: 'secondary', contained: true, disabled: true }, false, { fill: 'neutral_light', label: 'neutral_medium' }],
  [{ type: 'tertiary', outlined: true }, false, { label: 'neutral_darkest', icon: 'neutral_darkest' }],
  [{ type: 'tertiary', fullWidth: true }, false, { fill: 'neutral_darkest', label: 'neutral_white' }],
  [{ type: 'tertiary', contained: true }, true, { fill: 'neutral_light', label: 'neutral_darkest' }],
  [{ type: 'flat', outlined: true, disabled: true }, false, { fill: 'brand_primary', icon: 'neutral_medium' }],
])('colours %j, loading %s', (look, isLoading, expected) =>
  expect(buttonColors(look, isLoading)).toMatchObject(expected),
);

it('answers presses while it loads, and none while it is disabled', async () => {
  const press = jest.fn();
  const { rerender } = await render(<Button text="Pagar" isLoading onPress={press} />);
  await userEvent.press(screen.getByRole('button', { name: 'Pagar', busy: true }));
  expect(press).toHaveBeenCalledTimes(1);

  await rerender(<Button text="Pagar" disabled onPress={press} />);
  await userEvent.press(screen.getByRole('button', { name: 'Pagar', disabled: true }));
  expect(press).toHaveBeenCalledTimes(1);
});
