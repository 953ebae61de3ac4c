import { backend, sendPush } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { ConsentIds } from '@/api/permissions/permissionsApi';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { getMMKVInstance } from '@/platform/fastStore';
import { MMKVPermissionsKeys } from '@/platform/permissionFlags';
import { appTopicHandler } from '@/push/appTopicHandler';
import { validateSelfie } from '@/push/validateSelfie';
import { deleteDriversLicense, fetchDriverLicense, setupDriverLicenseQRCode } from '@/store/driverLicense/actions';
import { getUserConsents, saveUserConsent, validateSelfieError } from '@/store/permissions/actions';
import { store } from '@/store/store';

import { useDriverLicense } from './useDriverLicense';

const CPF = '12345678909';
const SETUP = { state: 'SP', cpf: CPF, registrationNumber: '11122233344' };
const { dispatch } = store;
const calls = () => backend.requests.filter(({ path }) => path.startsWith('/cnh/')).length;
const failNext = (status: number, body?: object) =>
  backend.faults.push({ method: 'POST', path: '/cnh/*', status, body, times: 1 });

const open = async () => {
  await signIn({ id: 'maria' });
  return (await openHook(() => useDriverLicense())).result;
};

it('shows a licence that was set up everywhere at once, until it is deleted', async () => {
  const license = await open();
  expect(license.current).toMatchObject({ isLoading: false, data: { mocked: true } });
  expect(calls()).toBe(0);

  await act(() => dispatch(fetchDriverLicense('SP', SETUP)));
  expect(license.current.data).toMatchObject({ cpf: CPF, registrationNumber: '11122233344', mocked: false });
  expect(store.getState()).toMatchObject({ driverLicense: { cpf: CPF }, user: { user: { cpf: CPF, state: 'SP' } } });
  expect(calls()).toBe(1);

  backend.faults.push({ method: 'DELETE', path: '/cnh', status: 403, times: 1 });
  await act(() => expect(dispatch(deleteDriversLicense())).rejects.toThrow());
  expect(license.current.data.cpf).toBe(CPF);

  await act(async () => dispatch(validateSelfieError(true, false)));
  expect(license.current.data.permission?.status).toBe('ERROR');
  await act(() => dispatch(deleteDriversLicense()));
  expect(license.current.data).toMatchObject({ deleted: true, mocked: true });
  expect(license.current.data.cpf).toBeUndefined();
  expect(calls()).toBe(1);

  // The next licence is another person's, so all data of the former one must go.
  const code = Buffer.from('CNH33344455508PR').toString('base64');
  await act(() => dispatch(setupDriverLicenseQRCode(code)));
  expect(license.current.data).toMatchObject({ cpf: '33344455508', state: 'PR', registrationNumber: '01234567890' });
  expect(license.current.data.permission?.status).toBe('NOT_FOUND');
  expect(store.getState().driverLicense).toMatchObject({ deleted: false, cpf: '33344455508' });
});

it('keeps the last licence where a request fails, and tells what the licence service says', async () => {
  const license = await open();
  await act(() => dispatch(fetchDriverLicense('SP', SETUP)));

  for (const [status, body] of [
    [500, undefined],
    [200, { code: 1, cpf: 'falha' }],
  ] as const) {
    failNext(status, body);
    await act(() => license.current.refetch()); // oxlint-disable-line no-await-in-loop
    expect(license.current).toMatchObject({ isError: true, refusal: undefined, data: { cpf: CPF } });
    expect(store.getState().driverLicense.cpf).toBe(CPF);
  }

  const body = { name: 'DriversLicenseError OutOfDateAppError', data: { retryable: true } };
  failNext(426, body);
  await act(() => license.current.refetch());
  expect(license.current.refusal).toEqual(body);
  await act(() => license.current.refetch());
  expect(license.current).toMatchObject({ isError: false, refusal: undefined });
});

it('takes an answer that names nobody for no licence, and leaves the person’s own CPF', async () => {
  const license = await open();
  failNext(200, {});
  await act(() => expect(dispatch(fetchDriverLicense('SP', SETUP))).rejects.toThrow());
  await act(() => dispatch(fetchDriverLicense('SP', SETUP)));

  for (const [status, load] of [
    [200, () => license.current.refetch()],
    [200, () => dispatch(fetchDriverLicense('SP'))],
    [204, () => license.current.refetch()],
  ] as const) {
    failNext(status, {});
    await act(async () => void (await load())); // oxlint-disable-line no-await-in-loop
    expect(license.current).toMatchObject({ isError: false, isLoading: false, isOpen: false });
    expect(license.current.data.cpf).toBeUndefined();
    expect(store.getState().user.user.cpf).toBe(CPF);
    await act(() => license.current.refetch()); // oxlint-disable-line no-await-in-loop
    expect(license.current.data.cpf).toBe(CPF);
  }
});

it('counts as deleted only if its service says so, though the answer to that got lost', async () => {
  const license = await open();
  await act(() => dispatch(fetchDriverLicense('SP', SETUP)));
  PAUSES_BEFORE_LOOKS.fill(0);
  // A gateway that doesn't find the service gives no reason.
  for (const [status, body] of [
    [404, {}],
    [200, {}],
    [200, { error: {} }],
  ] as const) {
    backend.faults.push(
      { method: 'DELETE', path: '/cnh', status: 404, times: 1 },
      { method: 'POST', path: '/cnh/SP', status, body, times: 3 },
    );
    await act(() => expect(dispatch(deleteDriversLicense())).rejects.toThrow()); // oxlint-disable-line no-await-in-loop
    expect(license.current.data.cpf).toBe(CPF);
  }
  backend.faults.length = 0;
  backend.faults.push({ method: 'DELETE', path: '/cnh', status: 500, times: 1 });
  failNext(404, { name: 'DriversLicenseError' });
  await act(() => dispatch(deleteDriversLicense()));
  expect(license.current.data).toMatchObject({ deleted: true });
});

it('doesn’t bring back a licence that was deleted while it was being loaded anew', async () => {
  const license = await open();
  await act(() => dispatch(fetchDriverLicense('SP', SETUP)));
  const answer = backend.hold('/cnh/SP');
  const load = dispatch(fetchDriverLicense('SP'));
  await waitFor(() => expect(calls()).toBe(2));
  backend.holds = [];
  await act(() => dispatch(deleteDriversLicense()));
  failNext(200, { cpf: CPF, state: 'SP' });
  answer.release();
  await act(() => load);
  expect(license.current.data).toMatchObject({ deleted: true });
  expect(store.getState().user.user.cpf).toBeUndefined();
});

it('follows the check of the holder’s face to its end, and what they share', async () => {
  const license = await open();
  await act(() => dispatch(fetchDriverLicense('SP', SETUP)));
  expect(license.current.data.permission?.status).toBe('NOT_FOUND');
  const inputs = { phone: '11987654321', userIp: 'N/A', cpf: CPF, name: 'Maria', encrypted: 'rosto' } as const;
  const request = {
    resourceId: '1',
    resourceDomain: 'CNH',
    feature: 'drivers-license:sp',
    level: 'MEDIO',
    inputs,
  } as const;
  const topic = 'user_permissions-maria-drivers_license';

  backend.faults.push({ method: 'POST', path: '/permissions-manager-service/*', status: 500, times: 1 });
  await act(() => expect(dispatch(validateSelfie(request))).rejects.toThrow());
  expect(appTopicHandler.isSubscribed(topic)).toBe(false);
  // The licence service doesn't know about that error.
  await act(() => license.current.refetch());
  expect(license.current.data.permission?.status).toBe('ERROR');

  backend.db.secondsToCheckFace = 600;
  await act(() => dispatch(validateSelfie(request)));
  expect(license.current.data.permission?.status).toBe('CREATED');
  backend.db.driversLicenses.maria!.permission = { id: 0, status: 'GRANTED' };
  await sendPush(topic, { ready: 'true' });
  await waitFor(() => expect(license.current.data.permission?.status).toBe('GRANTED'));
  expect(getMMKVInstance().getBoolean(MMKVPermissionsKeys.isPermissionError)).toBe(false);
  expect(license.current.data.points).toBeUndefined();

  await act(() => dispatch(saveUserConsent(ConsentIds.DriversLicense, 'ACCEPTED')));
  expect(license.current.data.consent).toEqual({ id: 3, status: 'ACCEPTED' });
  await act(() => dispatch(fetchDriverLicense('SP')));
  expect(license.current.data.points?.total).toBe(5);
  await act(() => dispatch(getUserConsents()));
  expect(store.getState().permissions.userConsents['drivers-license']).toMatchObject([{ status: 'ACCEPTED' }]);
});
