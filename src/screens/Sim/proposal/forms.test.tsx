/*
 * Runs the proposal's form pages against a fake backend, from the personal questions to the bank
 * account and, in one case, the confirmation. openSimProposal(n) opens the flow with n pages
 * already passed, so 0 shows the personal questions, 1 the document and 2 the address. Faults
 * pushed to the backend make chosen requests fail or answer oddly, and the device's storage is
 * read and written under the borrower's CPF. A fault must be in place before the step that
 * triggers its request.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { setRemoteValues } from '@test/remoteValues';
import { openSimProposal } from '@test/sim';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { type AutofillKey, BvBankMMKVKAutofillKeys, EmprestimoSimMMKVKAutofillKeys } from '@/platform/autofill/keys';

const { birthCity, documentType, documentNumber, nameIssuingAgency } =
  BvBankMMKVKAutofillKeys.proposalPersonalInformation;

/** The borrower's CPF. */
const MARIA = '52998224725';

/**
 * Waits for the option after the press, since the options may still be on their way from the
 * backend.
 */
const choose = async (label: string | RegExp, option: string) => {
  await press(label);
  await fireEvent.press(await screen.findByText(option));
};

it('offers a list again that didn’t come, and leads on once all of this page is right', async () => {
  // The fault is used up by one request, so the retry below gets the real list.
  backend.faults.push({ method: 'GET', path: '/refi-service/v1/partner/sim/professions', status: 500, times: 1 });
  await openSimProposal(0);
  await press('Tentar de novo');

  await fireEvent.changeText(screen.getByLabelText(/nome completo da sua mãe/), 'Lina Beatriz Corvale');
  await choose(/gênero/, 'Fem');
  await choose(/estado civil\?: Escolha/, 'Casado(a)');
  await choose(/profissão atual\?: Escolha/, 'Enfermeira');
  // The equity is still missing here, and this alone keeps the button disabled.
  expect(screen.getByRole('button', { name: 'Avançar' })).toBeDisabled();
  await fireEvent.changeText(screen.getByLabelText(/patrimônio/), '1000000');
  await press('Avançar');
  expect(await screen.findByLabelText('Qual é o número do seu RG?')).toBeOnTheScreen();
});

it('tries out checked answers only where the remote switch says so', async () => {
  await setRemoteValues({ zodios_feature_flag_refi: true });
  await openSimProposal(0);
  await screen.findByRole('button', { name: /estado civil\?: Escolha/ });
  // The trial and the form ask the same path and differ in the header. sort() puts undefined last,
  // so the order in which the two requests arrived doesn't matter.
  const calls = backend.requests.filter(({ path }) => path.endsWith('/sim/marital-status'));
  expect(calls.map(({ headers }) => headers['x-tarvio-use-case']).sort()).toEqual(['ZODIOS', undefined]);
});

// Type 1 is an RG, so its stored number fills the field. Type 2 is a driver's licence: the fields
// then lose their storage key and start empty, though the number is still stored.
it.each([
  [1, '181881818'],
  [2, ''],
])('takes what BV was told of a document only where that is an RG: %s', async (type, number) => {
  MMKVAccessInterface.set(documentType, type, MARIA);
  MMKVAccessInterface.set(documentNumber, '181881818', MARIA);
  MMKVAccessInterface.set(nameIssuingAgency, 'SSP', MARIA);
  await openSimProposal(1);
  expect(await screen.findByLabelText('Qual é o número do seu RG?')).toHaveDisplayValue(number);
  // With an empty number the && gives '', so the issuing agency is expected to be empty as well.
  expect(screen.getByLabelText('Qual é o órgão emissor?')).toHaveDisplayValue(number && 'SSP');
});

// Nothing was stored about the document's type before, which counts as an RG. Leaving the document
// page then writes 1.
it('lets BV know that its document was an RG', async () => {
  await openSimProposal(2);
  expect(MMKVAccessInterface.get(documentType, MARIA)).toBe(1);
});

it('takes the city away with its state, and the device forgets it, too', async () => {
  await openSimProposal(1);
  await choose(/estado você nasceu\?: Selecione/, 'Acre');
  await choose(/cidade você nasceu\?: Selecione/, 'Capital');
  expect(MMKVAccessInterface.get(birthCity, MARIA)).toBe('1');

  // Choosing another state sets the city to null, which must reach the storage too. Otherwise city
  // '1' of Acre would come back as a city of Alagoas.
  await choose(/estado você nasceu\?: Acre/, 'Alagoas');
  // The new state's list also has a first city, but the person hasn't chosen it.
  await waitFor(() => expect(backend.requests.some(({ path }) => path.endsWith('/AL/cities'))).toBe(true));
  expect(await screen.findByRole('button', { name: /cidade você nasceu\?: Selecione/ })).toBeEnabled();
  expect(MMKVAccessInterface.get(birthCity, MARIA)).toBeNull();
});

it('waits for an address that only the postal code can give', async () => {
  // One failed lookup, so that the retry further down succeeds.
  backend.faults.push({ method: 'GET', path: '/ws/*', status: 500, times: 1 });
  await openSimProposal(2);
  await fireEvent.changeText(await screen.findByLabelText('Qual é o CEP?'), '01310100');
  await screen.findByText('Não conseguimos buscar o endereço.');
  await fireEvent.changeText(screen.getByLabelText(/rua ou avenida/), 'Rua das Palmeiras');
  await fireEvent.changeText(screen.getByLabelText('Qual é o Número?'), '156');
  await fireEvent.changeText(screen.getByLabelText(/bairro/), 'Centro');
  await fireEvent.changeText(screen.getByLabelText(/Qual é a cidade/), 'São Paulo');
  await press('Avançar');
  // All visible fields are filled by now, but the state is still unknown, and the page doesn't let
  // the person go on without it.
  expect(await screen.findByText('Precisamos do endereço deste CEP')).toBeOnTheScreen();

  await press('Tentar de novo', 'link');
  await waitFor(() => expect(screen.queryByText('Precisamos do endereço deste CEP')).toBeNull());
  await press('Avançar');
  // The field drops the hyphen and writes the letter as a capital, so '-x' becomes 'X'.
  await fireEvent.changeText(await screen.findByLabelText('Dígito'), '-x');
  expect(screen.getByLabelText('Dígito')).toHaveDisplayValue('X');
});

// A server error, an answer without any address data, and an empty answer must all end in the same
// way: a list of states to choose from.
it.each([
  [500, {}],
  [200, {}],
  [200, null],
])('lets the person choose the state where the lookup is of no use: %s %j', async (status, body) => {
  // Lasts for nine requests, so that repeated lookups fail too.
  backend.faults.push({ method: 'GET', path: '/ws/*', status, body, times: 9 });
  await openSimProposal(2);
  await fireEvent.changeText(await screen.findByLabelText('Qual é o CEP?'), '01310100');
  await choose('Qual é o estado?: Escolha o estado', 'Bahia');
  await fireEvent.changeText(screen.getByLabelText(/rua ou avenida/), 'Rua das Palmeiras');
  await fireEvent.changeText(screen.getByLabelText('Qual é o Número?'), '156');
  await fireEvent.changeText(screen.getByLabelText(/bairro/), 'Centro');
  await fireEvent.changeText(screen.getByLabelText(/Qual é a cidade/), 'Salvador');
  await press('Avançar');
  expect(await screen.findByLabelText('Dígito')).toBeOnTheScreen();
});

it('fills in the state, which has no field of its own, also for who comes back after the address wasn’t found', async () => {
  const { bank, agency, account, accountDigit } = EmprestimoSimMMKVKAutofillKeys.proposalBankDetails;
  // With the bank details stored beforehand, the bank page is already filled and can be passed
  // with a single press.
  for (const [key, value] of Object.entries({ [bank]: '903', [agency]: '1', [account]: '1', [accountDigit]: '8' })) {
    MMKVAccessInterface.set(key as AutofillKey, value, MARIA);
  }
  backend.faults.push({ method: 'GET', path: '/ws/*', status: 500, times: 1 });
  await openSimProposal(2);
  await fireEvent.changeText(await screen.findByLabelText('Qual é o CEP?'), '01310100');
  await screen.findByText('Não conseguimos buscar o endereço.');
  await fireEvent.changeText(screen.getByLabelText(/rua ou avenida/), 'Rua das Palmeiras');
  await fireEvent.changeText(screen.getByLabelText('Qual é o Número?'), '156');

  // Going back and forth opens the address page anew with the same postal code. The lookup runs
  // again, and as the single fault is spent, it now brings the city and the state.
  await press('Voltar');
  await press('Avançar');
  await waitFor(() => expect(screen.getByLabelText(/Qual é a cidade/)).toHaveDisplayValue('São Paulo'));
  await press('Avançar');
  await screen.findByLabelText('Dígito');
  await press('Avançar');
  expect(await screen.findByText('São Paulo / SP')).toBeOnTheScreen();
});
