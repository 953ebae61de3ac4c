import { press } from '@test/actions';
import { backend, sendPush } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';

const user = () => backend.db.users['11987654321']!;
const failOnce = (method: string, path: string) => backend.faults.push({ method, path, status: 500, times: 1 });

/** A licence whose holder's face check is still in process. */
const licenseWith = (registrationNumber: string) => ({
  registrationNumber,
  cpf: '52998224725',
  permission: { id: 0, status: 'CREATED' as const },
});

const open = async () => {
  const person = { id: 'maria', cpf: '52998224725', state: 'SP', email: 'maria@exemplo.com.br' };
  const { id } = await signIn({ plate: 'ABC1D23', ...person });
  backend.db.driversLicenses[id] = licenseWith('12345678901');
  await mount('Profile');
  await screen.findByText('(11) 987654321');
};

it.each([
  [/^Nome/, 'Nome', '  ', 'Ana Lima', { name: 'Ana Lima' }],
  [/^E-mail/, 'E-mail', 'ana@', 'ana@exemplo.com.br ', { email: 'ana@exemplo.com.br' }],
])('changes what is behind %s, and keeps what was typed until it is saved', async (row, label, wrong, text, saved) => {
  await open();
  await press(row);
  const field = await screen.findByLabelText(label);
  await fireEvent.changeText(field, wrong);
  await press('Salvar');
  expect(await screen.findByText(`${label} inválido`)).toBeOnTheScreen();

  await fireEvent.changeText(field, text);
  failOnce('POST', '/v2/user');
  await press('Salvar');
  expect(await screen.findByText(/O que você preencheu continua aqui/)).toBeOnTheScreen();
  await press('Salvar');
  await waitFor(() => expect(screen.queryByLabelText(label)).toBeNull());
  expect(user()).toMatchObject(saved);
});

it('shows a name that was saved though its answer got lost', async () => {
  await open();
  await press(/^Nome/);
  await fireEvent.changeText(await screen.findByLabelText('Nome'), 'Ana Lima');
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 0, times: 1 });
  user().name = 'Ana Lima';
  await press('Salvar');
  await waitFor(() => expect(screen.queryByLabelText('Nome')).toBeNull());
  expect(screen.getByRole('heading', { name: 'Ana' })).toBeOnTheScreen();
});

it('takes back a wish about news that can’t be saved, and tells the outside service only a saved one', async () => {
  await open();
  const news = screen.getByRole('switch');
  failOnce('POST', '/v2/user');
  await fireEvent(news, 'valueChange', false);
  expect(await screen.findByText(/Não conseguimos mudar suas notificações/)).toBeOnTheScreen();
  await waitFor(() => expect(news).toHaveProp('value', true));

  await fireEvent(news, 'valueChange', false);
  await waitFor(() => expect(user().unsubscribed).toBe(true));
  expect(news).toHaveProp('value', false);
});

it.each([
  ['closes', 0],
  ['keeps', 1],
])('%s the room of a licence that came late and failed, after %i touches', async (_, touches) => {
  const answer = backend.hold('/cnh/*');
  failOnce('POST', '/cnh/*');
  await open();
  const findRow = () => screen.queryAllByText('CNH', { includeHiddenElements: true });
  expect(findRow()).toHaveLength(1);
  if (touches > 0) await fireEvent(screen.getByText('(11) 987654321'), 'touchStart');
  answer.release();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await waitFor(() => expect(findRow()).toHaveLength(touches));
});

it('shows the licence anew each time a message says that the check of the person has ended', async () => {
  await open();
  expect(await screen.findByText('12345678901')).toBeOnTheScreen();
  const endCheck = async (registrationNumber: string) => {
    backend.db.driversLicenses.maria = licenseWith(registrationNumber);
    await sendPush('user_permissions-maria-drivers_license');
    expect(await screen.findByText(registrationNumber)).toBeOnTheScreen();
  };
  await endCheck('22345678901');
  await endCheck('32345678901');
});

it('says when the licence couldn’t be removed, and leaves it there', async () => {
  await open();
  failOnce('DELETE', '/cnh');
  await press(/^CNH/);
  await press('Sim');
  expect(await screen.findByText(/Não conseguimos excluir sua CNH/)).toBeOnTheScreen();
  expect(screen.getByText('12345678901')).toBeOnTheScreen();

  await press(/^CNH/);
  await press('Sim');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  expect(backend.db.driversLicenses).toEqual({});
});
