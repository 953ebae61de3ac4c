/*
 * Checks when the offline page comes, stays and goes, and what it offers meanwhile. The tests put
 * documents or plans on the device, change the connection through say, and then read the screen as
 * a person would. Several of them change the connection while a document is open, since the page
 * must neither cover it nor take it away. The last two cover calling the roadside assistance from
 * a kept plan.
 */
import { fetch as readConnection } from '@react-native-community/netinfo';
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { tellConnection } from '@test/connection';
import { mount, mountOverTabs, openApp, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import { Linking } from 'react-native';

import { setCars } from '@/api/auth/cars';
import { keepPlan } from '@/hooks/assistance/keptPlans';
import { saveCrlvToStorage } from '@/hooks/crlv/saveCrlvToStorage';

/**
 * Has no more than a PDF header, which is enough for tests that look at titles and at moving
 * between screens.
 */
const uri = `data:application/pdf;base64,${btoa('%PDF-1.4')}`;

/**
 * Sets the state in two ways: the mocked read answers code that asks for it, and tellConnection
 * informs code that listens. They have to agree, or a retry could read another state than the one
 * announced.
 */
const say = (isConnected: boolean) => {
  jest.mocked(readConnection).mockResolvedValue({ isConnected } as never);
  return tellConnection(isConnected);
};

it('shows a kept document without a connection, and goes on when that is back', async () => {
  // The second document has no model name, just a dash, and its uri differs from the first by one
  // more character.
  await setCars([
    { plate: 'ABC1D23', year: 2025, model: 'UNO WAY', uri },
    { plate: 'LIV1A00', year: 2024, model: '-', uri: `${uri}=` },
  ]);
  // The connection goes before the page mounts, so that its return further down counts as a
  // change.
  await say(false);
  await mount('CrlvOffline');
  expect(await screen.findByText('ABC 1D23')).toBeOnTheScreen();
  expect(screen.getByText('UNO WAY')).toBeOnTheScreen();
  await press(/Documento 2025/, 'link');
  expect(await screen.findByText('CRLV Digital 2025')).toBeOnTheScreen();

  // If the person is showing a document, it stays open.
  await say(true);
  // The way back waits in onceInSight until the document is closed. This page was mounted alone,
  // so goOn may have to reset to the first screen instead of going back.
  expect(screen.getByText('CRLV Digital 2025')).toBeOnTheScreen();
  await press('Fechar');
  await waitFor(() => expect(screen.queryByText('Oi, Motorista 👋')).toBeNull());
});

it('shows one on a phone that has no room left', async () => {
  const crlv = { plate: 'ABC1D23', year: 2025, status: 'UP_TO_DATE' } as const;
  const whole = `data:application/pdf;base64,${btoa('%PDF-1.4 startxref')}`;
  // The document has to be saved before write is made to fail. The test is about opening a kept
  // copy, not about keeping one.
  await saveCrlvToStorage({ crlv, crlvUri: whole, model: 'UNO WAY' });
  const write = jest.spyOn(File.prototype, 'write').mockRejectedValue(new Error('No space left on device'));
  await say(false);
  await mount('CrlvOffline');
  await press(/Documento 2025/, 'link');
  await screen.findByText('CRLV Digital 2025');
  // The loader must be gone before the next line means anything: while it shows, a failure message
  // could still be on its way.
  await waitFor(() => expect(screen.queryByLabelText('Carregando o documento')).toBeNull());
  expect(screen.queryByText(/^Não conseguimos abrir/)).toBeNull();
  // Puts the real write back for the tests that follow.
  write.mockRestore();
});

it('says so where the device holds none', async () => {
  await say(false);
  await mount('CrlvOffline');
  expect(await screen.findByText(/Você não possui nenhum documento/)).toBeOnTheScreen();
  // The retry finds no connection, so hasTried changes the title. Without that, the press would
  // seem to have done nothing.
  await press('Tentar de novo');
  expect(await screen.findByText('Ainda sem conexão')).toBeOnTheScreen();
});

it('leaves the document in sight where the connection comes and goes', async () => {
  await signIn({ plate: 'CRV2D24' });
  await setCars([{ plate: 'CRV2D24', year: 2025, model: 'UNO WAY', uri }]);
  await say(false);
  // With the tabs underneath, the page has somewhere to go back to.
  await mountOverTabs('CrlvOffline');
  await press(/Documento 2025/, 'link');
  await screen.findByText('CRLV Digital 2025');
  await say(true);
  // The connection is lost again before the document closes. The return that was waiting must not
  // carry the person away now.
  await say(false);
  await press('Fechar');
  expect(await screen.findByText('Oi, Motorista 👋')).toBeOnTheScreen();
  // Nothing is open any more, so this return brings the tabs back at once.
  await say(true);
  expect(await screen.findByRole('tab', { name: 'Início' })).toBeOnTheScreen();
});

it('covers no document that is open when the connection goes, but comes once that is closed', async () => {
  await signIn({ plate: 'CRV2D24' });
  await mountOverTabs('CrlvDocumentsViewer');
  await screen.findByText('Baixar documento');
  // The open document keeps the offline page waiting; closing it lets the page come.
  await say(false);
  await press('Fechar');
  expect(await screen.findByText('Oi, Motorista 👋')).toBeOnTheScreen();
});

it('covers no receipt in the orders’ tab either', async () => {
  await say(true);
  await signIn({ plate: 'ABC1D23' });
  backend.db.orders.ABC1D23 = [
    {
      id: 1,
      status: 'CONCLUIDO',
      main_service: 'IPVA',
      license_plate: 'ABC1D23',
      total_cost: 41_237,
      receipt_url: 'http://localhost:4000/order-documents/comprovante/1',
      receipt_date: '2026-01-02',
    },
  ];
  // Set before the mount, so that the orders' tab starts with receipts shown in the app.
  await setRemoteValues({ test_ab_comprovantes_no_app: 'test' });
  await mount('TabOutlet', { screen: 'Orders' });
  await press(/^Ver meus comprovantes/);
  await press(/^IPVA, /);
  await screen.findByRole('button', { name: 'Ampliar documento' });
  await say(false);
  // Checked while the receipt is still open. The message may come just after the person goes back.
  expect(screen.queryByText('Você está sem conexão')).toBeNull();
  await press('Voltar');
  expect(await screen.findByText('Você está sem conexão')).toBeOnTheScreen();
});

// Both failures have to lead to the same help. The fault is set for 99 calls, so that repeated
// attempts fail as well.
it.each([
  ['the connection is gone', () => say(false)],
  [
    'no service answers',
    async () => void backend.faults.push({ method: 'POST', path: '/verify-user', status: 503, times: 99 }),
  ],
])('calls the assistance of who has a plan, at a start where %s', async (_, fail) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await say(true);
  const { lastVehicleId } = await signIn({ plate: 'GUI9J37' });
  // The plan is kept on the device before the failure begins, because the start that follows can't
  // count on a service for it.
  keepPlan(lastVehicleId!, backend.db.assistance[lastVehicleId!]!);
  await fail();
  await openApp();
  await press('Chamar assistência');
  expect(openURL).toHaveBeenCalledWith('tel:08005550124');
});

it('says which number to call where the device can’t, though nobody is known', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('Sem telefone'));
  await say(false);
  // Nobody signs in here: the kept plan alone must be enough to offer the call. As the phone
  // refuses to open the number, the page has to spell it out.
  keepPlan(7, { vehicleId: 7, active: true });
  await mount('CrlvOffline');
  await press('Chamar assistência');
  expect(await screen.findByText(/^Ligue para \d+/)).toBeOnTheScreen();
});
