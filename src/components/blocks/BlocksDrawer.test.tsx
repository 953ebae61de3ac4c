import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';

import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { store } from '@/store/store';

import { BlocksDrawer } from './BlocksDrawer';

const judicial = { type: 'RENAJUD', title: 'Restrição judicial', description: 'Um juiz bloqueou.', help: 'sim' };
const theft = { type: 'THEFT', title: 'Roubo', description: 'Há um boletim de ocorrência.' };

const openWith = async (blocks: VehicleBlock[]) => {
  store.dispatch(requestRestrictionsSuccess(blocks));
  await render(<BlocksDrawer closeDrawer={jest.fn()} description="Resolva estes bloqueios antes" />);
};

it('lists the blocks, and calls for help with a message ready where all of them can be helped', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await setRemoteValues({ remote_config: { orderUrl: 'https://conversa.exemplo' } });
  await openWith([judicial]);
  expect(screen.getByText('Um juiz bloqueou.')).toBeOnTheScreen();

  await userEvent.press(screen.getByText('Chama o Tarvio'));
  const message = 'Olá Tarvio, quero licenciar meu veículo, mas ele contém bloqueios, me ajuda?';
  expect(openURL).toHaveBeenCalledWith(`https://conversa.exemplo?text=${encodeURIComponent(message)}`);

  await act(() => store.dispatch(requestRestrictionsSuccess([judicial, theft])));
  expect(screen.getByText('Roubo')).toBeOnTheScreen();
  expect(screen.queryByText('Chama o Tarvio')).toBeNull();
});

it('tells that the blocks are loading or could not be loaded, and loads them again', async () => {
  await signIn({ plate: 'ABC1D23' });
  await openWith([]);
  await act(() => store.dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS' }));
  expect(screen.getByLabelText('Carregando os bloqueios')).toBeOnTheScreen();

  await act(() => store.dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS_ERROR' }));
  await userEvent.press(screen.getByRole('button', { name: 'Tentar de novo' }));
  expect(await screen.findByRole('button', { name: 'Fechar' })).toBeOnTheScreen();
  expect(backend.requests.some(({ path }) => path.includes('restrictions'))).toBe(true);
});
