import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { Typography } from '@/design-system';

import { AdoptionServiceSection } from './AdoptionServiceSection';
import { partnerCards } from './partnerCards';

const LoanOffer = ({ partner }: { partner: string }) => <Typography>{`Empréstimo ${partner}`}</Typography>;
const InsuranceOffer = ({ origin }: { origin: string }) => <Typography>{`Seguro ${origin}`}</Typography>;

beforeEach(async () => {
  Object.assign(partnerCards, { LoanOffer, InsuranceOffer });
  await setRemoteValues({});
});

const show = async (plate: string) => {
  const user = await signIn({ plate });
  await mountUnder('Home', <AdoptionServiceSection sourceScreen="Home" />, [
    'AssistServiceStackScreen',
    'VehicleAssistScreen',
  ]);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  return user;
};

it.each([
  ['LIV1A00', 'Recomendado para você', ['Guincho e Assistência']],
  ['EMP2B30', 'Serviços Tarvio', ['Guincho e Assistência', 'Empréstimo CREDITAS']],
  ['SEG5E33', 'Serviços Tarvio', ['Guincho e Assistência', 'Seguro Home']],
])('offers to the owner of %s under "%s": %j', async (plate, title, offers) => {
  await show(plate);
  expect(await screen.findByRole('heading', { name: title })).toBeOnTheScreen();
  for (const offer of offers) expect(screen.getByText(offer)).toBeOnTheScreen();
  expect(screen.queryByText('Ver todos')).toBeNull();
});

it('lays three offers side by side, with the way to all', async () => {
  const { id } = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === 'SEG5E33')!;
  backend.db.lenders[id] = { CREDITAS: { visible: false }, BV: { visible: true } };
  await show('SEG5E33');
  expect(await screen.findByText('Ver todos')).toBeOnTheScreen();
  expect(screen.getByText('Empréstimo BV')).toBeOnTheScreen();
  await expectEvent('amplitude', {
    event: 'Visibilidade dos serviços de adoption',
    properties: {
      'Visibilidade assistência adoption': 'Sim',
      'Visibilidade refinanciamento adoption': 'Sim',
      'Visibilidade seguros adoption': 'ZivozEveduru',
    },
  });
  await press(/^Guincho e Assistência/);
  expect(await screen.findByText('AssistServiceStackScreen')).toBeOnTheScreen();
});

it('leads who has a plan to its help', async () => {
  await show('GUI9J37');
  await press(/^Guincho e Assistência/);
  expect(await screen.findByText('VehicleAssistScreen')).toBeOnTheScreen();
});

it('sells no plan while nobody says whether there is one, nor while one is being paid', async () => {
  const path = '/vehicle-assist-service/*';
  backend.faults.push({ method: 'GET', path, status: 500, times: 9 });
  await show('LIV1A00');
  expect(screen.queryByText('Guincho e Assistência')).toBeNull();
  await screen.unmount();

  queryClient.clear();
  backend.faults = [];
  const { lastVehicleId } = await signIn({ plate: 'LIV1A00' });
  const order = { id: 1, main_service: 'ASSISTENCIA', status: 'PENDENTE', vehicle_id: lastVehicleId };
  backend.db.orders.LIV1A00 = [order as never];
  await show('LIV1A00');
  expect(screen.queryByText('Guincho e Assistência')).toBeNull();
});
