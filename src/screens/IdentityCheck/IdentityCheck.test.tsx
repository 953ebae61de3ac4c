import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { OPEN_LICENSE, signInWithLicense } from '@test/license';
import { mount, mountOverTabs, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { SelfieAuthParams } from '@/navigation/routes';
import { devicePermissions } from '@/platform/devicePermissions';
import { getMMKVInstance } from '@/platform/fastStore';

const UNPROVEN = { permission: { id: 0, status: 'NOT_FOUND' as const } };

beforeEach(() => {
  jest.spyOn(devicePermissions, 'camera').mockResolvedValue('before');
  jest.spyOn(devicePermissions, 'location').mockResolvedValue('granted');
});

const openLicenseCheck = async (params?: SelfieAuthParams, changes = {}) => {
  await signInWithLicense(undefined, { ...UNPROVEN, ...changes });
  await mount('SelfieAuthInstructionsV2', params);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Tirar foto' })).toBeEnabled());
};

const takePicture = async (first = 'Tirar foto', second = 'Continuar para foto') => {
  await press(first);
  const start = () => screen.getAllByRole('button', { name: second }).at(-1)!;
  await waitFor(() => expect(start()).toBeEnabled());
  await fireEvent.press(start());
};

const permission = () => backend.db.driversLicenses.maria!.permission?.status;

it('starts no camera without both permissions, and asks again at the next press', async () => {
  await openLicenseCheck();
  jest.mocked(devicePermissions.location).mockResolvedValueOnce('denied');
  await press('Tirar foto');
  expect(await screen.findByRole('button', { name: 'Permissão não concedida' })).toBeDisabled();
  expect(screen.getByText(/^Confira nos ajustes do celular/)).toBeOnTheScreen();
  await press('Fechar');
  await takePicture();
  expect(await screen.findByText('Concorda em compartilhar\nseus dados com o Tarvio?')).toBeOnTheScreen();
  expect(permission()).toBe('CREATED');
  const create = backend.requests.find(({ path }) => path.endsWith('/permission/create'))!;
  expect(create.body).toMatchObject({
    resourceDomain: 'CNH',
    feature: 'drivers-license:sp',
    level: 'MEDIO',
    inputs: { cpf: '12345678909', userIp: 'N/A', phone: '11987654321' },
  });
});

it('ends on Home where the licence is shared already', async () => {
  await openLicenseCheck(undefined, { consent: OPEN_LICENSE.consent });
  await takePicture();
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
});

it.each([
  ['the camera', () => (backend.db.nextSelfie = 'CAMERA'), 'A câmera não abriu'],
  [
    'the service',
    () =>
      backend.faults.push({
        method: 'POST',
        path: '/permissions-manager-service/*',
        status: 422,
        body: { message: 'Foto escura' },
        times: 1,
      }),
    'Foto escura',
  ],
])('says that it failed, marks the licence and leads Home where %s fails', async (_, fail, reason) => {
  await openLicenseCheck();
  fail();
  await takePicture();
  expect(await screen.findByText('Ops! Algo deu errado...')).toBeOnTheScreen();
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  expect(getMMKVInstance().getBoolean('permissions.isPermissionError')).toBe(true);
  await expectEvent('amplitude', {
    event: 'Validação biometrica falhou',
    properties: { 'Status do erro': reason },
  });
});

it('hasn’t failed where the service took the picture and its answer alone got lost', async () => {
  await openLicenseCheck();
  backend.faults.push({ method: 'POST', path: '/permissions-manager-service/*', status: 0, times: 1 });
  backend.db.permissions.maria = [{ id: '1', resource: '12345678909', status: 'CREATED' }];
  await takePicture();
  expect(await screen.findByText('Concorda em compartilhar\nseus dados com o Tarvio?')).toBeOnTheScreen();
});

it('has failed also where nobody says why', async () => {
  await openLicenseCheck();
  backend.faults.push({ method: 'POST', path: '/device/selfie', status: 200, body: { objResult: '' }, times: 1 });
  await takePicture();
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  expect(await screen.findByText(/^Não conseguimos realizar a/)).toBeOnTheScreen();
});

it('can be put off, unless it was asked for', async () => {
  await openLicenseCheck();
  await press('Autenticar depois');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  expect(getMMKVInstance().getBoolean('permissions.skippedCNHAuth')).toBe(true);
  await expectEvent('amplitude', { event: 'Pulou a autenticação de CNH' });
});

it('leads who has no licence here to where one is added', async () => {
  await signIn({ plate: 'ABC1D23' });
  await mountOverTabs('SelfieAuthInstructionsV2');
  expect(await screen.findByRole('button', { name: 'Adicionar CNH' })).toBeOnTheScreen();
});

it('checks the owner of a vehicle, whose CPF stays nowhere', async () => {
  await signIn({ id: 'maria', plate: 'ABC1D23' });
  await mount('SelfieAuthInstructionsCRLV');
  const field = await screen.findByLabelText('Número do CPF');
  await fireEvent.changeText(field, '529.982.247-26');
  expect(screen.getByText('CPF inválido')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Continuar para foto' })).toBeDisabled();
  await fireEvent.changeText(field, '529.982.247-25');

  backend.db.nextSelfie = 'CAMERA';
  await takePicture('Continuar para foto', 'Ok, entendi');
  expect(await screen.findByText('Erro na autenticação\ndos dados')).toBeOnTheScreen();
  backend.db.nextSelfie = 'GRANTED';
  await press('Tentar novamente');
  await fireEvent.changeText(await screen.findByLabelText('Número do CPF'), '52998224725');
  await takePicture('Continuar para foto', 'Ok, entendi');
  expect(await screen.findByText('Autenticação em processamento')).toBeOnTheScreen();
  expect(backend.db.permissions.maria).toMatchObject([{ resource: '52998224725', status: 'CREATED' }]);
  const store = getMMKVInstance();
  expect(store.getAllKeys().map((key) => store.getString(key))).not.toContain('52998224725');
  await press('Voltar para a home');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
});
