import { mount, signIn } from '@test/mount';
import { act, render, screen, within } from '@testing-library/react-native';

import { Drawer, Typography } from '@/design-system';

import { showToast } from './showToast';
import { ToastHost } from './ToastHost';

it('tells a message over whatever screen shows', async () => {
  await signIn();
  await mount('TabOutlet');
  await act(async () => showToast('success', 'Código copiado'));
  expect(await screen.findByRole('alert')).toHaveTextContent('Código copiado');
});

it('tells it above an open drawer, and goes on once that closes', async () => {
  const App = ({ isOpen }: { isOpen: boolean }) => (
    <>
      <ToastHost />
      <Drawer isVisible={isOpen}>
        <Typography>PIX copia e cola</Typography>
      </Drawer>
    </>
  );
  await render(<App isOpen />);
  await act(async () => showToast('success', 'Código copiado'));
  expect(within(screen.getByTestId('modal-layer')).getByText('Código copiado')).toBeOnTheScreen();
  await screen.rerender(<App isOpen={false} />);
  expect(screen.getByText('Código copiado')).toBeOnTheScreen();
});
