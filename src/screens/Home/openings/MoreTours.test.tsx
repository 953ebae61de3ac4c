import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { screen, waitFor } from '@testing-library/react-native';

import { FipeDrawer, RenainfDrawer } from './MoreTours';
import { useTourRules } from './useTourRules';

/** Shows the tours that should open now, like a screen does. */
const Tours = () => {
  const tours = useTourRules();
  return (
    <>
      {tours.shouldShowFipeTour && <FipeDrawer onPressButton={tours.gotToFipeScreen} />}
      {tours.shouldShowRenainfTour && <RenainfDrawer {...tours} />}
    </>
  );
};

it.each([
  ['LIV1A00', 'Saiba mais', 'FipeModelSelection'],
  ['RNF3F13', 'Como resolver', 'RenainfDebits'],
])('leads from the tour of %s by "%s"', async (plate, button, route) => {
  await signIn({ plate, completedActions: plate === 'LIV1A00' ? { debitsDrawer: { date: '2026-01-02' } } : {} });
  await mountUnder('Home', <Tours />, ['FipeModelSelection', 'RenainfDebits']);
  await press(button);
  expect(await screen.findByText(route)).toBeOnTheScreen();
});

it('shows neither where nothing is due', async () => {
  await signIn({ plate: 'ABC1D23' });
  await mountUnder('Home', <Tours />);
  await waitFor(() => expect(backend.requests.some(({ path }) => path.includes('/debits/group'))).toBe(true));
  expect(screen.queryByRole('heading')).toBeNull();
});
