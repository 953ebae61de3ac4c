import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen } from '@testing-library/react-native';

it.each([
  ['fail', { status: 500 }, 'Home'],
  ['never come', { status: 200, delayMs: 60_000 }, 'Home'],
  ['fail', { status: 500 }, 'Vehicle'],
] as const)('shows the documents that the person has where the debits %s (%j), on %s', async (_, fault, tab) => {
  backend.faults.push({ method: 'GET', path: '/v2/car/*', times: 9, ...fault });
  await signIn({ plate: 'CRV2D24' });
  await mount('TabOutlet', { screen: tab });
  await screen.findByText('Meu Documento do Veículo', undefined, { timeout: 9000 });
});
