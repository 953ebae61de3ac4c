import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { screen } from '@testing-library/react-native';

import { FipeSection } from './FipeSection';

const PREVIEW = '/vehicle-prices/user-price-preview/*';

const open = async (status: number, body?: object) => {
  backend.faults.push({ method: 'GET', path: PREVIEW, status, body, times: 1 });
  await signIn({ plate: 'LIV1A00' });
  await mountUnder('Vehicle', <FipeSection />, ['FipeHome', 'FipeModelSelection']);
};

const told = (Preview: string) => ({
  event: 'Clicou no botão Consulta Tabela Fipe',
  properties: { Tela: 'Vehicle', Source: 'Default', Preview },
});

it.each([
  ['INCREASED', 'subiu'],
  ['DECREASED', 'caiu'],
  ['STEADY', 'estável'],
])('tells the price, and that it is %s', async (valueStatus, trend) => {
  await open(200, { value: 'R$ 50.000,00', valueStatus, date: { full: 'dezembro de 2026' }, vehicleType: 2 });
  expect(await screen.findByLabelText(`R$ 50.000,00, ${trend}`)).toBeOnTheScreen();
  await press(/Valor do veículo pela Fipe/, 'link');
  expect(await screen.findByText('FipeHome')).toBeOnTheScreen();
  await expectEvent('amplitude', told('Sim'));
});

it.each([
  ['is none yet', 200, {}],
  ['can’t be had', 500, undefined],
])('leads to the choice of the version where the price %s', async (_, status, body) => {
  await open(status, body);
  await press(/Vem saber como a tabela Fipe/);
  expect(await screen.findByText('FipeModelSelection')).toBeOnTheScreen();
  await expectEvent('braze', told('Não'));
});
