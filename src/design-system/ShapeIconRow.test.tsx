import { render, screen, userEvent } from '@testing-library/react-native';

import { ShapeIconDoubleText } from './ShapeIconDoubleText';
import { ShapeIconTitle } from './ShapeIconTitle';

it('opens once from its title', async () => {
  const press = jest.fn();
  await render(<ShapeIconTitle icon="CRLV" title="Documento" onPress={press} />);

  await userEvent.press(screen.getByText('Documento'));
  expect(press).toHaveBeenCalledTimes(1);
});

it('opens from the arrow alone beside two lines', async () => {
  const press = jest.fn();
  await render(<ShapeIconDoubleText icon="Escudo" topText="Cobertura" bottomText="100%" onPress={press} />);

  await userEvent.press(screen.getByText('100%'));
  expect(press).not.toHaveBeenCalled();
  await userEvent.press(screen.getByRole('button', { name: 'Cobertura' }));
  expect(press).toHaveBeenCalledTimes(1);
});
