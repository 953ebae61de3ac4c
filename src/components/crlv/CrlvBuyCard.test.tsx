import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

import type { PermissionStatus } from '@/api/permissions/permissionsApi';
import { storedCrlvPermission } from '@/hooks/crlv/useCrlvPermission';

import { CrlvBuyCard } from './CrlvBuyCard';

const OWNER = '52998224725';
const permission = (status: PermissionStatus, resource = OWNER) => ({ id: resource, resource, status });

const open = async (plate: string) => {
  await signIn({ plate });
  await mountUnder('Home', <CrlvBuyCard />, [
    'RefactoredCheckout',
    'CheckoutStack',
    'SelfieAuthInstructionsCRLV',
    'CRLVPermissionFallback',
  ]);
};

it('says what the document costs and leads to its checkout', async () => {
  await open('LIV1A00');
  await press(/Documento do Veículo/, 'link');
  expect(await screen.findByText(/cobramos o valor de R\$ 9,90/)).toBeOnTheScreen();
  await press('Seguir para o pagamento');
  expect(await screen.findByText('RefactoredCheckout')).toBeOnTheScreen();
  expect(screen.getByText('{"digitalDocument":true,"shouldAskCpfAndRenavam":false}')).toBeOnTheScreen();
  // This purchase needs no face check, so the app must not ask for its status.
  expect(backend.requests.filter(({ path }) => path.includes('permissions'))).toEqual([]);
  await expectEvent('braze', { event: 'Clicou no banner comprar CRLV digital' });
});

it.each<[string, PermissionStatus | undefined, ReturnType<typeof permission>[] | undefined, string]>([
  ['nobody’s face was checked', undefined, [], 'SelfieAuthInstructionsCRLV'],
  ['the check is for another document', undefined, [permission('GRANTED', '1')], 'RefactoredCheckout true'],
  ['the face was of somebody who isn’t the owner', 'CREATED', [permission('GRANTED', '1')], 'RefactoredCheckout true'],
  ['a check has passed that can’t be asked for now', 'GRANTED', undefined, 'RefactoredCheckout true'],
  ['the check has passed', 'CREATED', [permission('GRANTED')], 'RefactoredCheckout false'],
  ['the check was refused', undefined, [permission('DENIED')], 'RefactoredCheckout true'],
  ['nobody knows how the check went', undefined, [permission('NOT_FOUND')], 'RefactoredCheckout true'],
])('where %s, leads to the right step', async (_, stored, permissions, expected) => {
  if (permissions) backend.db.permissions['usuario-de-teste'] = permissions;
  else backend.faults.push({ method: 'GET', path: '/permissions-manager-service/*', status: 403, times: 9 });
  if (stored) storedCrlvPermission.set('SEL4F26', stored);
  await open('SEL4F26');
  await press(/Documento do Veículo/, 'link');
  await press('Seguir para o pagamento');
  const [route, isAsked] = expected.split(' ');
  expect(await screen.findByText(route!)).toBeOnTheScreen();
  if (isAsked) expect(screen.getByText(new RegExp(`"shouldAskCpfAndRenavam":${isAsked}`))).toBeOnTheScreen();
});

it.each<[string, PermissionStatus | undefined, ReturnType<typeof permission>[]]>([
  ['Autenticação em processamento', 'CREATED', []],
  ['Falha na autenticação', 'CREATED', [permission('ERROR')]],
])('tells of a check without its end: %s', async (text, stored, permissions) => {
  backend.db.permissions['usuario-de-teste'] = permissions;
  if (stored) storedCrlvPermission.set('SEL4F26', stored);
  await open('SEL4F26');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  await press(/Documento do Veículo/, 'link');
  expect(await screen.findByText('CRLVPermissionFallback')).toBeOnTheScreen();
});

it('leaves the place to another card where that is tried out', async () => {
  await setRemoteValues({ test_ab_new_crlv_card: 'test' });
  await open('LIV1A00');
  await waitFor(() => expect(backend.requests.some(({ path }) => path.endsWith('/situation'))).toBe(true));
  expect(screen.queryByText('Documento do Veículo')).toBeNull();
});
