/*
 * Checks which document card or notice a person sees, depending on the experiment group, the
 * vehicle and the answers of the fake backend. The first tests open the whole home through
 * openHome. The later ones mount HomeLicenseNotice alone, inside a small component that also loads
 * the debits.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

import { useDebits } from '@/hooks/debits/useDebits';

import { HomeLicenseNotice } from './VehicleCrlv';

/**
 * The group has to be set before the mount, so that the first render already sees it.
 */
const openHome = async (plate: string, group: string) => {
  await setRemoteValues({ test_ab_new_crlv_card: group });
  await signIn({ plate });
  await mount('TabOutlet');
};

it('shows in the situation’s card which document there is, to the people of the test', async () => {
  await openHome('CRV2D24', 'test');
  expect(await screen.findByText('Documento do Veículo')).toBeOnTheScreen();
  expect(screen.queryByText('Meu Documento do Veículo')).toBeNull();
});

it('counts the expired documents in a card of their own, to everybody else', async () => {
  await openHome('CRV2D24', 'control');
  expect(await screen.findByText('Você possui 1 documento vencido')).toBeOnTheScreen();
  // A text query matches the whole string, so the title "Meu Documento do Veículo" of the other
  // card doesn't count here.
  expect(screen.queryByText('Documento do Veículo')).toBeNull();
});

it('offers the document there, too', async () => {
  await openHome('LIV1A00', 'test');
  await press(/Tarvio, quero meu CRLV Digital/, 'link');
  expect(await screen.findByText(/cobramos o valor de/)).toBeOnTheScreen();
});

// This vehicle's notice uses "Documento do Veículo" as its title, so the title goes away when the
// notice is closed.
it('says that it isn’t issued only where the service has said so, until that is closed', async () => {
  await openHome('BLQ2B02', 'test');
  await press('Fechar');
  await waitFor(() => expect(screen.queryByText('Documento do Veículo')).toBeNull());
});

it('says nothing of it after a failure', async () => {
  // Nine failures for each version of the path leave room for repeated requests. A single one
  // could be made good by a retry.
  backend.faults.push({ method: 'GET', path: '/v2/services/*', status: 500, times: 9 });
  backend.faults.push({ method: 'GET', path: '/v3/services/*', status: 500, times: 9 });
  await openHome('BLQ2B02', 'test');
  expect(await screen.findByText('Veículo bloqueado')).toBeOnTheScreen();
  expect(screen.queryByText('Documento do Veículo')).toBeNull();
});

/** The documents come with the debits. */
const Notice = ({ state }: { state: string }) => {
  useDebits();
  return <HomeLicenseNotice state={state} />;
};

const OF_STATE = 'O Tarvio não emite o Documento do veículo para seu estado.';

it('says outside the test that a state’s documents aren’t issued, until that is closed', async () => {
  await signIn({ plate: 'GOI8A19' });
  await mountUnder('Home', <Notice state="GO" />);
  expect(await screen.findByText(OF_STATE)).toBeOnTheScreen();
  await press('Fechar');
  expect(screen.queryByText(OF_STATE)).toBeNull();
});

// Each row breaks one condition of HomeLicenseNotice: the group, the state, or the empty list of
// documents.
it.each([
  ['the test', 'GO', () => setRemoteValues({ test_ab_new_crlv_card: 'test' })],
  ['another state', 'BA', () => undefined],
  [
    'who has a document',
    'GO',
    () =>
      void backend.db.crlvs.push({ plate: 'GOI8A19', year: 2025, status: 'UP_TO_DATE', userId: 'usuario-de-teste' }),
  ],
])('says nothing of the state to %s', async (_, state, prepare) => {
  await prepare();
  await signIn({ plate: 'GOI8A19' });
  await mountUnder('Home', <Notice state={state} />);
  // The text is missing before the answers arrive as well. Waiting for both requests keeps the
  // last check from passing merely because nothing had been asked yet.
  await waitFor(() => expect(backend.requests.some(({ path }) => path.includes('/services/'))).toBe(true));
  await waitFor(() => expect(backend.requests.some(({ path }) => path === '/v2/me/ecrlvs')).toBe(true));
  expect(screen.queryByText(OF_STATE)).toBeNull();
});
