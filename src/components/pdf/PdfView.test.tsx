import { press } from '@test/actions';
import { backend } from '@test/backend';
import { cachedFiles } from '@test/files';
import { mount, signIn } from '@test/mount';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { shareAsync } from 'expo-sharing';

import { forgetUserData } from '@/platform/personState';

import { TermsAndConditions } from '../terms/TermsAndConditions';
import { PdfView } from './PdfView';

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
jest.spyOn(console, 'error').mockImplementation(() => undefined);

it('says that a legal text could not be loaded, and tries again', async () => {
  const path = '/cdn/docs/termos-de-uso.pdf';
  backend.faults.push({ method: 'GET', path, status: 500, times: 1 });
  await render(<TermsAndConditions content="termsOfUse" />);
  await screen.findByRole('button', { name: 'Tentar de novo' });
  const text = backend.hold(path);
  await press('Tentar de novo');
  expect(screen.getByLabelText('Carregando o documento')).toBeOnTheScreen();
  text.release();
  await waitFor(() => expect(screen.queryByLabelText('Carregando o documento')).toBeNull());
  expect(screen.queryByRole('button')).toBeNull();
  const fresh = { headers: { 'cache-control': 'no-cache' } };
  expect(backend.requests.filter((request) => request.path === path)).toMatchObject([fresh, fresh]);
});

it('opens a preview at a press, but lets one that failed try again', async () => {
  const path = '/cdn/docs/termos-de-uso.pdf';
  const enlarge = jest.fn();
  backend.faults.push({ method: 'GET', path, status: 500, times: 1 });
  await render(<PdfView singlePage source={`http://localhost:4000${path}`} onPress={enlarge} />);
  await press('Tentar de novo');
  await waitFor(() => expect(screen.queryByLabelText('Carregando o documento')).toBeNull());
  expect(enlarge).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByTestId('preview'));
  expect(enlarge).toHaveBeenCalledTimes(1);
});

it('leaves nothing on the phone of a document that was open when the app ended', async () => {
  await render(<PdfView source={`data:application/pdf;base64,${btoa('%PDF-1.4')}`} />);
  await waitFor(() => expect(cachedFiles()).toHaveLength(1));
  await forgetUserData();
  expect(cachedFiles()).toEqual([]);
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
