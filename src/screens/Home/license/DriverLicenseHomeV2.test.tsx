import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen } from '@testing-library/react-native';

import type { DriverLicenseRecord } from '@/api/driversLicense/driverLicenseRecord';

const CPF = '33344455508';
const OWN = { permission: { status: 'GRANTED' }, consent: { status: 'ACCEPTED' } } as const;

const license = (fields: object = {}): DriverLicenseRecord => ({
  cpf: CPF,
  state: 'SP',
  mocked: false,
  ...OWN,
  points: { total: 0 },
  expiration: { date: '01/02/2030' },
  ...fields,
});

const openHome = async (answer: object, status = 200) => {
  backend.faults.push({ method: 'POST', path: '/cnh/*', status, body: answer, times: 1 });
  await signIn({ plate: 'LIV1A00', cpf: CPF, state: 'SP' });
  await mount('TabOutlet');
  await screen.findByText('Tudo em dia');
};

it.each([
  ['the points, also where there are none', {}, '0 Pontos'],
  ['the last day where the points aren’t told', { points: { total: null } }, '01/02/2030'],
  ['that nobody knows it', { points: undefined, expiration: undefined }, '--/--/----'],
])('tells %s', async (_, fields, text) => {
  await openHome(license(fields));
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

it.each([
  ['CREATED', /^Pode levar até 30 minutos/, undefined],
  ['DENIED', /^Não foi possível realizar a autenticação/, undefined],
  ['ERROR', /^Não conseguimos realizar a/, 'Tentar novamente'],
  ['NOT_FOUND', /^Encontramos a sua CNH/, 'Autenticar dados'],
])('says what a check that is %s means, and tells no points', async (status, text, action) => {
  await openHome(license({ permission: { status } }));
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.queryByText('Pontos na CNH')).toBeNull();
  if (!action) return;
  await press(action);
  await expectEvent('amplitude', { event: 'Clicou em autenticar agora - CNH' });
});

it('shows the points again once the person shares them', async () => {
  await openHome(license({ consent: { status: 'REVOKED' } }));
  await press('Compartilhar dados');
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 200, body: license(), times: 1 });
  await press('Concordo');
  expect(await screen.findByText('0 Pontos')).toBeOnTheScreen();
});

it('keeps the licence of who has one while the traffic department is down, and asks again', async () => {
  const data = { retryable: true, modal: { icon: 'yellow', title: 'Detran fora do ar' } };
  await openHome({ name: 'DriversLicenseError', data }, 503);
  expect(await screen.findByText(/Detran fora do ar/)).toBeOnTheScreen();
  expect(screen.getByText('Minha CNH')).toBeOnTheScreen();
  expect(screen.queryByText('Adicione sua CNH')).toBeNull();
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 200, body: license(), times: 1 });
  await press('Tentar de novo', 'link');
  expect(await screen.findByText('0 Pontos')).toBeOnTheScreen();
});

it('leads to the setup of a licence that the service refuses, in its words', async () => {
  const modal = { icon: 'red', title: 'CPF sem CNH', subTitle: 'Confira os dados.' };
  await openHome({ name: 'DriversLicenseError', data: { modal } }, 400);
  expect(await screen.findByText(/CPF sem CNH/)).toBeOnTheScreen();
  await press(/^Adicione sua CNH/, 'link');
  await expectEvent('amplitude', { event: 'Clicou no botão de Adicionar CNH' });
});
