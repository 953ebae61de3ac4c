import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { expectErrors } from '@test/errors';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

import { setCars } from '@/api/auth/cars';
import { queryClient } from '@/api/queryClient';
import { findKeptCrlv } from '@/hooks/crlv/saveCrlvToStorage';
import { storedCrlvPermission } from '@/hooks/crlv/useCrlvPermission';

expectErrors(/O documento baixado não abre/);

const YEAR = backend.db.debits.CRV2D24!.last_license_paid_year;

const valid = { plate: 'CRV2D24', year: YEAR, status: 'UP_TO_DATE' } as const;

const open = async (plate: string, selectedCrlvLicensePlate?: string) => {
  await signIn({ plate });
  await mount('CrlvDocumentsViewer', { selectedCrlvLicensePlate });
};

it('shows a document, keeps it on the device, and takes it away from both when it is deleted', async () => {
  await open('CRV2D24');
  expect(await screen.findByText(`CRV2D24 - ${YEAR} - Válido`)).toBeOnTheScreen();
  await press('Baixar documento', 'link');
  await expectEvent('amplitude', { event: 'Baixou o CRLV' });
  expect(await findKeptCrlv(valid)).toMatchObject({ model: 'NIVUS HIGHLINE' });
  expect(screen.queryByText('Atualizar documento')).toBeNull();

  backend.faults.push({ method: 'DELETE', path: '/me/*', status: 500, times: 1 });
  await press('Excluir documento', 'link');
  await press('Excluir');
  expect(await screen.findByText(/não conseguimos excluir seu documento/)).toBeOnTheScreen();
  expect(await findKeptCrlv(valid)).toBeDefined();

  await press('Excluir documento', 'link');
  await press('Excluir');
  expect(await screen.findByRole('tab', { name: 'Início' })).toBeOnTheScreen();
  expect(await findKeptCrlv(valid)).toBeUndefined();
  expect(backend.db.crlvs.filter(({ plate }) => plate === 'CRV2D24')).toHaveLength(1);
});

it('shows the device’s copy where the service has none to give', async () => {
  await open('CRV2D24');
  await screen.findByText('Baixar documento');
  await screen.unmount();
  queryClient.clear();

  backend.faults.push({ method: 'GET', path: '/v2/me/CRV2D24/*', status: 500, times: 9 });
  await mount('CrlvDocumentsViewer');
  expect(await screen.findByText('Ampliar documento')).toBeOnTheScreen();
  expect(screen.queryByText('Baixar documento')).toBeNull();
});

it.each([
  ['the list', '/v2/me/ecrlvs', 'Não conseguimos carregar seus documentos.'],
  ['the vehicle', '/get-vehicle/*', 'Não conseguimos carregar seu veículo.'],
  ['the document', '/v2/me/CRV2D24/*', 'Não conseguimos carregar este documento.'],
])('says that %s couldn’t be fetched, and fetches it again', async (_, path, text) => {
  backend.faults.push({ method: 'GET', path, status: 403, times: 99 });
  if (path.includes('vehicle')) backend.db.crlvs = [];
  await open('CRV2D24');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  backend.faults = [];
  await press('Tentar de novo');
  expect(await screen.findByText(path.includes('vehicle') ? 'Comprar CRLV' : 'Baixar documento')).toBeOnTheScreen();
});

it('keeps showing a good copy where the service’s document doesn’t open', async () => {
  const uri = `data:application/pdf;base64,${btoa('%PDF-1.4')}`;
  await setCars([{ ...valid, model: 'NIVUS', uri }]);
  backend.faults.push({ method: 'GET', path: '/crlv-files/*', status: 200, body: { erro: 'fora do ar' }, times: 9 });
  await open('CRV2D24');
  await screen.findByText('Baixar documento');
  expect(await findKeptCrlv(valid)).toMatchObject({ uri });
  await press('Ampliar documento', 'link');
  expect(await screen.findByText(`CRLV Digital ${YEAR}`)).toBeOnTheScreen();
  expect(screen.queryByText(/Não conseguimos abrir/)).toBeNull();
});

it.each([
  ['hasn’t come yet', () => backend.hold('/v2/me/ecrlvs')],
  ['can’t be fetched', () => backend.faults.push({ method: 'GET', path: '/v2/me/ecrlvs', status: 500, times: 99 })],
])('opens what the device holds where the list %s', async (_, prepare) => {
  const uri = `data:application/pdf;base64,${btoa('%PDF-1.4')}`;
  await setCars([{ ...valid, model: 'NIVUS', uri }]);
  prepare();
  await open('CRV2D24');
  await press(`Documento ${YEAR}`, 'link');
  expect(await screen.findByText(`CRLV Digital ${YEAR}`)).toBeOnTheScreen();
});

it('doesn’t take a document for another vehicle’s where the current one is unknown', async () => {
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 403, times: 99 });
  await open('ATU3E25');
  expect(await screen.findByText('Não conseguimos carregar seu veículo.')).toBeOnTheScreen();
  expect(screen.getByText(`ATU3E25 - ${YEAR - 1} - Vencido`)).toBeOnTheScreen();
  expect(screen.queryByText(/você precisa alterar a placa cadastrada/)).toBeNull();
});

it.each([
  ['sells the first document', 'LIV1A00', 'Comprar CRLV'],
  ['sells a newer one', 'ATU3E25', 'Atualizar documento'],
])('%s of the current vehicle', async (_, plate, button) => {
  await open(plate);
  await press(button);
  await waitFor(() => expect(screen.queryByText('Dúvidas?')).toBeNull());
});

it.each([
  ['a blocked vehicle', 'BLQ2B02', /O veículo possui bloqueios/],
  ['a state without the service', 'GOI8A19', /está indisponível para esse veículo/],
])('says why there is no document of %s', async (_, plate, text) => {
  await open(plate);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

it.each([
  ['the first document', 'LIV1A00'],
  ['a newer one', 'ATU3E25'],
])('tells an order of %s that nobody has paid for from a document on its way', async (_, plate) => {
  const { id } = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate)!;
  const order = { id: 9, vehicle_id: id, license_plate: plate, main_service: 'ECRLV', status: 'PENDENTE' };
  const created_at = new Date().toISOString();
  backend.db.orders[plate] = [{ ...order, on_going: true, payment_status: 'PENDING', created_at }];
  await open(plate);
  expect(await screen.findByText(/está aguardando o pagamento/)).toBeOnTheScreen();
  expect(screen.queryByText('CRLV em processamento')).toBeNull();
});

it('sells nothing while it isn’t known what can be issued', async () => {
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 99 });
  await open('LIV1A00');
  expect(await screen.findByText(/Não conseguimos verificar/)).toBeOnTheScreen();
  backend.faults = [];
  await press('Tentar de novo');
  expect(await screen.findByText('Comprar CRLV')).toBeOnTheScreen();
});

it('lets a check of the owner’s face that failed here be made again', async () => {
  storedCrlvPermission.set('SEL4F26', 'ERROR');
  await open('SEL4F26');
  await press('Tentar novamente');
  expect(storedCrlvPermission.get('SEL4F26')).toBeUndefined();
});

it('leaves the document in its place while the rest loads, and shows the help last', async () => {
  const orders = backend.hold('/orders');
  await open('ATU3E25');
  await screen.findByText('Baixar documento');
  expect(screen.queryByText('Dúvidas?')).toBeNull();
  orders.release();
  await screen.findByText('Dúvidas?');
  expect(screen.getByText('Atualizar documento')).toBeOnTheScreen();
});

it('never pushes a document down for a face check that only the service knew, but shows that the next time', async () => {
  const checking = 'Autenticação em processamento';
  backend.db.crlvs.push({ plate: 'SEL4F26', year: YEAR - 1, status: 'HAS_OVERDUE' });
  const { id } = await signIn({ plate: 'SEL4F26' });
  backend.db.permissions[id] = [{ id: '1', resource: '52998224725', status: 'CREATED' }];
  await mount('CrlvDocumentsViewer');
  await screen.findByText('Excluir documento');
  await waitFor(() => expect(storedCrlvPermission.get('SEL4F26')).toBe('CREATED'));
  expect(screen.queryByText(checking)).toBeNull();

  await screen.unmount();
  queryClient.clear();
  const checks = backend.hold('/permissions-manager-service/v1/permissions');
  await mount('CrlvDocumentsViewer');
  await screen.findByText(/^SEL4F26.*Vencido$/);
  expect(screen.queryByText('Excluir documento')).toBeNull();
  checks.release();
  expect(await screen.findByText(checking)).toBeOnTheScreen();
  expect(await screen.findByText('Excluir documento')).toBeOnTheScreen();
});

it('shares what is kept, and tells how to renew another vehicle’s document', async () => {
  await setRemoteValues({ test_ab_new_crlv_card: 'test' });
  const user = await signIn({ plate: 'CRV2D24' });
  user.vehicleIds.push(Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === 'ATU3E25')!.id);
  await mount('CrlvDocumentsViewer', { selectedCrlvLicensePlate: 'ATU3E25' });
  expect(await screen.findByText(`Documento ${YEAR - 1} expirado`)).toBeOnTheScreen();
  expect(screen.getByText(/você precisa alterar a placa cadastrada/)).toBeOnTheScreen();
  await press('Compartilhar', 'link');
  await expectEvent('braze', { event: 'CRLV_Clicou_Compartilhar_o_documento' });

  // If the vehicle already has the newer document, there is nothing to renew.
  const renewal = /é necessário fazer a atualização/;
  expect(screen.getByText(renewal)).toBeOnTheScreen();
  await press(/^Documento:/);
  await press(`CRV2D24 - ${YEAR - 1} - Vencido`, 'radio');
  expect(await screen.findByText(`Documento ${YEAR - 1} expirado`)).toBeOnTheScreen();
  expect(screen.queryByText(renewal)).toBeNull();
});

it('invites who has seen a valid document to recommend the app before they leave, once', async () => {
  await setRemoteValues({ feature_flag_drawers_referral: { drawerCrlv: true } });
  await open('CRV2D24');
  await screen.findByText('Baixar documento');
  await press('Fechar');
  await press('Agora não');
  expect(backend.db.users['11987654321']!.completedActions).toHaveProperty('inviteFriendsDrawer');
  await press('Fechar');
  expect(screen.queryByText('Agora não')).toBeNull();
});
