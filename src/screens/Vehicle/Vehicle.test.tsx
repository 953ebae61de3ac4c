import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, openHook, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, screen } from '@testing-library/react-native';

import { VehicleIsLate } from '@/hooks/plate/waitForVehicle';
import { useCustomMutation } from '@/hooks/query/useCustomMutation';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';

import { getBgProgressFromDueDate, getProgressFromDueDate, getTextFromDueDate } from './countDown';

const openTab = async (fields: Parameters<typeof signIn>[0]) => {
  await signIn(fields);
  await mount('TabOutlet', { screen: 'Vehicle' });
};

it('tells what is known of the vehicle, and counts the days until its licensing', async () => {
  await setRemoteValues({ home_licensing_debits: true });
  await openTab({ plate: 'LCD5G27' });
  expect(await screen.findByText('TOYOTA - YARIS XL')).toBeOnTheScreen();
  expect(await screen.findByText('Licenciamento perto de vencer')).toBeOnTheScreen();
  expect(await screen.findByText('Prata')).toBeOnTheScreen();
  expect(screen.queryByText('Último pagamento')).toBeNull();

  await press(/Vence em 12 dias/);
  expect(await screen.findByText('Licencie o seu veículo')).toBeOnTheScreen();
  await expectEvent('amplitude', { event: 'Licenciamento_Clicou_Lembrete_aba_de_veículos' });
});

it('says of nothing that it is missing while the vehicle loads', async () => {
  backend.hold('/get-vehicle/*');
  await openTab({ plate: 'ABC1D23' });
  await screen.findByText('Combustível');
  expect(screen.queryByText('-')).toBeNull();
});

it.each([
  [200, 'Vence em 200 dias', 'success', 0],
  [90, 'Vence em 90 dias', 'success', 0],
  [46, 'Vence em 46 dias', 'success', 49],
  [45, 'Vence em 45 dias', 'attention', 50],
  [1, 'Vence amanhã', 'attention', 99],
  [0, 'Vence hoje', 'attention', 100],
  [-3, 'Vencido', 'error', 100],
])('with %i days left says "%s"', (days, text, family, progress) => {
  expect(getTextFromDueDate(days)).toBe(text);
  expect(getBgProgressFromDueDate(days)).toBe(family);
  expect(getProgressFromDueDate(days)).toBe(progress);
});

it.each([
  ['the vehicle', '/get-vehicle/id/*', 403],
  ['its debits', '/v2/car/license-plate/*', 500],
])('says that %s failed to load, and loads it again', async (_, path, status) => {
  backend.faults.push({ method: 'GET', path, status, times: 1 });
  await openTab({ plate: 'LIV1A00' });
  expect(await screen.findByText(/^Houve um problema no carregamento/)).toBeOnTheScreen();
  await press('Tentar de novo', 'link');
  expect(await screen.findByText('Tudo em dia')).toBeOnTheScreen();
});

it('invites somebody without a vehicle to add one', async () => {
  await openTab({});
  await press('Cadastre seu veículo');
  expect(await screen.findByLabelText('Placa do veículo')).toBeOnTheScreen();
});

it.each([
  ['bah1a10', 'Ainda não atendemos veículos da Bahia.', 'Adicionar outro veículo', 'Placa do veículo'],
  ['LIM4F03', 'Você chegou ao limite de consultas de placa por hoje.', 'Adicionar outro veículo', 'Placa do veículo'],
  ['SRV5R00', /^Devido a uma instabilidade/, 'Tentar novamente', 'Placa do veículo'],
  ['RNV3F03', 'Informe o RENAVAM do veículo.', 'Informar Renavam', 'Número do Renavam*'],
])('says why %s was refused, with a way on and one back to the vehicle', async (plate, words, way, next) => {
  await signIn({ plate: 'LIV1A00' });
  const { result, unmount } = await openHook(useFetchVehicleMutation);
  await act(() => result.current.mutateAsync({ plate }).catch(() => undefined));
  await unmount();
  await mount('TabOutlet', { screen: 'Vehicle' });
  expect(await screen.findByText(words)).toBeOnTheScreen();
  await press(way);
  expect(await screen.findByLabelText(next)).toBeOnTheScreen();
  await press('Voltar');
  await press('Ver meu veículo atual');
  expect(await screen.findByText('VW - GOL 1.6')).toBeOnTheScreen();
});

it('offers another try, and no RENAVAM, after a look-up that never ended', async () => {
  await signIn({ plate: 'LIV1A00' });
  const { result, unmount } = await openHook(() =>
    useCustomMutation<unknown, { plate: string }>('FetchVehicleMutation', async () => {
      throw new VehicleIsLate();
    }),
  );
  await act(() => result.current.mutateAsync({ plate: 'NUN2C12' }).catch(() => undefined));
  await unmount();
  await mount('TabOutlet', { screen: 'Vehicle' });
  expect(await screen.findByText(/^Devido a uma instabilidade/)).toBeOnTheScreen();
  expect(screen.queryByText('Informar Renavam')).toBeNull();
  await press('Tentar novamente');
  expect(await screen.findByLabelText('Placa do veículo')).toHaveDisplayValue(/NUN.?2C12/);
});

it('takes of the service’s words what there is, and tells which were read', async () => {
  const body = { error: { user_error: { msg: 'O Detran de Minas está em manutenção.' } } };
  backend.faults.push({ method: 'GET', path: '/v2/vehicle/license-plate/*', status: 404, body, times: 1 });
  await signIn({ plate: 'LIV1A00' });
  const { result, unmount } = await openHook(useFetchVehicleMutation);
  await act(() => result.current.mutateAsync({ plate: 'MUL4T04' }).catch(() => undefined));
  await unmount();
  await mount('TabOutlet');
  await press('Veículo', 'tab');
  expect(await screen.findByText('Não atendemos seu estado')).toBeOnTheScreen();
  expect(screen.getByText('O Detran de Minas está em manutenção.')).toBeOnTheScreen();
  await expectEvent('braze', { event: 'Visualizou a mensagem de erro customizada no APP' });
});
