import { mount, signIn } from '@test/mount';
import { act, screen } from '@testing-library/react-native';

import { showToast } from './showToast';

it('tells a message over whatever screen shows', async () => {
  await signIn();
  await mount('TabOutlet');
  await act(async () => showToast('success', 'Código copiado'));
  expect(await screen.findByRole('alert')).toHaveTextContent('Código copiado');
});
