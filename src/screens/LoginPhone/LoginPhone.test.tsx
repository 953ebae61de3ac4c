import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { store } from '@/store/store';

const type = async (areaCode: string, number: string) => {
  await fireEvent.changeText(await screen.findByLabelText('DDD'), areaCode);
  if (number) await fireEvent.changeText(screen.getByLabelText('Telefone Celular'), number);
};

const next = () => screen.getByRole('button', { name: 'Próximo' });

it.each([
  ['11', '98765-4321', '11987654321'],
  ['011', '987654321', '11987654321'],
  ['', '+55 (11) 98765-4321', '11987654321'],
  ['+55 11 98765-4321', '', '11987654321'],
  ['10', '98765-4321', undefined],
  ['100', '98765-4321', undefined],
  ['1', '98765-4321', undefined],
  ['11', '8765-4321', undefined],
])('has a code sent to a mobile number alone: (%s) %s', async (areaCode, number, phone) => {
  await mount('LoginPhone');
  await type(areaCode, number);
  await fireEvent.press(next());
  if (phone) await screen.findByText(/Código enviado para: \(11\) 98765-\u20604321/);
  expect(Object.keys(backend.db.codes)).toEqual(phone ? [phone] : []);
});

it.each(['11987654321', '5511987654321'])('takes %s typed by hand into the number alone', async (keys) => {
  await mount('LoginPhone');
  const field = await screen.findByLabelText('Telefone Celular');
  // oxlint-disable-next-line no-await-in-loop -- one key after the other
  for (const key of keys) await fireEvent.changeText(field, field.props.value + key);
  expect(screen.getByLabelText('DDD')).toHaveDisplayValue('11');
  expect(field).toHaveDisplayValue('98765-4321');
});

it('says what a number lacks once its field is left', async () => {
  await mount('LoginPhone');
  await type('98765-4321', '');
  expect(screen.getByLabelText('Telefone Celular')).toHaveDisplayValue('98765-4321');
  await type('11', '8765-4321');
  expect(screen.queryByText(/^Falta/)).toBeNull();
  await fireEvent(screen.getByLabelText('Telefone Celular'), 'blur', {});
  expect(screen.getByText('Falta o 9 depois do DDD')).toBeOnTheScreen();
});

it('tells when the code could not be sent, and keeps the number', async () => {
  backend.faults.push({ method: 'POST', path: '/sms-code', status: 0, times: 1 });
  await mount('LoginPhone');
  await type('11', '987654321');
  await fireEvent.press(next());
  expect(await screen.findByText(/Confira sua conexão/)).toBeOnTheScreen();

  await fireEvent.press(next());
  expect(await screen.findByLabelText('Código de 4 dígitos')).toBeOnTheScreen();
});

it('does not pull along who goes back while the code is on its way', async () => {
  const code = backend.hold('/sms-code');
  await mount('ValueProposition');
  await fireEvent.press(await screen.findByRole('button', { name: 'Começar' }));
  await type('11', '987654321');
  await fireEvent.press(next());
  await fireEvent.press(screen.getByRole('button', { name: 'Voltar' }));
  code.release();
  await waitFor(() => expect(store.getState().auth.phone).toBe('11987654321'));
  await act(() => new Promise(setImmediate));
  expect(screen.getByRole('button', { name: 'Começar' })).toBeOnTheScreen();
});

it.each([
  ['their name, where that is missing', {}, () => screen.findByLabelText('Nome')],
  ['Home', { completedOnboarding: true }, () => screen.findByText(/tudo certo/)],
])('leads who has signed in on to %s', async (_, fields, findNext) => {
  await signIn({ completedOnboarding: false, ...fields });
  await mount('LoginPhone');
  expect(await findNext()).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByLabelText('DDD')).toBeNull());
});
