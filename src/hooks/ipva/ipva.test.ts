import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, waitFor } from '@testing-library/react-native';

import type { Debit } from '@/api/debits/debits';
import { queryClient } from '@/api/queryClient';
import { forgetUserData } from '@/platform/personState';

import { useDebits } from '../debits/useDebits';
import { rememberHomeIpva, useIpvaExperience } from './useIpvaExperience';
import { useIpvaExperienceDrawer } from './useIpvaExperienceDrawer';
import { getRemoteConfigIpvaExperience } from './useIpvaStateConfig';

const FORBIDDEN = '/v2/car/debits/*';

const vehicle = () => Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === 'IPV5A16')!;
const answer = () => backend.db.debits.IPV5A16!;

/** Changes the unique quota (0) or an instalment. */
const change = (quota: number, fields: Partial<Debit>) => {
  const debits = answer().debits_groups.flatMap((group) => group.debits);
  Object.assign(
    debits.find((debit) => debit.quota === quota)!,
    fields,
  );
};

const forbid = (body: object[]) => backend.faults.push({ method: 'GET', path: FORBIDDEN, status: 200, body, times: 1 });

const openExperience = async (completedActions?: Record<string, { date: string }>) => {
  await setRemoteValues({ feature_flag_home_ipva: true });
  await signIn({ plate: 'IPV5A16', completedActions });
  const { result } = await openHook(() => ({ ...useIpvaExperience(), isLoading: useDebits().isLoading }));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  // The payment methods load after the debits.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  return result.current;
};

const ALL = {
  isHomeIpvaEnabled: true,
  isFullDialogEnabled: true,
  isFullDialogForcedShowEnabled: true,
  isAlertEnabled: true,
  isCarrouselEnabled: true,
};
const NONE = Object.fromEntries(Object.keys(ALL).map((flag) => [flag, false]));

it('shows the IPVA of the year while some of it can be paid in time', async () => {
  const experience = await openExperience();
  expect(experience).toMatchObject(ALL);
  expect(experience.ipvaDebits.allDebits).toHaveLength(6);
});

it('keeps Home’s look of the last time until the debits have come', async () => {
  await setRemoteValues({ feature_flag_home_ipva: true });
  await signIn({ plate: 'LIV1A00' });
  rememberHomeIpva(true);
  const debits = backend.hold('/v2/car/license-plate/*');
  const { result } = await openHook(useIpvaExperience);
  await waitFor(() => expect(backend.requests.some((one) => one.path.includes('/debits/group'))).toBe(true));
  expect(result.current).toMatchObject({ ...NONE, isHomeIpvaEnabled: true });
  debits.release();
  await waitFor(() => expect(result.current).toMatchObject(NONE));
});

it.each([
  ['the payment methods aren’t known', () => forbid([])],
  ['no payment method is left', () => forbid([{ id: 161, forbiddenPaymentMethods: ['CARTAO', 'PIX', 'BOLETO'] }])],
  ['the debits may not be shown', () => Object.assign(answer(), { show_debits: false })],
  ['all of it is overdue', () => [0, 1, 2, 3, 4, 5].forEach((quota) => change(quota, { isOverdue: true }))],
  ['the state has no such thing', () => Object.assign(vehicle(), { uf: 'RS' })],
])('shows nothing of it where %s', async (_, prepare) => {
  prepare();
  expect(await openExperience()).toMatchObject(NONE);
});

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

it.each([
  ['the person saw it today', () => undefined, 0, {}],
  ['the person saw it yesterday', () => undefined, 1, { isFullDialogForcedShowEnabled: true }],
  ['São Paulo offers the rest at once', () => change(0, { description: 'Todas as parcelas restantes' }), 1, {}],
  [
    'an instalment in Santa Catarina is overdue',
    () => {
      Object.assign(vehicle(), { uf: 'SC' });
      change(2, { isOverdue: true });
    },
    1,
    {},
  ],
  ['the first instalment is overdue', () => change(1, { isOverdue: true }), 1, { isFullDialogEnabled: false }],
])('opens the IPVA screen by itself, or not, when %s', async (_, prepare, days, difference) => {
  prepare();
  const experience = await openExperience({ ipvaScreen: { date: daysAgo(days) } });
  expect(experience).toMatchObject({ ...ALL, isFullDialogForcedShowEnabled: false, ...difference });
});

it('has a default for whatever the configuration of a state leaves out', async () => {
  const installmentsLabel = 'Parcela {{value}} de 5 do IPVA';
  const off = {
    isEnableForState: false,
    ipvaYear: 2023,
    paymentOptions: [],
    carouselEnabled: false,
    installmentsLabel,
  };
  expect(getRemoteConfigIpvaExperience('SP', null)).toMatchObject(off);

  const config = { ipvaYear: 2024, statesEnabled: ['SP'], statesOptions: { PR: { carouselEnabled: true } } };
  expect(getRemoteConfigIpvaExperience('SP', config)).toMatchObject({ ...off, isEnableForState: true, ipvaYear: 2024 });
  expect(getRemoteConfigIpvaExperience('PR', config)).toMatchObject({ ...off, ipvaYear: 2024, carouselEnabled: true });
  expect(getRemoteConfigIpvaExperience('', config)).toMatchObject({ ...off, ipvaYear: 2024 });

  backend.db.remoteConfig.remote_config_ipva_experience = { statesOptions: { SP: { paymentOptions: null } } };
  await setRemoteValues({});
  expect(getRemoteConfigIpvaExperience('SP')).toMatchObject(off);
});

it('shares the IPVA drawer between screens, and can block it on the way but not unblock it', async () => {
  const { result } = await openHook(useIpvaExperienceDrawer);
  const atStart = { isDrawerOpen: false, drawerType: 'OTHER', drawerScreen: 'OTHER', isDrawerBlocked: true };
  expect(result.current).toMatchObject(atStart);

  const drawerType = 'IPVA_INSTALLMENT_OVERDUE';
  await act(() => result.current.setOpenDrawer({ isDrawerBlocked: false, isDrawerOpen: true, drawerType }));
  expect(result.current).toMatchObject({ isDrawerBlocked: true, isDrawerOpen: true, drawerType, source: 'OTHER' });

  await act(() => result.current.setIsDrawerBlocked(false));
  await act(() => result.current.setOpenDrawer({ isDrawerOpen: false, drawerType, source: 'USER_ACTION' }));
  expect(result.current).toMatchObject({ isDrawerBlocked: false, isDrawerOpen: false, source: 'USER_ACTION' });

  await act(forgetUserData);
  expect(result.current).toMatchObject(atStart);
});
