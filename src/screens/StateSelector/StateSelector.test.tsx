/*
 * Mounts the state step against the test backend and checks when it lets a person go on, when it
 * offers to skip, and what skipping saves.
 */
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

const next = () => screen.getByRole('button', { name: 'Próximo' });
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));

/**
 * `isUpdate` is the route's param and `firstLogin` the stored user's. Leaving out the first makes
 * the screen work it out from the second.
 */
const open = async (isUpdate?: boolean, firstLogin?: boolean) => {
  await signIn({ firstLogin });
  await mount('StateSelector', { isUpdate });
  await screen.findByText('De qual estado é a sua CNH?');
};

it('goes on with a state that is served, and with no other', async () => {
  await open(true);
  expect(screen.queryByText('Pular cadastro da CNH')).toBeNull();
  expect(next()).toBeDisabled();

  await choose('Outro Estado');
  expect(screen.getByText('Ainda não atendemos o seu Estado')).toBeOnTheScreen();
  expect(next()).toBeDisabled();

  await choose('São Paulo');
  expect(screen.getByRole('radio', { name: 'São Paulo' })).toBeChecked();
  expect(screen.queryByText('Ainda não atendemos o seu Estado')).toBeNull();
  expect(next()).toBeEnabled();
});

it('is no step of a sign-up that ended long ago, also after a reload', async () => {
  // Without the param, as after a reload, a `firstLogin` of false alone must make this an update,
  // which has no skip button.
  await open(undefined, false);
  expect(screen.queryByText('Pular cadastro da CNH')).toBeNull();
});

it('can be skipped while signing up, which closes the sign-up', async () => {
  await open(false);
  await fireEvent.press(screen.getByRole('button', { name: 'Pular cadastro da CNH' }));
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  // The home screen opens before the services have answered, so the saved user has to be waited
  // for.
  await waitFor(() =>
    expect(Object.values(backend.db.users)[0]).toMatchObject({ withoutCnh: true, firstLogin: false }),
  );
});
