import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openRoute } from '@/hooks/navigation/openRoute';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { deviceMemory } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys, MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { store } from '@/store/store';

const type = async (label: string | RegExp, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

const choose = async (label: string | RegExp, option: string | RegExp) => {
  await press(label);
  await press(option, 'radio');
};

const start = async (plate: string) => {
  await signIn({ plate, cpf: '52998224725', email: 'maria@exemplo.com.br' });
  await mount('MultiRefiStack');
  await press('Simular empréstimo');
  expect(await screen.findByLabelText('Qual é seu e-mail?')).toHaveProp('returnKeyType', 'next');
  await answerFirstPage();
  await type(/nome completo/, 'Maria Souza');
  await type(/data de nascimento/, '01011990');
  await choose(/situação profissional/, 'Autônomo');
  await type(/renda mensal/, '600000');
  await press('Avançar');
};

const answerFirstPage = async () => {
  await type('Qual é o CEP?', '01310100');
  expect(await screen.findByText(/, São Paulo \/ SP$/)).toBeOnTheScreen();
  await choose(/motivo do empréstimo/, 'Reforma de casa');
  await press(/Estou de acordo/, 'checkbox');
  await press('Avançar');
};

const simulations = () =>
  backend.requests.filter(({ method, path }) => method === 'POST' && path === '/refi-service/v4/simulation');

it('leads from the first question to the offers of all lenders, with what the person saw', async () => {
  await start('EMP1A29');
  await choose(/modelo do veículo/, 'HILUX SRV');
  await choose(/versão do modelo/, /Automático/);
  await choose(/no nome de quem/, 'Sou eu');
  await press('Avançar');
  await type('Valor da simulação', '2000000');
  const answer = backend.hold('/refi-service/v4/simulation');
  await press('Simular');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Simular' })).toBeDisabled());
  answer.release();

  expect(await screen.findByText('Ofertas encontradas')).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: /36 parcelas de/ })).toHaveLength(3);
  expect(simulations()).toHaveLength(1);
  expect(simulations()[0]!.body).toMatchObject({
    user: {
      cpf: '52998224725',
      name: 'Maria Souza',
      dateOfBirth: '01/01/1990',
      monthlyIncome: 6000,
      zipcode: '01310100',
      addressInfo: { city: 'São Paulo', state: 'SP' },
    },
    vehicle: { plate: 'EMP1A29', brand: 'TOYOTA', version: 'HILUX SRV Automático', owner: 'proprio' },
    reason: 'REAL_ESTATE_RENOVATION',
    intendedCredit: 20_000,
    partner: ['CREDITAS', 'BV', 'SIM'],
  });
  expect(JSON.stringify(simulations()[0]!.body)).not.toContain('""');
});

it('asks for a vehicle by hand that the table of prices doesn’t have, and clears what hangs on a changed choice', async () => {
  await start('EMP2B30');
  await press(/Qual é a marca/);
  await fireEvent.press(await screen.findByText('HONDA'));
  await choose(/modelo do veículo/, 'Civic');
  await choose(/versão do modelo/, 'Civic 1.0 Flex');
  await choose(/modelo do veículo/, 'Fit');
  expect(await screen.findByRole('button', { name: /versão do modelo\?: Escolha/ })).toBeEnabled();
  await choose(/versão do modelo/, 'Fit 1.0 Flex');
  await choose(/combustível/, 'Eta./Gas.');
  await choose(/acessórios/, 'Completo');
  await choose(/no nome de quem/, 'Cônjuge');
  await press('Avançar');
  await type('Valor da simulação', '500000');

  // If the person doesn't want to wait, they go back. A late answer must not open another screen.
  const late = backend.hold('/refi-service/v4/simulation');
  await press('Simular');
  await waitFor(() => expect(simulations()).toHaveLength(1));
  await fireEvent(screen.getAllByTestId('modal-layer').at(-1)!, 'requestClose');
  await waitFor(() => expect(screen.queryByTestId('modal-layer')).toBeNull());
  jest.useFakeTimers();
  late.release();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  jest.useRealTimers();
  expect(screen.getByRole('button', { name: 'Simular' })).toBeEnabled();

  backend.faults.push({ method: 'POST', path: '/refi-service/v4/simulation', status: 500, times: 1 });
  await press('Simular');
  expect(await screen.findByText('Tivemos um problema')).toBeOnTheScreen();
  await press('Tentar de novo');
  await press('Simular');
  await waitFor(() => expect(screen.getByText('Ofertas encontradas')).toBeOnTheScreen());
  expect(simulations()[2]!.body).toMatchObject({
    vehicle: {
      brand: 'HONDA',
      version: 'Fit 1.0 Flex',
      owner: 'conjuge',
      creditas: { model: 'Fit', numberOfDoors: 4 },
    },
    partner: ['CREDITAS'],
  });
});

it.each([
  ['takes their consent back', () => press(/Estou de acordo/, 'checkbox')],
  ['opens another page', () => act(async () => openRoute('NotificationsOptions'))],
])('leads nobody on who %s while the address is on its way', async (_, change) => {
  await signIn({ plate: 'EMP1A29', cpf: '52998224725', email: 'maria@exemplo.com.br' });
  await mount('MultiRefiStack', { screen: 'MultiRefiPersonalInfo' });
  await choose(/motivo do empréstimo/, 'Reforma de casa');
  await press(/Estou de acordo/, 'checkbox');
  const address = backend.hold('/ws/*');
  await type('Qual é o CEP?', '01310100');
  await press('Avançar');
  await change();
  address.release();
  const isBusy = () => screen.queryAllByRole('button', { busy: true, includeHiddenElements: true }).length > 0;
  await waitFor(() => expect(isBusy()).toBe(false));
  expect(screen.queryByLabelText(/nome completo/, { includeHiddenElements: true })).toBeNull();
});

it('fills in nothing that was answered about another vehicle', async () => {
  MMKVAccessInterface.set(BvBankMMKVKAutofillKeys.quotationVehicle.vehicleId, 1);
  MMKVAccessInterface.set(MMKVAutoFillKeys.vehicleBrandDropdown, 'HONDA');
  MMKVAccessInterface.set(MMKVAutoFillKeys.ownerRelationshipDropdown, 'conjuge', '52998224725');
  await signIn({ plate: 'EMP2B30', cpf: '52998224725' });
  await mount('MultiRefiStack', { screen: 'MultiRefiVehicleInfo' });
  expect(await screen.findByRole('button', { name: /no nome de quem\?: Escolha/ })).toBeEnabled();
  expect(screen.getByRole('button', { name: /^Qual é a marca\?: Escolha/ })).toBeOnTheScreen();
});

it.each([true, false])(
  'finds what was answered for each CPF, also after the app was ended, on a phone: %s',
  async (isPhone) => {
    jest.replaceProperty(deviceMemory, 'isEncrypted', isPhone);
    await signIn({ plate: 'EMP1A29', cpf: '52998224725', email: 'maria@exemplo.com.br' });
    const licence = { cpf: '52998224725', name: 'MARIA SOUZA', metadata: { rawData: { data_nascimento: '19800201' } } };
    store.dispatch({ type: 'FETCH_DRIVER_LICENSE_SUCCESS', driverLicense: licence });
    const open = async (known: string, given = known) => {
      await mount('MultiRefiStack', { screen: 'MultiRefiPersonalInfo' });
      expect(await screen.findByLabelText('Qual é seu CPF?')).toHaveDisplayValue(known);
      await type('Qual é seu CPF?', given);
      return String(screen.getByLabelText('Qual é seu e-mail?').props.value);
    };
    const goOn = async () => {
      await answerFirstPage();
      const name = await screen.findByLabelText(/nome completo/);
      return [name.props.value, screen.getByLabelText(/data de nascimento/).props.value];
    };
    const [maria, joao] = ['529.982.247-25', '111.444.777-35'];
    expect(await open(maria)).toBe('maria@exemplo.com.br');
    expect(await goOn()).toEqual(['MARIA SOUZA', '01/02/1980']);
    await screen.unmount();
    expect(await open(maria, joao)).toBe('');
    await type('Qual é seu e-mail?', 'joao@exemplo.com.br');
    expect(await goOn()).toEqual(['', '']);
    await type(/nome completo/, 'João Lima');
    await type(/data de nascimento/, '05051970');
    await screen.unmount();
    expect(await open(isPhone ? joao : '', joao)).toBe('joao@exemplo.com.br');
    expect(await goOn()).toEqual(['João Lima', '05/05/1970']);
    await press('Voltar');
    await type('Qual é seu CPF?', maria);
    expect(screen.getByLabelText('Qual é seu e-mail?')).toHaveDisplayValue('maria@exemplo.com.br');
    await press('Avançar');
    expect(await screen.findByLabelText(/nome completo/)).toHaveDisplayValue('MARIA SOUZA');
  },
);
