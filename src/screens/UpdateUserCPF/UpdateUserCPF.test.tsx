import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

const sent = () => backend.requests.filter(({ path }) => path.includes('/cpf-cnpj/')).map(({ path }) => path);

it('checks the owner’s document, sends it with the RENAVAM, and again after a failure', async () => {
  const { lastVehicleId } = await signIn({ plate: 'DOC7C18' });
  const { renavam } = backend.db.vehicles[lastVehicleId!]!;
  await mount('UpdateUserCPF');
  const field = await screen.findByLabelText('CPF/CNPJ do proprietário do veículo*');
  await fireEvent.changeText(field, '11111111111');
  await press('Atualizar');
  expect(await screen.findByText('CPF/CNPJ inválido')).toBeOnTheScreen();
  expect(sent()).toEqual([]);

  await fireEvent.changeText(field, '52998224725');
  for (const [status, words] of [
    [0, /Confira sua conexão/],
    [400, /não aceitou estes dados/],
    [500, /está com um problema agora/],
  ] as const) {
    backend.faults.push({ method: 'GET', path: '/vehicle/license-plate/*', status, times: 1 });
    await press('Atualizar'); // oxlint-disable-line no-await-in-loop -- one after the other
    expect(await screen.findByText(words)).toBeOnTheScreen(); // oxlint-disable-line no-await-in-loop
  }

  await press('Atualizar');
  await press('Valeu, Tarvio!');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  const path = `/vehicle/license-plate/DOC7C18/renavam/${renavam}/cpf-cnpj/52998224725`;
  expect(sent()).toEqual([path, path, path, path]);
  await waitFor(() => expect(backend.requests.filter((one) => one.path.startsWith('/get-vehicle/'))).toHaveLength(2));
});
