import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FormProvider, useForm } from 'react-hook-form';
import { ScrollView, TextInput, View } from 'react-native';

import { queryClient } from '@/api/queryClient';
import { Button } from '@/design-system';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { EmprestimoSimMMKVKAutofillKeys, MMKVAutoFillKeys } from '@/platform/autofill/keys';

import { bankFieldsOf } from '../loans/proposalFields';
import { type ControlledFieldDescriptor, useCanSubmit } from './controlledFields';
import { RenderControlledFieldList } from './RenderControlledFieldList';

type FormProps = { items: ControlledFieldDescriptor[]; values?: object };

const submitted = jest.fn();

const Form = ({ items, values }: FormProps) => {
  const form = useForm({ defaultValues: values });
  return (
    <FormProvider {...form}>
      <RenderControlledFieldList items={items} />
      <Submit items={items} onPress={form.handleSubmit((filled) => submitted(filled))} />
    </FormProvider>
  );
};

const Submit = ({ items, onPress }: { items: ControlledFieldDescriptor[]; onPress: () => void }) => (
  <Button text={useCanSubmit(items) ? 'Enviar' : 'Falta algo'} onPress={onPress} />
);

const cpf: ControlledFieldDescriptor = {
  _type: 'input',
  name: 'owner.cpf',
  label: 'CPF',
  type: 'cpf',
  validateMessage: 'CPF inválido',
};

beforeEach(() => submitted.mockClear());
afterEach(() => jest.useRealTimers());

it('masks what is typed, stores what the type says, and tells what is wrong once typing pauses', async () => {
  jest.useFakeTimers();
  await render(<Form items={[cpf]} />);
  const field = screen.getByLabelText('CPF');

  await fireEvent.changeText(field, '52998224724');
  expect(field).toHaveDisplayValue('529.982.247-24');
  expect(screen.queryByText('CPF inválido')).toBeNull();
  expect(await screen.findByText('CPF inválido')).toBeOnTheScreen();
  expect(field).toHaveProp('accessibilityHint', 'CPF inválido');
  expect(screen.getByText('Falta algo')).toBeOnTheScreen();

  await fireEvent.changeText(field, '529.982.247-25');
  await fireEvent.press(await screen.findByText('Enviar'));
  expect(submitted).toHaveBeenCalledWith({ owner: { cpf: '52998224725' } });
});

it.each([
  ['an empty field that may stay so', {}, '', undefined],
  ['an empty field', { required: true }, '', 'Esse campo é obrigatório'],
  ['blanks', { required: true, type: 'no-mask' as const }, '  ', 'Esse campo é obrigatório'],
  ['a message of its own', { required: 'Diga seu CPF' }, '', 'Diga seu CPF'],
  ["a check's own words", { validate: () => 'Esse não' }, '1', 'Esse não'],
  ['a check that only says no', { validate: () => false }, '1', 'CPF inválido'],
])('judges %s', async (_, settings, typed, message) => {
  await render(<Form items={[{ ...cpf, ...settings }]} />);
  await fireEvent.changeText(screen.getByLabelText('CPF'), typed);
  await fireEvent.press(screen.getByText(/Enviar|Falta algo/));

  await (message
    ? expect(screen.findByText(message)).resolves.toBeOnTheScreen()
    : waitFor(() => expect(submitted).toHaveBeenCalled()));
});

it('waits until the field is left where typing must not be judged', async () => {
  await render(<Form items={[{ ...cpf, shouldNotValidateWhileTyping: true }]} />);
  const field = screen.getByLabelText('CPF');
  await fireEvent.changeText(field, '1');
  await new Promise((paused) => setTimeout(paused, 100));
  expect(screen.queryByText('CPF inválido')).toBeNull();

  await fireEvent(field, 'blur', {});
  expect(await screen.findByText('CPF inválido')).toBeOnTheScreen();
});

it('takes an account as banks write it, with its digit for the field of that', async () => {
  const { account, accountDigit } = bankFieldsOf(EmprestimoSimMMKVKAutofillKeys.proposalBankDetails);
  await render(
    <Form
      items={[
        { ...account, maxLength: 7 },
        { ...accountDigit, label: 'Dígito' },
      ]}
    />,
  );
  const field = screen.getByLabelText(account.label);
  await fireEvent.changeText(field, ' 1.881.018-x ');
  expect(field).toHaveDisplayValue('1881018');
  expect(screen.getByLabelText('Dígito')).toHaveDisplayValue('X');

  // After typing it, the person continues in the next field.
  const { focus } = TextInput.prototype as unknown as { focus: jest.Mock };
  focus.mockClear();
  await fireEvent.changeText(field, '1881018-');
  expect(focus.mock.contexts).toMatchObject([{ props: { 'aria-label': 'Dígito' } }]);
  expect(screen.getByLabelText('Dígito')).toHaveDisplayValue('');
});

const owner: ControlledFieldDescriptor = {
  _type: 'dropdown',
  name: 'isOwner',
  label: 'É seu?',
  required: true,
  validateMessage: 'Escolha',
  options: [
    { label: 'Selecione', value: null },
    { label: 'Sim', value: true },
    { label: 'Não', value: false },
  ],
};

it('takes "Não" for an answer, and nothing chosen for none', async () => {
  await render(<Form items={[owner]} />);
  await fireEvent.press(screen.getByText('Falta algo'));
  expect(await screen.findByText('Escolha')).toBeOnTheScreen();

  await fireEvent.press(screen.getByRole('button', { name: 'É seu?: Selecione' }));
  await fireEvent.press(screen.getByRole('radio', { name: 'Não' }));
  expect(screen.getByRole('button', { name: 'É seu?: Não' })).toBeOnTheScreen();
  await fireEvent.press(await screen.findByText('Enviar'));
  expect(submitted).toHaveBeenCalledWith({ isOwner: false });
});

it('sends no answer that none of the options shows', async () => {
  const options = [{ label: 'Assalariado', value: 'ASSALARIADO' }];
  const question: ControlledFieldDescriptor = { _type: 'radio', name: 'job', required: true, options };
  await render(
    <QueryClientProvider client={queryClient}>
      <Form items={[question]} values={{ job: 'ESTAGIARIO' }} />
    </QueryClientProvider>,
  );
  expect(await screen.findByText('Falta algo')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('radio', { name: 'Assalariado' }));
  await fireEvent.press(await screen.findByText('Enviar'));
  expect(submitted).toHaveBeenCalledWith({ job: 'ASSALARIADO' });
});

it('opens a long list at the chosen option', async () => {
  const scrollTo = jest.fn();
  jest.spyOn(ScrollView.prototype as unknown as { scrollTo: typeof scrollTo }, 'scrollTo').mockImplementation(scrollTo);
  await render(<Form items={[owner]} values={{ isOwner: false }} />);
  await fireEvent.press(screen.getByRole('button', { name: 'É seu?: Não' }));
  const chosen = screen.getByRole('radio', { checked: true });
  await fireEvent(chosen, 'layout', { nativeEvent: { layout: { y: 1000 } } });
  expect(scrollTo).toHaveBeenCalledWith({ y: 880, animated: false });
});

it('keeps a value whose options are still loading, and then only one that is among them', async () => {
  const loading = { ...owner, options: [{ label: 'Carregando...', value: null }] };
  const { rerender } = await render(<Form items={[loading]} values={{ isOwner: true }} />);
  await rerender(<Form items={[owner]} values={{ isOwner: true }} />);
  expect(screen.getByText('Sim')).toBeOnTheScreen();

  await render(<Form items={[owner]} values={{ isOwner: 'talvez' }} />);
  expect(screen.getByText('Selecione')).toBeOnTheScreen();
});

it('remembers what was typed and chosen, for empty fields', async () => {
  const model = { _type: 'input', name: 'model', label: 'Modelo', MMKVKey: MMKVAutoFillKeys.justosModel } as const;
  const items = [model, { ...owner, MMKVKey: MMKVAutoFillKeys.justosBrand }];
  const first = await render(<Form items={items} />);
  await fireEvent.changeText(screen.getByLabelText('Modelo'), 'Fit');
  MMKVAccessInterface.set(MMKVAutoFillKeys.justosBrand, false);
  await first.unmount();

  const next = await render(<Form items={items} />);
  expect(screen.getByLabelText('Modelo')).toHaveDisplayValue('Fit');
  expect(screen.getByText('Não')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Enviar'));
  expect(submitted).toHaveBeenCalledWith({ model: 'Fit', isOwner: false });
  await next.unmount();

  await render(<Form items={items} values={{ model: 'Civic' }} />);
  expect(screen.getByLabelText('Modelo')).toHaveDisplayValue('Civic');
});

it('leaves hidden fields out, also of what the button waits for', async () => {
  await render(<Form items={[cpf, { ...cpf, name: 'other', label: 'Outro', required: true, hidden: true }]} />);
  expect(screen.queryByLabelText('Outro')).toBeNull();
  expect(screen.getByText('Enviar')).toBeOnTheScreen();
});

it("leads the keyboard's next to the next text field, before another key can be pressed", async () => {
  const { focus } = TextInput.prototype as unknown as { focus: jest.Mock };
  const off: ControlledFieldDescriptor = { ...cpf, name: 'off', label: 'Desativado', disabled: true };
  const terms: ControlledFieldDescriptor = { _type: 'custom', name: 'terms', Component: View };
  await render(<Form items={[cpf, off, terms, { ...cpf, name: 'other', label: 'Outro' }]} />);

  focus.mockClear();
  const pressed = fireEvent(screen.getByLabelText('CPF'), 'submitEditing');
  expect(focus.mock.contexts).toMatchObject([{ props: { 'aria-label': 'Outro' } }]);
  await pressed;
});
