import { render, screen, userEvent } from '@testing-library/react-native';

import { ModalPop } from './ModalPop';

const blocks = ['Restrição judicial', 'Roubo'].map((title) => ({ type: '', title, description: `Sobre ${title}` }));
const hint = { msg: 'Toque em cada um' };

it('opens and closes each block by itself', async () => {
  await render(<ModalPop hint={hint} blocks={blocks} />);
  expect(screen.getByText(hint.msg)).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('button', { name: 'Restrição judicial' }));
  await userEvent.press(screen.getByRole('button', { name: 'Roubo' }));
  await userEvent.press(screen.getByRole('button', { name: 'Restrição judicial' }));
  expect(screen.getByText('Sobre Roubo')).toBeOnTheScreen();
  expect(screen.queryByText('Sobre Restrição judicial')).toBeNull();
});

it('hints only at blocks that it shows', async () => {
  await render(<ModalPop title="Tudo certo" hint={hint} />);
  expect(screen.queryByText(hint.msg)).toBeNull();
});
