import { backend } from '@test/backend';
import { render, screen, userEvent } from '@testing-library/react-native';

import { TermsAndConditions } from '../terms/TermsAndConditions';

it('loads a legal text anew each time, says when it could not, and tries again', async () => {
  backend.faults.push({ method: 'GET', path: '/cdn/docs/termos-de-uso.pdf', status: 500, times: 1 });
  await render(<TermsAndConditions content="termsOfUse" />);
  await userEvent.press(await screen.findByRole('button', { name: 'Tentar de novo' }));
  expect(await screen.findByTestId('pdf')).toBeOnTheScreen();
  screen.debug();
});
