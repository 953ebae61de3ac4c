/*
 * Walks through the name and e-mail steps of the sign-up against the fake backend, covering
 * validation, restored input and a refused save. Each test begins with nameOneself, which signs in
 * a user without a name, fills in the first step and hands back the e-mail field of the second.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

/**
 * Takes the first user in the backend, which is enough as long as a test signs in just one.
 */
const user = () => Object.values(backend.db.users)[0]!;

const nameOneself = async () => {
  await signIn({ name: undefined, completedOnboarding: false });
  await mount('NameSubscription');
  await fireEvent.changeText(await screen.findByLabelText('Nome'), 'Maria Souza');
  await press('Próximo');
  return screen.findByLabelText('E-mail');
};

it('checks the address once the field is left, and asks for the terms', async () => {
  const field = await nameOneself();
  // An incomplete address with blanks around it: no error while typing, only after the blur.
  await fireEvent.changeText(field, ' maria@ ');
  expect(screen.queryByText('Email inválido')).toBeNull();
  await fireEvent(field, 'blur');
  expect(screen.getByText('Email inválido')).toBeOnTheScreen();
  // The error goes without another blur, and the surrounding blanks don't count as a mistake. The
  // button stays disabled because the terms aren't ticked yet.
  await fireEvent.changeText(field, ' maria@exemplo.com.br ');
  expect(screen.queryByText('Email inválido')).toBeNull();
  expect(screen.getByRole('button', { name: 'Próximo' })).toBeDisabled();
});

it('has what was typed again after a reload', async () => {
  await fireEvent.changeText(await nameOneself(), 'maria@exemplo.com.br');
  await fireEvent.press(screen.getByRole('checkbox'));
  // Unmounting drops the component state, so what appears after the next mount must have been kept
  // elsewhere.
  await screen.unmount();

  await mount('NameSubscription');
  await screen.findByDisplayValue('Maria Souza');
  await press('Próximo');
  expect(await screen.findByLabelText('E-mail')).toHaveDisplayValue('maria@exemplo.com.br');
  expect(screen.getByRole('checkbox')).toBeChecked();
});

it.each([
  [false, 'O que você está buscando?'],
  [true, 'De qual estado é a sua CNH?'],
])('leads on at once, and comes back to what the services refuse (onboardingLite: %s)', async (isLite, title) => {
  // Set before nameOneself mounts the screen, so the variant is in place from the first render.
  await setRemoteValues({ test_ab_onboarding_lite: isLite });
  const field = await nameOneself();
  await fireEvent.changeText(field, 'maria@exemplo.com.br');
  await fireEvent.press(screen.getByRole('checkbox'));
  // The normal run gets one refusal with status 422, and the second attempt passes. The lite run
  // uses 0 times and expects no refusal.
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 422, times: isLite ? 0 : 1 });
  await press('Próximo');
  if (!isLite) {
    expect(await screen.findByText(/^Não conseguimos salvar seu nome e e-mail/)).toBeOnTheScreen();
    await fireEvent.changeText(screen.getByDisplayValue('maria@exemplo.com.br'), 'maria@exemplo.com');
    await press('Próximo');
  }
  expect(await screen.findByText(title)).toBeOnTheScreen();
  const email = isLite ? 'maria@exemplo.com.br' : 'maria@exemplo.com';
  // Waits because the next screen can appear before the save has reached the backend. The normal
  // run must end with the corrected address, not the refused one.
  await waitFor(() => expect(user()).toMatchObject({ name: 'Maria Souza', email, acceptTerms: true }));
});
