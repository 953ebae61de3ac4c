import { render, screen, userEvent } from '@testing-library/react-native';

import { AcceptableTerms } from './AcceptableTerms';

it('opens each text without accepting it', async () => {
  const toggle = jest.fn();
  await render(<AcceptableTerms isAccepted={false} onToggleAccept={toggle} />);

  for (const title of ['Termos de Uso', 'Política de Privacidade']) {
    await userEvent.press(screen.getByRole('link', { name: title })); // oxlint-disable-line no-await-in-loop
    expect(screen.getByRole('heading', { name: title })).toBeOnTheScreen();
    await userEvent.press(screen.getByRole('button', { name: 'Fechar' })); // oxlint-disable-line no-await-in-loop
    expect(screen.queryByRole('heading')).toBeNull();
  }
  expect(toggle).not.toHaveBeenCalled();

  await userEvent.press(screen.getByRole('checkbox'));
  expect(toggle).toHaveBeenCalledTimes(1);
});
