import { QueryClientProvider } from '@tanstack/react-query';
import { backend } from '@test/backend';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FormProvider, useForm } from 'react-hook-form';

import { queryClient } from '@/api/queryClient';
import { Button } from '@/design-system';

import { PostalCodeInput } from './PostalCodeInput';

const onAddress = jest.fn();

const submitted = jest.fn();

const Form = ({ needsAddress }: { needsAddress?: boolean }) => {
  const form = useForm();
  return (
    <QueryClientProvider client={queryClient}>
      <FormProvider {...form}>
        <PostalCodeInput name="address.zipcode" label="CEP" onAddress={onAddress} needsAddress={needsAddress} />
        <Button text="Avançar" onPress={() => void form.handleSubmit(submitted)()} />
      </FormProvider>
    </QueryClientProvider>
  );
};

const lookups = () => backend.requests.filter(({ path }) => path.startsWith('/ws/'));

beforeEach(async () => {
  onAddress.mockClear();
  await render(<Form />);
});

it('finds the address once the code is whole, without the headers of our own services', async () => {
  const field = screen.getByLabelText('CEP');
  await fireEvent.changeText(field, '01310-10');
  await fireEvent.changeText(field, '01310-100');

  await waitFor(() => expect(onAddress).toHaveBeenCalledWith(expect.objectContaining({ uf: 'SP' })));
  expect(lookups().map(({ path }) => path)).toEqual(['/ws/01310100/json/']);
  expect(Object.keys(lookups()[0]!.headers).join()).not.toMatch(/tarvio|authorization|none-match/);
});

it('takes an address away with its code, whatever becomes of the next', async () => {
  const field = screen.getByLabelText('CEP');
  await fireEvent.changeText(field, '01310100');
  await waitFor(() => expect(onAddress).toHaveBeenCalledTimes(1));
  backend.faults.push({ method: 'GET', path: '/ws/*', status: 500, times: 1 });
  await fireEvent.changeText(field, '80010000');
  expect(await screen.findByText('Tentar de novo')).toBeOnTheScreen();
  expect(onAddress.mock.calls.slice(1)).toEqual([[]]);
});

it('calls only a code that nobody knows invalid', async () => {
  backend.faults.push({ method: 'GET', path: '/ws/*', status: 500, times: 1 });
  await fireEvent.changeText(screen.getByLabelText('CEP'), '01310100');
  await fireEvent.press(await screen.findByText('Tentar de novo'));
  await waitFor(() => expect(onAddress).toHaveBeenCalledTimes(1));
  expect(screen.queryByText('CEP inválido')).toBeNull();
  expect(screen.queryByText('Tentar de novo')).toBeNull();

  await fireEvent.changeText(screen.getByLabelText('CEP'), '00000000');
  expect(await screen.findByText('CEP inválido')).toBeOnTheScreen();
  expect(onAddress).toHaveBeenLastCalledWith(undefined);
});

it('calls no code wrong while its address is on its way, and has who goes on wait for that', async () => {
  await render(<Form needsAddress />);
  const address = backend.hold('/ws/*');
  const field = screen.getByLabelText('CEP');
  await fireEvent.changeText(field, '01310100');
  await fireEvent(field, 'blur', {});
  await fireEvent.press(screen.getByText('Avançar'));
  expect(await screen.findByText('Buscando o endereço...')).toBeOnTheScreen();
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(field).toHaveProp('aria-invalid', false);
  expect(submitted).not.toHaveBeenCalled();
  address.release();
  await waitFor(() => expect(submitted).toHaveBeenCalled());
  // The form had the address before it was submitted.
  expect(onAddress.mock.invocationCallOrder[0]).toBeLessThan(submitted.mock.invocationCallOrder[0]!);
});

it('forgets a code whose address comes after another code was typed', async () => {
  backend.faults.push({ method: 'GET', path: '/ws/01310100/json/', status: 200, delayMs: 150, times: 1 });
  const field = screen.getByLabelText('CEP');
  await fireEvent.changeText(field, '01310100');
  await fireEvent.changeText(field, '80010000');
  await waitFor(() => expect(onAddress).toHaveBeenCalledTimes(1));
  await act(() => new Promise((done) => setTimeout(done, 300)));
  expect(onAddress.mock.calls).toEqual([[expect.objectContaining({ uf: 'PR' })]]);
});

it('fills the address of a second field with the same code', async () => {
  await fireEvent.changeText(screen.getByLabelText('CEP'), '01310100');
  await waitFor(() => expect(onAddress).toHaveBeenCalledTimes(1));
  await render(<Form />);
  await fireEvent.changeText(screen.getByLabelText('CEP'), '01310100');
  await waitFor(() => expect(onAddress).toHaveBeenCalledTimes(2));
});
