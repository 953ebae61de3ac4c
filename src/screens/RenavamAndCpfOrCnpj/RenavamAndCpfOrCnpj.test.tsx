import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

it('finds a vehicle by its papers, says what is missing, and keeps what was typed', async () => {
  await signIn({ plate: 'LIV1A00' });
  await mount('RenavamAndCpfOrCnpj', { plate: 'rnv3f03' });
  await press('Continuar');
  expect(await screen.findAllByText('Esse campo é obrigatório')).toHaveLength(2);

  await fireEvent.changeText(screen.getByLabelText('Número do Renavam*'), '0123456789-1');
  await fireEvent.changeText(screen.getByLabelText('CPF/CNPJ do proprietário do veículo*'), '11.222.333/0001-81');
  backend.faults.push({ method: 'GET', path: '/vehicle/license-plate/*', status: 303, times: 1 });
  await press('Continuar');
  expect(await screen.findByText(/você precisa informar o Renavam/)).toBeOnTheScreen();
  await press('Informar Renavam');

  await press('Continuar');
  await press('Confirmar');
  await waitFor(() => expect(backend.db.users['11987654321']!.lastPlate).toBe('RNV3F03'));
  expect(backend.requests.map(({ path }) => path)).toContain(
    '/vehicle/license-plate/RNV3F03/renavam/01234567891/cpf-cnpj/11222333000181',
  );
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
});
