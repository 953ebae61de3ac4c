import { expectNothingOpens } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';

import type { Order } from '@/api/orders/order';
import { useDrawersManager } from '@/components/drawers/drawersManager';
import { tellSeen } from '@/hooks/crlv/seenCrlvs';
import { asyncStore } from '@/platform/asyncStore';
import { forgetUserData } from '@/platform/personState';

import type { HomeEntry } from '../useHomeEntry';
import { Openings } from './Openings';

const ENTRY: HomeEntry = {
  useCase: '',
  cameFromOnboarding: false,
  shouldConfirm: false,
  hasConfirmed: false,
  confirm: () => undefined,
};

const ROUTES = ['IpvaScreen', 'CrlvDocumentsViewer', 'LicensingScreen', 'RefiServiceStackScreen'] as const;

/** Opens Home with only the things that open by themselves. */
const open = async (plate: string, values: Record<string, unknown> = {}) => {
  await setRemoteValues({ feature_flag_drawer_low_code: false, ...values });
  await signIn({ plate });
  const { result } = await renderHook(useDrawersManager);
  await mountUnder('Home', <Openings {...ENTRY} />, [...ROUTES]);
  await act(() => result.current.setCurrentDrawerScreen('Home'));
};

const user = () => backend.db.users['11987654321']!;

it('invites to pay the IPVA, and notes that with the person', async () => {
  await open('IPV5A16');
  await screen.findByText('IpvaScreen');
  expect(screen.getByText(/"customEnabledPaymentOptions":\[".+"\]/)).toBeOnTheScreen();
  await waitFor(() => expect(user().completedActions).toMatchObject({ ipvaScreen: {} }));
  expect(user().monitoring).toEqual({ vehicleRotation: true });
});

it('reminds of the licensing over the whole screen', async () => {
  await open('LCD5G27', { home_licensing_debits: true });
  await screen.findByText('LicensingScreen');
});

const DAY = 86_400_000;
const concluded = (id: number, days: number): Order => ({
  id,
  main_service: 'ECRLV',
  status: 'CONCLUIDO',
  license_plate: 'CRV2D24',
  created_at: new Date(Date.now() - days * DAY).toISOString(),
});

it('opens a document that was just issued, once on this device', async () => {
  backend.db.orders.CRV2D24 = [concluded(1, 8), concluded(2, 6), concluded(3, 1)];
  await open('CRV2D24');
  await screen.findByText('{"selectedCrlvLicensePlate":"CRV2D24"}');
  await waitFor(async () => expect(await asyncStore.get('crlv.navigatedOrders')).toBe('["2","3"]'));

  // The former app stored numbers.
  await asyncStore.set('crlv.navigatedOrders', '[2,3]');
  await act(forgetUserData);
  await open('CRV2D24');
  await expectNothingOpens();
  expect(screen.queryByText('CrlvDocumentsViewer')).toBeNull();
});

it('doesn’t open a document that the person has found by themselves', async () => {
  backend.db.orders.CRV2D24 = [concluded(4, 1)];
  const document = backend.db.crlvs.find(({ plate }) => plate === 'CRV2D24')!;
  tellSeen({ plate: 'CRV2D24', year: document.year, status: 'UP_TO_DATE' });
  await open('CRV2D24');
  await waitFor(async () => expect(await asyncStore.get('crlv.navigatedOrders')).toContain('"4"'));
  await expectNothingOpens();
  expect(screen.queryByText('CrlvDocumentsViewer')).toBeNull();
});

it('tells of an approved loan once on this device, whoever signs in next', async () => {
  const loan = { partner: 'CREDITAS', status: 'CREDITO_APROVADO', shouldShowFullDialog: true };
  backend.db.loans['11987654321'] = loan as never;
  await open('LIV1A00');
  await screen.findByText('{"screen":"CreditasFullDialogEmprestimoAprovado"}');

  await act(forgetUserData);
  await open('LIV1A00');
  await expectNothingOpens();
  expect(screen.queryByText('RefiServiceStackScreen')).toBeNull();
});
