import { press } from '@test/actions';
import { backend } from '@test/backend';
import { openApp, signIn } from '@test/mount';
import { act, screen } from '@testing-library/react-native';

import { setCars } from '@/api/auth/cars';
import { keepPlan } from '@/hooks/assistance/keptPlans';

import { PATIENCE } from './InitialScreen';

it('keeps nobody from their documents and the assistance at a start that nobody answers', async () => {
  PATIENCE.lasts = 0;
  const { lastVehicleId } = await signIn({ plate: 'GUI9J37' });
  keepPlan(lastVehicleId!, backend.db.assistance[lastVehicleId!]!);
  await setCars([
    { plate: 'GUI9J37', year: 2025, model: 'UP', uri: `data:application/pdf;base64,${btoa('%PDF-1.4')}` },
  ]);
  const answer = backend.hold('/verify-user');
  await openApp();
  expect(await screen.findByRole('button', { name: 'Chamar assistência' })).toBeOnTheScreen();
  await press('Ver meus documentos');
  await press(/Documento 2025/, 'link');
  expect(await screen.findByText('CRLV Digital 2025')).toBeOnTheScreen();

  // An answer that comes after all takes nobody away from the document.
  await act(async () => answer.release());
  await new Promise(setImmediate);
  expect(screen.getByText('CRLV Digital 2025')).toBeOnTheScreen();
  await press('Fechar');
  expect(await screen.findByRole('tab', { name: 'Início' })).toBeOnTheScreen();
});
