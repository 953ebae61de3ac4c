import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { shareAsync } from 'expo-sharing';

import { TermsAndConditions } from '../terms/TermsAndConditions';

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
jest.spyOn(console, 'error').mockImplementation(() => undefined);

it('says that a legal text could not be loaded, and tries again', async () => {
  const path = '/cdn/docs/termos-de-uso.pdf';
  backend.faults.push({ method: 'GET', path, status: 500, times: 1 });
  backend.faults.push({ method: 'GET', path, status: 200, delayMs: 100, times: 1 });
  await render(<TermsAndConditions content="termsOfUse" />);
  await userEvent.press(await screen.findByRole('button', { name: 'Tentar de novo' }));

  expect(screen.getByLabelText('Carregando o documento')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByLabelText('Carregando o documento')).toBeNull());
  expect(screen.queryByRole('button')).toBeNull();
  expect(backend.requests.filter((request) => request.path === path)).toHaveLength(2);
});

it('shows any document over the whole screen, and says when it can’t be shared', async () => {
  const source = `data:application/pdf;base64,${btoa('%PDF-1.4')}`;
  await signIn();
  await mount('ExpandPdf', { source, title: 'Comprovante', shareAs: 'Comprovante 1' });
  expect(await screen.findByText('Comprovante')).toBeOnTheScreen();
  jest.mocked(shareAsync).mockRejectedValueOnce(new Error('nada que abra um PDF'));
  await press('Compartilhar', 'link');
  expect(await screen.findByText(/Não conseguimos compartilhar/)).toBeOnTheScreen();
});
