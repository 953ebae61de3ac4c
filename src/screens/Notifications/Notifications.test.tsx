import { expectEvent, press } from '@test/actions';
import { backend, sendPush } from '@test/backend';
import { mount, mountOverTabs, signIn } from '@test/mount';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import type { Notification } from '@/api/notification/notificationsApi';
import type { NotificationsParams } from '@/navigation/routes';

type StoredNotice = Pick<Notification, 'status' | 'title' | 'subtitle' | 'text' | 'link' | 'createdAt'> & {
  id: string;
};

const notice = (id: string, fields: Partial<StoredNotice> = {}): StoredNotice => ({
  id,
  status: 'NEW',
  title: `Aviso ${id}`,
  subtitle: 'Pedido nº 1',
  ...fields,
});

const PHONE = '11987654321';

const open = async (notices: StoredNotice[], params?: NotificationsParams) => {
  const { id } = await signIn({ plate: 'ABC1D23', completedNotificationsTour: true });
  backend.db.notices[id] = notices;
  await mount('Notifications', params);
  return { theirs: () => backend.db.notices[id]! };
};

const findRow = (name: string) => screen.findByRole('button', { name });

it('shows the latest ones, takes them for seen, and follows what comes', async () => {
  const { theirs } = await open(
    Array.from({ length: 31 }, (_, index) => notice(String(index))),
    { hasNewNotifications: true, previousScreen: 'HOME' },
  );
  expect(await findRow('Novo, Aviso 29, Pedido nº 1')).toBeOnTheScreen();
  expect(screen.queryByText('Aviso 30')).toBeNull();
  expect(screen.getByText('Não estamos monitorando seu veículo')).toBeOnTheScreen();
  await waitFor(() => expect(theirs()[0]!.status).toBe('SEEN'));
  await expectEvent('amplitude', {
    event: 'Visualizou tela de avisos',
    properties: expect.objectContaining({ 'Quantidade de avisos': 30 }),
  });

  theirs().unshift(notice('de agora'));
  await sendPush(`notification-${PHONE}-user`);
  expect(await screen.findByText('Aviso de agora')).toBeOnTheScreen();
  theirs().splice(0);
  await sendPush(`notification-${PHONE}-user`);
  expect(await screen.findByText('Nenhum Aviso')).toBeOnTheScreen();
});

it('tells a failure from having none', async () => {
  backend.faults.push({ method: 'GET', path: '/tarvio-notification/notification/user', status: 500, times: 1 });
  await open([notice('1')]);
  expect(await screen.findByText('Ops! Algo deu errado...')).toBeOnTheScreen();
  await press('Tentar novamente');
  expect(await screen.findByText('Aviso 1')).toBeOnTheScreen();
});

it('lets who waits for them go back', async () => {
  await signIn({ plate: 'ABC1D23', completedNotificationsTour: true });
  backend.hold('/tarvio-notification/notification/user');
  await mountOverTabs('Notifications');
  await screen.findByText(/^(Conferindo seus avisos|Procurando novidades|Checando os débitos)$/);
  await fireEvent(screen.getAllByTestId('modal-layer').at(-1)!, 'requestClose');
  await waitFor(() => expect(screen.queryByRole('heading', { name: 'Avisos' })).toBeNull());
  expect(await screen.findByRole('tab', { name: /Início/ })).toBeOnTheScreen();
});

it('deletes one by its button, also where the first try did so without an answer', async () => {
  const { theirs } = await open([notice('1'), notice('2')]);
  await press('Excluir Aviso 1');
  await press('Excluir Aviso 2');
  expect(screen.queryByRole('button', { name: 'Confirmar a exclusão de Aviso 1' })).toBeNull();

  backend.faults.push({ method: 'POST', path: '/tarvio-notification/*', status: 500, times: 1 });
  await press('Confirmar a exclusão de Aviso 2');
  expect(await screen.findByText(/^Não conseguimos excluir/)).toBeOnTheScreen();
  theirs().pop();
  await press('Confirmar a exclusão de Aviso 2');
  await waitFor(() => expect(screen.queryByText('Aviso 2')).toBeNull());
});

it('reads one, whose button leads to the prices by way of the version where there is none', async () => {
  const user = await signIn({ plate: 'GOI8A19', completedNotificationsTour: true });
  const fields = { text: 'O preço <b>mudou</b>.', link: 'tarvio://FipeHome', createdAt: '2026-03-06T01:30:00.000Z' };
  backend.db.notices[user.id] = [notice('1', fields)];
  await mount('Notifications');
  await fireEvent.press(await findRow('Novo, Aviso 1, Pedido nº 1'));
  expect(await screen.findByText('O preço mudou.')).toBeOnTheScreen();
  expect(screen.getByText('05/03/2026')).toBeOnTheScreen();
  await waitFor(() => expect(backend.db.notices[user.id]![0]!.status).toBe('READ'));

  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await press('Ver mais');
  await expectEvent('braze', {
    event: 'Clicou no botão dentro do aviso',
    properties: expect.objectContaining({ 'Tipo do botão do aviso': 'Deeplink' }),
  });
  expect(openURL).toHaveBeenCalledWith('tarvio://FipeModelSelection');
});

describe('what is monitored', () => {
  const monitoring = () => backend.db.users[PHONE]!.monitoring;
  const change = async (name: string, value: boolean) =>
    fireEvent(await screen.findByRole('switch', { name }), 'valueChange', value);

  it('begins with the presentation, which keeps what was decided before', async () => {
    await signIn({ plate: 'ABC1D23', monitoring: { vehicleRotation: false } });
    await mount('NotificationsPresentation', { previousScreen: 'HOME' });
    await waitFor(() => expect(monitoring()).toEqual({ vehicleRotation: false, debits: true, fipe: true }));
    await press('Conferir agora');
    expect(await screen.findByText('Nenhum Aviso')).toBeOnTheScreen();
  });

  it('loses no change to another, and takes back what can’t be saved', async () => {
    await signIn({ plate: 'ABC1D23', monitoring: { debits: true } });
    await mount('NotificationsOptions');
    const saving = backend.hold('/v2/user');
    await change('Tabela Fipe', true);
    await change('IPVA, Licenciamento e Multas', false);
    saving.release();
    await waitFor(() => expect(monitoring()).toMatchObject({ debits: false, fipe: true }));

    backend.faults.push({ method: 'POST', path: '/v2/user', status: 500, times: 1 });
    await change('Tabela Fipe', false);
    expect(await screen.findByText(/^Não conseguimos mudar/)).toBeOnTheScreen();
    expect(screen.getByRole('switch', { name: 'Tabela Fipe' })).toBeChecked();
    await act(async () => undefined);
    expect(monitoring()).toMatchObject({ fipe: true });
  });

  it('leaves a switch where it was moved to when the answer alone got lost', async () => {
    await signIn({ plate: 'ABC1D23' });
    await mount('NotificationsOptions');
    backend.faults.push({ method: 'POST', path: '/v2/user', status: 0, times: 1 });
    backend.db.users[PHONE]!.monitoring = { fipe: true };
    backend.requests = [];
    await change('Tabela Fipe', true);
    await waitFor(() => expect(backend.requests.map(({ path }) => path)).toContain('/user-with-car'));
    await waitFor(() => expect(screen.getByRole('switch', { name: 'Tabela Fipe' })).toBeChecked());
    expect(screen.queryByText(/^Não conseguimos mudar/)).toBeNull();
  });
});
