/*
 * Runs the two infraction pages as mounted screens and reads what a person would see there. Debits
 * are reached through the tabs, by signing in with a plate and pressing an entry, so the store's
 * selection and the route params come from the app itself. Fines are mounted directly with route
 * params. The plate picks the backend data, so a case depends on the debits kept for that plate.
 */
import { signInWithLicense } from '@test/license';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { store } from '@/store/store';

/**
 * Resolves with the payment button, which also proves that the details page has opened. The button
 * is found even when disabled, so both the payable and the blocked cases can use this.
 */
const openDebit = async (plate: string, description: string) => {
  await signIn({ plate });
  await mount('TabOutlet');
  await fireEvent.press(await screen.findByText(description));
  return screen.findByRole('button', { name: 'Pagar débito' });
};

it('shows the debit that was pressed, and pays it with what it needs', async () => {
  const pay = await openDebit('ABC1D23', '4ª parcela');
  expect(screen.getByText('Vencimento')).toBeOnTheScreen();
  expect(screen.queryByText('Cidade')).toBeNull();
  // The page writes the amount twice, in the "Valor" row and in the line below the rows, hence
  // more than one match.
  expect(screen.getAllByText('R$ 412,37').length).toBeGreaterThan(1);

  await fireEvent.press(pay);
  // The pressed debit brings a second one along. The comparison covers the order too, so [2, 3]
  // would fail.
  expect(store.getState().checkout.debits.map(({ id }) => id)).toEqual([3, 2]);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Pagar débito' })).toBeNull());
});

it.each([
  ['PRC6C17', 'Avançar o sinal vermelho', 'Em processamento'],
  ['BLQ2B02', /^Licenciamento \d/, 'Para pagar seu licenciamento, você precisa desbloquear seu veículo.'],
])('lets nobody pay in vain: %s', async (plate, description, reason) => {
  // The table mixes a string and a regular expression, which the cast hides from the compiler. At
  // runtime findByText takes either.
  const pay = await openDebit(plate, description as string);
  expect(pay).toBeDisabled();
  expect(screen.getByText(reason)).toBeOnTheScreen();
});

it('shows a fine that the route describes, with its time in 24 hours', async () => {
  // An afternoon hour tells the two clocks apart: a 12-hour format would show 02:07:09.
  const dateTime = '2023-03-05T14:07:09';
  await mount('InfractionDetails', { type: 'MEDIA', score: 4, dateTime, amount: 130.16, ait: '5A1', city: '' });
  expect(await screen.findByText('05/03/2023 - 14:07:09')).toBeOnTheScreen();
  expect(screen.getByText('Multa Média')).toBeOnTheScreen();
  expect(screen.getByText('4 Pontos')).toBeOnTheScreen();
  expect(screen.getByText('R$ 130,16')).toBeOnTheScreen();
  expect(screen.getByText('AIT')).toBeOnTheScreen();
  // An empty city counts as no value, so its row is dropped along with the label.
  expect(screen.queryByText('Cidade')).toBeNull();
  // Without isDebit in the params there is no debit to pay, and so no button.
  expect(screen.queryByText('Pagar débito')).toBeNull();
});

// The first two cases differ only in the time: without it, both the label and the value get
// shorter. The third checks the thousands separator and the padded cents.
it.each([
  [{ date: '05/03/2023', time: '14:07' }, 'Data/Hora da Infração', '05/03/2023 - 14:07'],
  [{ date: '05/03/2023' }, 'Data da Infração', '05/03/2023'],
  [{ amount: 2934.7 }, 'Valor', 'R$ 2.934,70'],
])("shows a fine of the driver's licence as the list has it", async (fine, title, value) => {
  await signInWithLicense();
  await mount('InfractionDetailsDriverLicense', { type: 'GRAVE', score: 5, description: 'Estacionar', ...fine });
  expect(await screen.findByText('Multa Grave')).toBeOnTheScreen();
  expect(screen.getByText('05')).toBeOnTheScreen();
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.getByText(value)).toBeOnTheScreen();
  expect(screen.queryByText('Ver detalhes')).toBeNull();
});
