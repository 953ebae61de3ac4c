import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { fireEvent, screen } from '@testing-library/react-native';

import { InProgressServiceSection } from './InProgressServiceSection';

const day = 86_400_000;

it.each([
  [0, '7 dias'],
  [5, 'amanhã'],
  [6, 'hoje'],
])('leads back to a quotation of %i days ago, which ends "%s"', async (days, end) => {
  const { lastVehicleId } = await signIn({ plate: 'LIV1A00' });
  backend.db.insurers[lastVehicleId!] = { JUSTOS: { eligible: true, visible: true } };
  const createdAt = new Date(Date.now() - days * day).toISOString();
  backend.db.quotations[lastVehicleId!] = { plans: [{ price: 189.9 }], createdAt };
  await mountUnder('Home', <InProgressServiceSection sourceScreen="Home" />, ['JustosStack']);
  expect(await screen.findByText(/A partir de R\$\s189,90/)).toBeOnTheScreen();
  expect(screen.getByText(end)).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Seguro Justos'));
  expect(await screen.findByText(/JustosPricing/)).toBeOnTheScreen();
});
