/*
 * Checks that a slow start doesn't keep people from what is stored on the device, and that a late
 * decision doesn't take them away from it. The first test runs the whole app with an unanswered
 * request; the second mounts the screen alone and controls the moment when its next routes are
 * known.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, openApp, signIn } from '@test/mount';
import { act, screen, waitFor } from '@testing-library/react-native';

import { setCars } from '@/api/auth/cars';
import { keepPlan } from '@/hooks/assistance/keptPlans';

import { InitialScreen, PATIENCE } from './InitialScreen';

const CAR = { plate: 'GUI9J37', year: 2025, model: 'UP', uri: `data:application/pdf;base64,${btoa('%PDF-1.4')}` };

// The screen reads this value when it mounts, so it must be set before. With 0, the kept items
// appear without the usual wait of 4000 ms.
beforeEach(() => void (PATIENCE.lasts = 0));

it('keeps nobody from their documents and the assistance at a start that nobody answers', async () => {
  const { lastVehicleId } = await signIn({ plate: 'GUI9J37' });
  keepPlan(lastVehicleId!, backend.db.assistance[lastVehicleId!]!);
  await setCars([CAR]);
  // The request stays open until release() is called further down.
  const answer = backend.hold('/verify-user');
  await openApp();
  expect(await screen.findByRole('button', { name: 'Chamar assistência' })).toBeOnTheScreen();
  await press('Ver meus documentos');
  await press(/Documento 2025/, 'link');
  expect(await screen.findByText('CRLV Digital 2025')).toBeOnTheScreen();

  // A late answer must not close the document.
  await act(async () => answer.release());
  // Gives the released answer a turn to take effect. Otherwise the next check could pass merely
  // because nothing had happened yet.
  await new Promise(setImmediate);
  expect(screen.getByText('CRLV Digital 2025')).toBeOnTheScreen();
  await press('Fechar');
  expect(await screen.findByRole('tab', { name: 'Início' })).toBeOnTheScreen();
});

it('leaves who opens their documents there, also once the start is decided and the next screen being read', async () => {
  await setCars([CAR]);
  let open!: (state: { index: number; routes: { name: string }[] }) => void;
  // Hands the promise's resolve function to the test, which then decides when the routes are
  // ready.
  const openingState = jest.fn(() => new Promise<Parameters<typeof open>[0]>((resolve) => void (open = resolve)));
  await mountUnder('InitialScreen', <InitialScreen openingState={openingState} />, ['CrlvOffline', 'TabOutlet']);
  // From here on the start is decided and the screen is waiting for the routes, which is the gap
  // this test is about.
  await waitFor(() => expect(openingState).toHaveBeenCalled());
  await press('Ver meus documentos');
  // The screen has been left by now, so these routes must be ignored.
  await act(async () => open({ index: 0, routes: [{ name: 'TabOutlet' }] }));
  expect(screen.getByText('CrlvOffline')).toBeOnTheScreen();
});
