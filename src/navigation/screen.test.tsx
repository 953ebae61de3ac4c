/*
 * Checks how a lazily fetched screen recovers when its code can't be loaded or its component
 * throws. `failing` scripts how many loads reject, and `open` spends one load on the preload
 * before it renders. So the number given to `failing` decides which attempt first succeeds.
 */
import { press } from '@test/actions';
import { expectErrors } from '@test/errors';
import { render, screen as shown } from '@testing-library/react-native';
import { Text } from 'react-native';

import { keepPlan } from '@/hooks/assistance/keptPlans';

import { screen } from './screen';

expectErrors(/Network Error/, /undefined is not an object/);

const Profile = () => <Text>Pronto</Text>;

const failing = (times: number, Broken = Profile) => {
  const load = jest.fn(async () => ({ Profile: Broken }));
  // These rejections queue up ahead of the default, so with `times` 3 the fourth call is the first
  // to resolve.
  for (let time = 0; time < times; time++) load.mockRejectedValueOnce(new Error('Network Error'));
  return load;
};

const open = async (load: ReturnType<typeof failing>) => {
  const Screen = screen('Profile', load);
  await Screen.preload();
  await render(<Screen />);
};

it('opens although its code couldn’t be fetched ahead', async () => {
  await open(failing(1));
  expect(await shown.findByText('Pronto')).toBeOnTheScreen();
});

it('lets the person try again where the code can’t be fetched, as often as it takes', async () => {
  // The preload, the opening and the first retry use up the three failures. The second retry
  // succeeds.
  await open(failing(3));
  expect(await shown.findByText(/Confira sua conexão/)).toBeOnTheScreen();
  await press('Tentar de novo');
  expect(await shown.findByText(/Confira sua conexão/)).toBeOnTheScreen();
  await press('Tentar de novo');
  expect(await shown.findByText('Pronto')).toBeOnTheScreen();
});

it('fetches its code anew for somebody who left it and comes back', async () => {
  // Without a preload, the opening itself meets the one failure. Both renders must share this
  // `Screen`, because it holds the fetch state.
  const Screen = screen('Profile', failing(1));
  const { unmount } = await render(<Screen />);
  expect(await shown.findByText(/Confira sua conexão/)).toBeOnTheScreen();
  await unmount();
  await render(<Screen />);
  expect(await shown.findByText('Pronto')).toBeOnTheScreen();
});

it('offers who has an assistance plan a call for help where nothing opens', async () => {
  keepPlan(7, { vehicleId: 7, active: true });
  await open(failing(2));
  expect(await shown.findByRole('button', { name: 'Chamar assistência' })).toBeOnTheScreen();
});

it('doesn’t blame the connection for a screen that fails while it draws, nor fetch it again', async () => {
  // A flag, not a single throw, because React may draw a failed component again before the
  // boundary shows its fallback.
  let isBroken = true;
  const load = failing(0, () => {
    if (isBroken) throw new Error('undefined is not an object');
    return <Text>Pronto</Text>;
  });
  await open(load);
  expect(await shown.findByText(/Algo deu errado por aqui/)).toBeOnTheScreen();
  isBroken = false;
  await press('Tentar de novo');
  expect(await shown.findByText('Pronto')).toBeOnTheScreen();
  // The preload made this one call. The retry draws the component kept from it.
  expect(load).toHaveBeenCalledTimes(1);
});
