import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { matchPlanTypeWithApiResponse } from '@/api/assistance/planTypes';

const PLANS = '/vehicle-assist-service/available-plans';

const openURL = () => jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);

it.each([
  ['SOON 300KM 6M', 'PLAN300KM_6M'],
  ['SOON 100KM', 'PLAN100KM'],
  ['soon 100km', undefined],
  ['SOON 100KM 5M', undefined],
  [undefined, undefined],
])('knows the service’s %s as %s', (name, key) => {
  expect(matchPlanTypeWithApiResponse(name)).toBe(key);
});

it('leads from what speaks for the assistance to a plan and its checkout', async () => {
  await signIn({ plate: 'LIV1A00' });
  await mount('AssistServiceStackScreen');
  await press('Ver planos');
  await press(/^Plano 100km/);
  await press(/^Contratar por R\$ 16,90 p\/mês$/);
  expect(await screen.findByText('Assistência 100km')).toBeOnTheScreen();
  expect(backend.requests.some(({ path }) => path === PLANS)).toBe(false);
});

it('names the price that is charged, whatever the words beside it were made with', async () => {
  await setRemoteValues({ vehicle_assist_remote_config: { PlanTypes: { PLAN100KM: { priceInCents: 1990 } } } });
  await signIn({ plate: 'LIV1A00' });
  await mount('AssistServiceStackScreen', { screen: 'AssistPlanChoiceScreen' });
  await press('Plano 100km, R$ 19,90 por 1 mês');
  expect(await screen.findByRole('button', { name: 'Contratar por R$ 19,90 p/mês' })).toBeOnTheScreen();
});

it.each([200, 500])('sells the plan, whether the list of plans answers %d', async (status) => {
  await setRemoteValues({ test_ab_vehicle_assist_new_checkout: true });
  backend.faults.push({ method: 'GET', path: PLANS, status, times: 1 });
  await signIn({ plate: 'LIV1A00' });
  await mount('AssistPlansScreens', { PLAN_TYPE: 'PLAN300KM_12M' });
  await press('Contratar por R$ 300,00 por 12 meses');
  expect(await screen.findByText('Assistência 300km')).toBeOnTheScreen();
  expect(backend.requests.find(({ path }) => path === PLANS)?.query).toEqual({
    gracePeriodTestAb: 'false',
    planType: 'SOON 300KM',
  });
});

it('leads on from a plan that is sold no more', async () => {
  await signIn({ plate: 'LIV1A00' });
  await mount('AssistPlansScreens', { PLAN_TYPE: 'PLAN500KM' });
  await press('Ver planos');
  expect(await screen.findByText('Escolha o plano ideal para você!')).toBeOnTheScreen();
});

it('asks whoever needs a tow truck how they prefer to be helped', async () => {
  const opened = openURL();
  await signIn({ plate: 'GUI9J37' });
  await mount('VehicleAssistScreen');
  await press('Preciso de um guincho');
  await press(/^Mensagem no/);
  expect(opened.mock.lastCall![0]).toMatch(/5511955550124\?text=Ol%C3%A1%2C%20preciso/);
  await press('Ligar pelo telefone');
  expect(opened).toHaveBeenLastCalledWith('tel:08005550124');
});

it.each([
  [{ phoneNumber: '(11) 3555-0124' }, 'tel:1135550124'],
  [{ phoneNumber: 1135550124 as never }, 'tel:1135550124'],
  [{}, 'tel:08005550124'],
  [undefined, 'tel:08005550124'],
])('calls at once where the partner has no chat: %j', async (partner, address) => {
  const opened = openURL();
  const { lastVehicleId } = await signIn({ plate: 'GUI9J37' });
  backend.db.assistance[lastVehicleId!]!.partner = partner;
  await mount('VehicleAssistScreen');
  await screen.findByText('Em dia');
  await press('Preciso de um guincho');
  expect(opened).toHaveBeenCalledWith(address);
});

it('helps while nothing is known of the plan', async () => {
  const opened = openURL();
  const answer = backend.hold('/vehicle-assist-service/*');
  await signIn({ plate: 'GUI9J37' });
  await mount('VehicleAssistScreen');
  await press('Preciso de um guincho');
  expect(opened).toHaveBeenCalledWith('tel:08005550124');
  answer.release();
  await waitFor(() => expect(screen.getByText('Em dia')).toBeOnTheScreen());
});
