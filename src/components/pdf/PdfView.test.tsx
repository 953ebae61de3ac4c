import { backend } from '@test/backend';
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { TermsAndConditions } from '../terms/TermsAndConditions';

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
