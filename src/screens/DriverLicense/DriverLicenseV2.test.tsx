/*
 * Plays the licence tab and its detail screens against a fake backend, from the person's side:
 * find a text, press, see what follows. A test signs in with a licence shaped for its case, opens
 * a screen and recognises a change of route by the route's name on the screen. Failures are queued
 * in `backend.faults` by method and path. Each entry's `times` counts down as it is used, so the
 * order in which faults are pushed is the order in which the requests meet them.
 */
import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { licenseRefusals, OPEN_LICENSE, signInWithLicense } from '@test/license';
import { mount, mountUnder, signIn } from '@test/mount';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { ConsentIds } from '@/api/permissions/permissionsApi';
import { saveUserConsent } from '@/store/permissions/actions';
import { store } from '@/store/store';

import { DriverLicenseV2 } from './DriverLicenseV2';

/**
 * The list names routes that can follow from the tab. A press that leads to one of them can then
 * be checked by looking for its name as a text.
 */
const openTab = () =>
  mountUnder('DriverLicenseV2', <DriverLicenseV2 />, [
    'StateSelector',
    'SelfieAuthInstructionsV2',
    'ShareInfos',
    'FinesDetails',
    'ContentDescription',
    'TabOutlet',
  ]);

/**
 * Only the part of the licence that changes. Where it is combined with `OPEN_LICENSE` it has to be
 * spread last, or the granted permission would win.
 */
const permission = (status: 'CREATED' | 'NOT_FOUND' | 'ERROR' | 'DENIED') => ({ permission: { id: 0, status } });

// A row holds the title, the changes to the licence, the button to press and the route it opens.
// DENIED and CREATED name neither button nor route, because the person can do nothing there but
// wait or leave.
it.each([
  ['Nenhuma CNH cadastrada', { permission: {} }, 'Adicionar CNH', 'StateSelector'],
  ['Encontramos as informações da sua\nCNH', permission('NOT_FOUND'), 'Autenticar dados', 'SelfieAuthInstructionsV2'],
  ['Erro na autenticação\ndos dados', permission('ERROR'), 'Tentar novamente', 'SelfieAuthInstructionsV2'],
  ['Falha na autenticação\ndos dados', permission('DENIED'), '', ''],
  ['Autenticação em processamento', permission('CREATED'), '', ''],
  [
    'Compartilhamento de\ndados necessário',
    { ...OPEN_LICENSE, consent: { id: 3, status: 'REVOKED' as const } },
    'Compartilhar dados',
    'ShareInfos',
  ],
])('says why there is no licence to see: %s', async (title, changes, button, route) => {
  await signInWithLicense(undefined, changes);
  await openTab();
  expect(await screen.findByRole('heading', { name: title })).toBeOnTheScreen();
  // This label belongs to the licence itself, so its absence shows that no data is drawn beside
  // the explanation.
  expect(screen.queryByText('Nº de Registro')).toBeNull();
  // The one button left is the help button of the page's header, so the fallback has added none.
  if (!button) return expect(screen.getAllByRole('button')).toHaveLength(1);
  await press(button);
  return expect(await screen.findByText(route)).toBeOnTheScreen();
});

// The second row has no `CNH_SOON`, so it checks the standard title. In the third, an object with
// `value: false` must count as switched on again, and the tab goes on to say that there is no
// licence.
it.each([
  [{ CNH_MAINTENANCE: { value: true, title: 'Voltamos já' } }, 'Voltamos já'],
  [{ CNH_DISABLE_HOME_CARD: true }, 'Situação da CNH'],
  [{ CNH_MAINTENANCE: { value: false } }, 'Nenhuma CNH cadastrada'],
])('follows what the services have switched off: %j', async (blockedFeatures, title) => {
  await signIn({ blockedFeatures });
  await openTab();
  expect(await screen.findByText(title)).toBeOnTheScreen();
  // The third row has no checkbox and ends here. The other two send the same event, whether the
  // tab is in maintenance or still to come.
  const wish = screen.queryByRole('checkbox');
  if (!wish) return;
  await fireEvent.press(wish);
  await waitFor(() => expect(wish).toBeChecked());
  await expectEvent('amplitude', { event: 'Clicou em "Manter informado sobre retorno CNH"' });
});

it('offers another try where nothing came, and shows what the licence service says', async () => {
  await signInWithLicense();
  // The faults are met in order. The bare 500 hits the first load and gives 'Tentar de novo', the
  // refusal with a modal hits that retry and gives 'Tentar novamente', and the third request gets
  // through to the licence.
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 500, times: 1 });
  backend.faults.push({ method: 'POST', path: '/cnh/*', ...licenseRefusals.unavailable, times: 1 });
  await openTab();
  await press('Tentar de novo');
  expect(await screen.findByText('Detran fora do ar')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Adicionar CNH' })).toBeOnTheScreen();
  await press('Tentar novamente');
  expect(await screen.findByText('01234567890')).toBeOnTheScreen();
});

it('offers to add a licence where the service refuses without a word', async () => {
  await signInWithLicense();
  // The body has a name but no modal. The tab still treats it as a refusal because there is no
  // `cpf`, and the fallback, having no texts to show, ends in its standard content.
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 404, body: { name: 'DriversLicenseError' }, times: 1 });
  await openTab();
  expect(await screen.findByText('Nenhuma CNH cadastrada')).toBeOnTheScreen();
  await press('Adicionar CNH');
  expect(await screen.findByText('StateSelector')).toBeOnTheScreen();
});

it('asks for a missing registration number, and keeps it until it is accepted', async () => {
  // This person signs in without a licence, and the tab answers with the form for the number
  // instead of the usual offer to add one.
  await signIn({ id: 'maria', cpf: '12345678909', state: 'SP' });
  await openTab();
  const field = await screen.findByLabelText('Nº de Registro da CNH');
  // Ten digits are one too few, so the button has to stay disabled until the eleventh is there.
  await fireEvent.changeText(field, '0123456789');
  expect(screen.getByRole('button', { name: 'Atualizar' })).toBeDisabled();
  await fireEvent.changeText(field, '01234567890');
  // Status 0 plays a lost connection. The number must survive it, so that the person can press
  // again without typing.
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 0, times: 1 });
  await press('Atualizar');
  expect(await screen.findByText(/Confira sua conexão/)).toBeOnTheScreen();
  expect(field).toHaveProp('value', '01234567890');
  // Looks the button up afresh at each call, so the checks don't depend on an element from an
  // earlier render.
  const update = () => screen.getByRole('button', { name: 'Atualizar' });
  await waitFor(() => expect(update()).toBeEnabled());

  // The mock keeps the press from really opening an address and lets the test count the calls.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  backend.faults.push({ method: 'POST', path: '/cnh/*', ...licenseRefusals.outOfDate, times: 1 });
  await press('Atualizar');
  await screen.findByText(/^Para ver sua CNH/);
  await waitFor(() => expect(update()).toBeEnabled());
  // The label is the same as before, but after the refusal for an outdated app the press opens an
  // address instead of sending the number.
  await press('Atualizar');
  expect(openURL).toHaveBeenCalledTimes(1);

  // The field ends with the same number, but the edit in between takes back the refusal. The next
  // press sends the number again and is accepted.
  await fireEvent.changeText(field, '0123456789');
  await fireEvent.changeText(field, '01234567890');
  await press('Atualizar');
  expect(await screen.findByText('TabOutlet')).toBeOnTheScreen();
  expect(backend.db.driversLicenses.maria).toMatchObject({ registrationNumber: '01234567890' });
});

// Each row has the person's CPF, the total that the card shows and the heading that explains it
// after a press.
it.each([
  ['11122233396', '31', 'Sua CNH está ok, mas cuidado!'],
  ['22233344405', '24', 'Sua CNH está suspensa!'],
])('tells the points of %s and what they mean', async (cpf, total, meaning) => {
  await signInWithLicense(cpf);
  await openTab();
  await fireEvent.press(await screen.findByText(total));
  expect(screen.getByRole('heading', { name: meaning })).toBeOnTheScreen();
});

it('tells a suspension without a single point, and of no last day what nobody knows', async () => {
  const fines = [{ severity: 'AUTOSSUSPENSIVA', points: 0, value: 2934.7 }];
  // A total of 0 is far from the limit of 40, so the suspension can't come from the sum. It has to
  // be told from the status and the fine.
  const points = { total: 0, limit: 40, status: 'ERROR', fines };
  await signInWithLicense(undefined, { ...OPEN_LICENSE, points, expiration: undefined });
  await openTab();
  // A total of 0 is written with two digits.
  await fireEvent.press(await screen.findByText('00'));
  expect(screen.getByRole('heading', { name: 'Sua CNH está suspensa!' })).toBeOnTheScreen();
  expect(screen.getByText('R$ 2.934,70')).toBeOnTheScreen();
  // Without `expiration` the card shows dashes in place of the date, and it must not claim 'Em
  // dia' either.
  expect(screen.getByText('--/--/----')).toBeOnTheScreen();
  expect(screen.queryByText('Em dia')).toBeNull();
});

it('shows a licence that was just shared only once it has come', async () => {
  await signInWithLicense('55566677720', { ...OPEN_LICENSE, consent: { id: 3, status: 'REVOKED' } });
  await openTab();
  await screen.findByText('Compartilhar dados');
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 500, times: 1 });
  // The hold keeps the reload open, so that the loading state can be seen. Once released, the
  // reload meets the 500 and the screen offers another try, which then brings the licence.
  const reload = backend.hold('/cnh/*');
  await act(() => store.dispatch(saveUserConsent(ConsentIds.DriversLicense, 'ACCEPTED')));
  await press('Tentar de novo');
  expect(await screen.findByLabelText('Carregando sua CNH')).toBeOnTheScreen();
  reload.release();
  await press('Tentar de novo');
  expect(await screen.findByText('Vencida')).toBeOnTheScreen();
});

it('says nothing of points where there are none, and that they are missing once', async () => {
  await signInWithLicense('33344455508');
  const { unmount } = await openTab();
  expect(await screen.findByText('Vencimento')).toBeOnTheScreen();
  expect(screen.queryByText('Pontos na CNH')).toBeNull();
  expect(screen.queryByText('Obras na pista, motorista!')).toBeNull();
  await unmount();

  // The first person's licence simply has no points, and nothing is said. For this one the points
  // are missing, and a notice with a checkbox says so.
  await signInWithLicense('44455566619');
  const second = await openTab();
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Me avise quando estiver de volta' }));
  expect(screen.queryByText('Obras na pista, motorista!')).toBeNull();
  // Opening the tab again shows whether the dismissed notice stays away beyond the life of one
  // screen. 'Vencimento' is awaited first, as the notice would also be absent while the licence is
  // still loading.
  await second.unmount();
  await openTab();
  expect(await screen.findByText('Vencimento')).toBeOnTheScreen();
  expect(screen.queryByText('Obras na pista, motorista!')).toBeNull();
});

it('has an expired licence looked up again, and says when that can be done the next time', async () => {
  await signInWithLicense('55566677720');
  await openTab();
  await fireEvent.press(await screen.findByText('Vencida'));
  expect(screen.getByText(/Se você já regularizou seu documento/)).toBeOnTheScreen();
  const activeUpdate = { awaitForRetry: true, nextRetryInDays: 1 };
  // The answer repeats the stored licence, so `activeUpdate` is the only difference. One day also
  // checks the singular 'dia' in the text.
  const body = { ...backend.db.driversLicenses.maria, activeUpdate };
  backend.faults.push({ method: 'POST', path: '/cnh/SP', status: 200, body, times: 1 });
  await press('Atualizar informações');
  expect(await screen.findByText(/daqui a 1 dia\.$/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Atualizar informações' })).toBeDisabled();
});

it('stays where the licence can’t be deleted, and says so', async () => {
  await signInWithLicense();
  await openTab();
  backend.faults.push({ method: 'DELETE', path: '/cnh', status: 409, times: 1 });
  await press('Excluir CNH do app');
  await press('Sim');
  // The licence is on the screen all along, so the next check would pass even before anything was
  // sent. Waiting until the fault is used up proves that the refused request has been made.
  await waitFor(() => expect(backend.faults[0]!.times).toBe(0));
  expect(await screen.findByText('01234567890')).toBeOnTheScreen();
  // The licence is deleted, but the answer gets lost.
  backend.faults.push({ method: 'DELETE', path: '/cnh', status: 0, times: 1 });
  backend.db.driversLicenses = {};
  await press('Excluir CNH do app');
  await press('Sim');
  // The request itself failed, yet the licence is gone from the backend, so the app has to leave
  // the tab as after a normal deletion.
  expect(await screen.findByText('TabOutlet')).toBeOnTheScreen();
});

it('lists the fines, three at first, for who may see them', async () => {
  await signInWithLicense('11122233396');
  const { unmount } = await mount('FinesDetails');
  expect(await screen.findAllByText('Ver detalhes')).toHaveLength(3);
  await press('Veja mais');
  expect(screen.getAllByText('Ver detalhes')).toHaveLength(7);
  // Index 6 is the seventh and last fine, which can be reached only in the expanded list.
  await fireEvent.press(screen.getAllByText('Ver detalhes')[6]!);
  expect(await screen.findByText('R$ 88,38')).toBeOnTheScreen();
  await unmount();
});

// The screens are mounted directly, without the tab before them, so each has to do its own check.
// The last one gets its text as a parameter and must hold that back as well.
it.each([
  ['FinesDetails', undefined],
  ['ContentDescription', { type: 'OBS' }],
  ['InfractionDetailsDriverLicense', { description: 'Avançar o sinal vermelho' }],
] as const)('keeps %s from who has not proven to be the holder', async (route, params) => {
  await signInWithLicense(undefined, { ...OPEN_LICENSE, ...permission('NOT_FOUND') });
  await mount(route, params);
  expect(await screen.findByText('Ainda não dá para ver isto')).toBeOnTheScreen();
  expect(screen.queryByText('Avançar o sinal vermelho')).toBeNull();
});
