import { press } from '@test/actions';
import { backend, sendPush } from '@test/backend';
import { mount, openApp, reload, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import { markDebits } from '@/api/debits/debitsInProcess';
import { notePlate } from '@/api/user/changedUser';
import { store } from '@/store/store';
import { fetchUser } from '@/store/user/actions';

const rent = { type: 'RENT', title: 'Alienação', description: 'O veículo é do banco.' };

const openHome = async (plate: string, fields = {}) => {
  await signIn({ plate, ...fields });
  await mount('TabOutlet');
  await screen.findByText('Situação do Veículo');
};

const vehicleOf = (plate: string) =>
  Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate)!;

const callsTo = (path: RegExp) => backend.requests.filter((request) => path.test(request.path));

beforeEach(() => setRemoteValues({}));

it('tells of a block as soon as a push message brings it, and that it is gone', async () => {
  await openHome('LIV1A00');
  expect(await screen.findByText('Tudo em dia')).toBeOnTheScreen();
  expect(await screen.findByText('Nenhum')).toBeOnTheScreen();
  expect(callsTo(/situation/)).toHaveLength(1);

  const vehicle = vehicleOf('LIV1A00');
  vehicle.blocks = [rent];
  await sendPush(`vehicle-${vehicle.id}-restrictions`, { blocks: JSON.stringify(vehicle.blocks) });
  expect(await screen.findByText('Veículo bloqueado')).toBeOnTheScreen();
  await press('Ver 1 bloqueio', 'link');
  expect(screen.getByText('O veículo é do banco.')).toBeOnTheScreen();

  vehicle.blocks = [];
  await sendPush(`vehicle-${vehicle.id}-restrictions`, { blocks: '[]' });
  expect(await screen.findByText('Tudo em dia')).toBeOnTheScreen();
  expect(screen.queryByTestId('blocks-drawer-container')).toBeNull();
});

it('never takes blocks that failed to load, or those of another vehicle, for none', async () => {
  backend.faults.push({ method: 'GET', path: '/v2/vehicle/id/*', status: 500, times: 1 });
  await openHome('BLQ2B02');
  const user = Object.values(backend.db.users)[0]!;
  expect(await screen.findByText('Não conseguimos carregar os bloqueios')).toBeOnTheScreen();
  await press('Tentar de novo', 'link');
  expect(await screen.findByText('Ver 1 bloqueio')).toBeOnTheScreen();

  const changeTo = (plate: string) => {
    user.lastVehicleId = vehicleOf(plate).id;
    user.vehicleIds = [user.lastVehicleId];
    return act(() => store.dispatch(fetchUser()));
  };
  await changeTo('LIV1A00');
  expect(await screen.findByText('Nenhum')).toBeOnTheScreen();
  await changeTo('BLQ2B02');
  expect(await screen.findByText('Ver 1 bloqueio')).toBeOnTheScreen();
});

it('warns of an overdue licensing, and leads to its payment', async () => {
  await openHome('ABC1D23', { featureTags: ['NewCheckout'] });
  await press('Licenciamento vencido');
  const drawer = within(screen.getByTestId('expired-license-drawer'));
  await fireEvent.press(drawer.getByRole('button', { name: 'Quero licenciar meu veículo' }));

  await waitFor(async () => {
    await sendWaitingEvents();
    expect(backend.events.uxcam).toContainEqual(expect.objectContaining({ screen: 'CheckoutStack' }));
  });
  expect(screen.queryByTestId('expired-license-drawer')).toBeNull();
});

it('offers to pay no licensing that is being processed', async () => {
  const debits = backend.db.debits.ABC1D23!.debits_groups.flatMap((group) => group.debits);
  for (const debit of debits) debit.inProcess = true;
  await openHome('ABC1D23');
  await press('Licenciamento vencido');
  const drawer = within(screen.getByTestId('expired-license-drawer'));
  expect(drawer.getByText(/^Cuidado!/)).toBeOnTheScreen();
  expect(drawer.queryByRole('button', { name: 'Quero licenciar meu veículo' })).toBeNull();
});

it('asks for nothing that was just paid, and says so once the services know', async () => {
  await openHome('MUL4T04');
  expect(await screen.findByText('Débitos vencidos')).toBeOnTheScreen();
  backend.db.lag = 600_000;
  const debits = backend.db.debits.MUL4T04!.debits_groups.flatMap((group) => group.debits);
  await act(() =>
    markDebits(
      debits.map(({ id }) => id),
      true,
    ),
  );
  expect(screen.queryByText('Débitos vencidos')).toBeNull();
  expect(screen.queryByText('R$ 912,33')).toBeNull();

  for (const debit of debits) debit.inProcess = true;
  backend.db.lag = 0;
  expect(await screen.findByText('Tudo em dia')).toBeOnTheScreen();
});

it.each([
  ['MUL4T04', 'Débitos vencidos', 'DEBITOS VENCIDOS', 'Vencidos'],
  ['NOV9R20', 'Licenciamento perto de vencer', 'LICENCIAMENTO PROXIMO AO VENCIMENTO', 'Em dia'],
])('leads from the line of %s, "%s", to the checkout, and tells which it was', async (plate, line, code, status) => {
  await openHome(plate);
  await press(line);
  await waitFor(async () => {
    await sendWaitingEvents();
    expect(backend.events.amplitude).toContainEqual(
      expect.objectContaining({
        event: 'Licenciamento_Clicou_Situação_do_veículo',
        properties: { 'Situação do veículo': code, STATUS: status },
      }),
    );
    expect(backend.events.uxcam).toContainEqual(expect.objectContaining({ screen: 'RefactoredCheckout' }));
  });
});

it('leads to the update of the papers that hold the vehicle back', async () => {
  await openHome('DOC7C18');
  await press('Atualizar informações');
  expect(await screen.findByLabelText(/CPF/)).toBeOnTheScreen();
});

it('says that the situation failed to load, and loads it again', async () => {
  backend.faults.push({ method: 'GET', path: '/v3/vehicle/102/situation*', status: 500, times: 1 });
  await openHome('LIV1A00');
  expect(await screen.findByText(/^Houve um problema no carregamento/)).toBeOnTheScreen();
  await press('Tentar de novo', 'link');
  expect(await screen.findByText('Tudo em dia')).toBeOnTheScreen();
});

it('goes on loading a vehicle that was just saved until its services know it', async () => {
  const user = await signIn();
  backend.db.lag = 600_000;
  await act(() => store.dispatch(fetchUser()));
  Object.assign(user, { lastVehicleId: 103, lastPlate: 'MUL4T04', vehicleIds: [103] });
  notePlate('MUL4T04');
  await openApp();
  await waitFor(() => expect(callsTo(/get-vehicle/).length).toBeGreaterThan(1));
  expect(screen.queryByText(/^Houve um problema no carregamento/)).toBeNull();
  backend.db.lag = 0;
  expect(await screen.findByText('Débitos vencidos')).toBeOnTheScreen();
});

it('says that the vehicle itself failed to load, and loads it again', async () => {
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 403, times: 1 });
  await openHome('MUL4T04');
  expect(await screen.findByText(/^Houve um problema no carregamento/)).toBeOnTheScreen();
  await press('Tentar de novo', 'link');
  expect(await screen.findByText('Débitos vencidos')).toBeOnTheScreen();
});

it('says nothing of a vehicle whose state is not served', async () => {
  await signIn({ plate: 'GOI8A19' });
  await mount('TabOutlet');
  expect(await screen.findByText(/Goiás/)).toBeOnTheScreen();
  expect(screen.queryByText('Situação do Veículo')).toBeNull();

  // The next time, Home doesn't even begin with it.
  backend.hold('/get-vehicle/*');
  await reload();
  expect(await screen.findByText(/Goiás/)).toBeOnTheScreen();
  expect(screen.queryByText('Situação do Veículo')).toBeNull();
});
