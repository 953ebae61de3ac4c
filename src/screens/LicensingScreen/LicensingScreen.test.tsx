/*
 * Checks the licensing reminder in its two places, as a full screen and as a card on Home, against
 * a simulated backend. Each test starts signed in with the same vehicle and with the debits on
 * Home turned on. The checkout is only a named destination, recognised by its route name on the
 * screen. The failure tests show that missing debits or a missing summary don't block the way
 * there.
 */
import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

import { GlobalDrawer } from '@/components/drawers/GlobalDrawer';
import { HomeLicensing } from '@/components/licensing/HomeLicensing';

import { LicensingScreen } from './LicensingScreen';

/**
 * Reads the record at each call, so that waitFor sees the change once it arrives.
 */
const seen = () => backend.db.users['11987654321']!.completedActions;

beforeEach(async () => {
  // Set before signing in and mounting, so that the first render already finds the value.
  await setRemoteValues({ home_licensing_debits: true });
  await signIn({ plate: 'LCD5G27' });
});

it('reminds of the licensing, notes that it has, and sums up what is to be paid', async () => {
  // The drawer is mounted beside the screen, because the summary opens in it after the press on
  // the card.
  await mountUnder(
    'LicensingScreen',
    <>
      <LicensingScreen />
      <GlobalDrawer />
    </>,
    ['RefactoredCheckout'],
  );
  await screen.findByText('Licencie seu veículo sem sair de casa.');
  // The date is the current time and differs in every run. The test therefore checks only that it
  // ends in Z, as an ISO date in UTC does.
  await waitFor(() => expect(seen()).toMatchObject({ licensingFullDialog: { date: expect.stringMatching(/Z$/) } }));

  await press(/^Licenciamento do seu veículo/, 'link');
  await screen.findByText('Resumo dos valores: ');
  expect(screen.getByText('R$ 330,28')).toBeOnTheScreen();
  await press('Ver meus débitos');
  await screen.findByText('RefactoredCheckout');
  await expectEvent('amplitude', {
    event: 'Licenciamento_Clicou_Banner_Licenciamento',
    properties: { 'Tela de exibição do card de Licenciamento': 'full_dialog' },
  });
});

it('shows that it loads, and lets the person go on where the debits fail', async () => {
  const path = '/v2/car/license-plate/LCD5G27/debits/*';
  // Up to nine requests fail, so that a repeated request doesn't succeed and hide the failure.
  backend.faults.push({ method: 'GET', path, status: 500, times: 9 });
  // Holds the answer back until release. Otherwise the loading state could be over before the test
  // looks for it.
  const debits = backend.hold(path);
  await mountUnder('LicensingScreen', <LicensingScreen />, ['RefactoredCheckout']);
  await screen.findByLabelText('Carregando');
  debits.release();
  await waitFor(() => expect(screen.queryByLabelText('Carregando')).toBeNull());
  // The label ends with an exclamation mark here, unlike the button in the summary of the first
  // test.
  await press('Ver meus débitos!');
  await screen.findByText('RefactoredCheckout');
});

it('leads from Home to the checkout, and shows nothing where the summary fails', async () => {
  const path = '/v2/car/license-plate/LCD5G27/licensing/*';
  backend.faults.push({ method: 'GET', path, status: 500, times: 1 });
  await mountUnder('Home', <HomeLicensing />, ['RefactoredCheckout']);
  // Waits until the request was made. Before that, the missing link would prove nothing about the
  // failure.
  await waitFor(() => expect(backend.requests.filter((one) => one.path.includes('/licensing/'))).toHaveLength(1));
  expect(screen.queryByRole('link')).toBeNull();
  // The fault applied to one request only, so a later one can bring the summary and with it the
  // link.
  await press(/^Licenciamento do seu veículo/, 'link');
  await screen.findByText('RefactoredCheckout');
});
