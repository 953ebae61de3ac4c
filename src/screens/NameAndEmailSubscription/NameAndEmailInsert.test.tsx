import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

const next = () => screen.getByRole('button', { name: 'Próximo' });

it('saves a checked name and e-mail once the terms are accepted, and opens Home', async () => {
  const { phone } = await signIn({ name: undefined, completedOnboarding: false });
  await mount('NameAndEmailSubscription', { shouldShowConfirmation: false, useCase: 'DEBITOS' });
  await fireEvent.changeText(await screen.findByLabelText('Nome'), '  ');
  await fireEvent.changeText(screen.getByLabelText('E-mail'), 'maria@exemplo');
  expect(next()).toBeDisabled();

  await fireEvent.press(screen.getByRole('checkbox'));
  await fireEvent.press(next());
  expect(await screen.findByText('Esse campo é obrigatório')).toBeOnTheScreen();
  expect(screen.getByText('E-mail inválido')).toBeOnTheScreen();

  await fireEvent.changeText(screen.getByLabelText('Nome'), 'Maria Souza');
  await fireEvent.changeText(screen.getByLabelText('E-mail'), 'maria@exemplo.com.br');
  await fireEvent.press(next());
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  const saved = { name: 'Maria Souza', email: 'maria@exemplo.com.br', acceptTerms: true, withoutCnh: true };
  await waitFor(() => expect(backend.db.users[phone]).toMatchObject(saved));
});
