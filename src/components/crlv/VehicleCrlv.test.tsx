import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

const openHome = async (plate: string, group: string) => {
  await setRemoteValues({ test_ab_new_crlv_card: group });
  await signIn({ plate });
  await mount('TabOutlet');
};

it('shows in the situation’s card which document there is, to the people of the test', async () => {
  await openHome('CRV2D24', 'test');
  expect(await screen.findByText('Documento do Veículo')).toBeOnTheScreen();
  expect(screen.queryByText('Meu Documento do Veículo')).toBeNull();
});

it('counts the expired documents in a card of their own, to everybody else', async () => {
  await openHome('CRV2D24', 'control');
  expect(await screen.findByText('Você possui 1 documento vencido')).toBeOnTheScreen();
  expect(screen.queryByText('Documento do Veículo')).toBeNull();
});

it('offers the document there, too', async () => {
  await openHome('LIV1A00', 'test');
  await press(/Tarvio, quero meu CRLV Digital/, 'link');
  expect(await screen.findByText(/cobramos o valor de/)).toBeOnTheScreen();
});

it('says that it isn’t issued only where the service has said so, until that is closed', async () => {
  await openHome('BLQ2B02', 'test');
  await press('Fechar');
  await waitFor(() => expect(screen.queryByText('Documento do Veículo')).toBeNull());
});

it('says nothing of it after a failure', async () => {
  backend.faults.push({ method: 'GET', path: '/v2/services/*', status: 500, times: 9 });
  backend.faults.push({ method: 'GET', path: '/v3/services/*', status: 500, times: 9 });
  await openHome('BLQ2B02', 'test');
  expect(await screen.findByText('Veículo bloqueado')).toBeOnTheScreen();
  expect(screen.queryByText('Documento do Veículo')).toBeNull();
});
