import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen } from '@testing-library/react-native';

const DEBITS = '/v2/car/license-plate/ABC1D23/debits/group';

it('shows the debits by group, with amounts, due dates and the total', async () => {
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet');

  expect(await screen.findByText('Licenciamento')).toBeOnTheScreen();
  expect(screen.getByText(/^Venceu em \d\d\/\d\d\/\d{4}$/)).toBeOnTheScreen();
  expect(screen.getAllByText('R$ 412,37')).toHaveLength(2);
  expect(screen.getByText('R$ 1.115,12')).toBeOnTheScreen();
});

it('says that nothing is owed only of a loaded, empty answer', async () => {
  await signIn({ plate: 'LIV1A00' });
  await mount('TabOutlet');

  expect(await screen.findByText('Nenhuma multa nem imposto pra pagar!')).toBeOnTheScreen();
});

it('tells a failure in the words of the service, and tries again', async () => {
  await signIn({ plate: 'ABC1D23' });
  const body = { error: { user_error: { title: 'Detran fora do ar', msg: 'Voltamos em breve.' } } };
  backend.faults.push({ method: 'GET', path: DEBITS, status: 500, body, times: 1 });
  await mount('TabOutlet');

  expect(await screen.findByText('Voltamos em breve.')).toBeOnTheScreen();
  expect(screen.queryByText(/Nenhuma multa/)).toBeNull();

  await fireEvent.press(screen.getByText('Tentar de novo'));
  expect(await screen.findByText('R$ 1.115,12')).toBeOnTheScreen();
});
