import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, mountOverTabs, signIn } from '@test/mount';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import type { FipeCodes } from '@/api/fipe/fipeClient';
import { queryClient } from '@/api/queryClient';
import { store } from '@/store/store';

/** The codes whose prices were requested. */
const askedPrices = () =>
  backend.requests.filter(({ path }) => path === '/vehicle-prices/vehicle/prices').map(({ body }) => body as FipeCodes);

const versionOf = (plate: string, index = 0) => backend.db.fipe[plate]!.versions[index]!;

it('shows the price of a vehicle of one version at once, and keeps it as the vehicle’s', async () => {
  await signIn({ plate: 'LIV1A00' });
  await mount('FipeHome');
  expect(await screen.findByText('Últimos 3 meses')).toBeOnTheScreen();
  expect(screen.getByText('LIV 1A00')).toBeOnTheScreen();
  expect(screen.queryByText('Alterar')).toBeNull();
  expect(screen.getAllByText(/^R\$ \d+\.\d{3},00$/).length).toBeGreaterThanOrEqual(3);
  expect(askedPrices()).toEqual([{ fipeCode: versionOf('LIV1A00').value, yearAndFuelCode: '2019-1', vehicleType: 1 }]);
  expect(backend.db.fipeChoices[102]).toMatchObject({ fipeCode: versionOf('LIV1A00').value });

  await press('Ver histórico', 'link');
  const years = await screen.findAllByRole('heading', { name: /^20\d\d$/ });
  const shown = years.map((year) => Number(within(year).queryByText(/./)?.props.children ?? year.props.children));
  expect(shown).toEqual([...shown].sort((one, other) => other - one));
});

it('asks which of several versions it is, and takes another one later', async () => {
  await signIn({ plate: 'ABC1D23' });
  await mount('FipeModelSelection');
  await press(versionOf('ABC1D23', 1).label);
  expect(await screen.findByText('Últimos 3 meses')).toBeOnTheScreen();

  await press('Alterar');
  await press(versionOf('ABC1D23', 2).label);
  await waitFor(() => expect(askedPrices()).toHaveLength(2));
  expect(askedPrices().map(({ fipeCode }) => fipeCode)).toEqual(
    [1, 2].map((index) => versionOf('ABC1D23', index).value),
  );
  await expectEvent('amplitude', { event: 'Tabela Fipe_Alterou_a_versão' });
});

it.each([
  ['doesn’t have', 204, 'Veículo não encontrado'],
  ['can’t be asked about', 500, 'Ops! Algo deu errado...'],
])('lets go of a version that the table %s', async (_, status, title) => {
  await signIn({ plate: 'ABC1D23' });
  await mount('FipeModelSelection');
  await press(versionOf('ABC1D23', 1).label);
  await screen.findByText('Últimos 3 meses');
  backend.faults.push({ method: 'POST', path: '/vehicle-prices/vehicle/prices', times: 1, status });
  await press('Alterar');
  await press(versionOf('ABC1D23', 2).label);
  expect(await screen.findByText(title)).toBeOnTheScreen();

  await screen.unmount();
  await mount('FipeHome');
  expect(await screen.findByText('Últimos 3 meses')).toBeOnTheScreen();
  expect(askedPrices().at(-1)!.fipeCode).toBe(versionOf('ABC1D23', 1).value);
  await press('Alterar');
  await press(versionOf('ABC1D23', 2).label);
  await waitFor(() => expect(askedPrices().at(-1)!.fipeCode).toBe(versionOf('ABC1D23', 2).value));
});

it('asks again for the prices that a version lacks, and offers the others', async () => {
  backend.faults.push({
    method: 'POST',
    path: '/vehicle-prices/vehicle/prices',
    status: 200,
    body: { prices: [] },
    times: 2,
  });
  await signIn({ plate: 'ABC1D23' });
  await mount('FipeModelSelection');
  await press(versionOf('ABC1D23', 1).label);
  await press('Alterar');
  await press(versionOf('ABC1D23', 1).label);
  await waitFor(() => expect(askedPrices()).toHaveLength(2));
  await press('Alterar');
  await press(versionOf('ABC1D23', 2).label);
  expect(await screen.findByText('Últimos 3 meses')).toBeOnTheScreen();
});

it('asks for the year that neither the plate nor the version tells', async () => {
  backend.faults.push({ method: 'POST', path: '/get-fipe-values/*', status: 500, times: 1 });
  await signIn({ plate: 'ATU3E25' });
  await mount('FipeModelSelection');
  await press(versionOf('ATU3E25', 1).label);
  await press('Tentar de novo');
  await press(versionOf('ATU3E25', 1).label);
  await press('2018 Gasolina');
  expect(await screen.findByText('Últimos 3 meses')).toBeOnTheScreen();
  expect(askedPrices()).toEqual([
    { fipeCode: versionOf('ATU3E25', 1).value, yearAndFuelCode: '2018-1', vehicleType: 1 },
  ]);
});

it('takes nobody off another screen once the years of a version have come', async () => {
  const { lastVehicleId } = await signIn({ plate: 'ATU3E25' });
  backend.db.fipeChoices[lastVehicleId!] = {
    fipeCode: versionOf('ATU3E25').value,
    yearAndFuelCode: '2019-1',
    vehicleType: 1,
  };
  const years = backend.hold('/get-fipe-values/*');
  await mountOverTabs('FipeHome');
  await press('Alterar');
  await press(versionOf('ATU3E25', 1).label);
  await screen.findByText('Buscando modelo do veículo');
  await fireEvent(screen.getAllByTestId('modal-layer').at(-1)!, 'requestClose');
  await screen.findByRole('tab', { name: 'Início' });
  years.release();
  const key = ['useFipeYearAndFuel', versionOf('ATU3E25', 1).value] as const;
  await waitFor(() => expect(queryClient.getQueryData(key)).toBeDefined());
  expect(screen.getByRole('tab', { name: 'Início' })).toBeOnTheScreen();
  expect(screen.queryByText('2018 Gasolina')).toBeNull();
});

it.each([
  ['a vehicle that the table doesn’t know', 'GOI8A19', 200, 'Veículo não encontrado'],
  ['a plate that the service doesn’t find in it', 'LIV1A00', 204, 'Veículo não encontrado'],
  ['versions that can’t be fetched', 'LIV1A00', 500, 'Ops! Algo deu errado...'],
  ['a service that can’t be found', 'LIV1A00', 404, 'Ops! Algo deu errado...'],
])('says so of %s', async (_, plate, status, title) => {
  backend.faults.push({ method: 'GET', path: '/get-fipe-models/*', status, times: 1 });
  await signIn({ plate });
  await mount('FipeModelSelection');
  expect(await screen.findByText(title)).toBeOnTheScreen();
  if (status < 400) return;
  await press('Tentar de novo');
  expect(await screen.findByText('Últimos 3 meses')).toBeOnTheScreen();
});

it('knows nothing of the former vehicle’s version', async () => {
  const user = await signIn({ plate: 'LIV1A00' });
  await mount('FipeHome');
  await screen.findByText('Últimos 3 meses');
  user.vehicleIds.push(103);
  user.lastVehicleId = 103;
  await act(() => store.dispatch({ type: 'FETCH_USER_SUCCESS', user: { lastVehicleId: 103 } }));
  expect(await screen.findByText('2019 Gasolina')).toBeOnTheScreen();
  expect(askedPrices()).toHaveLength(1);
});

it('recommends a loan on the vehicle and an insurance for it where there are any', async () => {
  const offered = { eligible: true, visible: true };
  backend.faults.push(
    {
      method: 'GET',
      path: '/refi-service/v2/credit/available',
      status: 200,
      body: { partners: { CREDITAS: offered } },
      times: 9,
    },
    {
      method: 'GET',
      path: '/vehicle-insurance-service/v2/eligibility',
      status: 200,
      body: { partners: { SUHAICAR: offered } },
      times: 9,
    },
  );
  await signIn({ plate: 'LIV1A00' });
  versionOf('LIV1A00').price = 200_000;
  await mount('FipeHome');
  expect(await screen.findByText('R$ 150.000,00')).toBeOnTheScreen();
  await press(/Proteção para todos/, 'link');
  await expectEvent('amplitude', {
    event: 'Clicou para cotar seguro',
    properties: expect.objectContaining({ 'Local do Card': 'FIPE', 'Tipo de veículo': 'carro' }) as object,
  });
});
