/*
 * Walks through the insurance questions as a person would and checks what ends up in the quotation
 * request and what the device remembers. Each test signs in, opens the stack at a question and
 * answers by visible labels against a simulated backend. Ending the app is played by unmounting
 * the screen and mounting it again, while the stored data stay. The tests therefore have to answer
 * something first, so that there is something to keep, and then reopen a page to see which answers
 * return and which were dropped.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { keepPersonOf } from '@/hooks/autofill/personOfForm';
import { deviceMemory } from '@/platform/autofill/keptOnPhones';
import { getMMKVInstance } from '@/platform/fastStore';

// The search screen gets a function in its params. The navigation library warns about that.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

type First = 'MultiInsuranceVehicleInfo' | 'MultiInsuranceQuizHasSomeProtection' | 'MultiInsuranceAddressInfo';

/**
 * Signing in comes before mounting, because the pages take the vehicle and the person's CPF from
 * the account. The tests rely on that CPF being filled in already.
 */
const open = async (step: First, plate = 'SEG5E33') => {
  await signIn({ plate, cpf: '52998224725', name: 'Maria Souza' });
  await mount('MultiInsuranceStackScreen', { screen: step });
};

/**
 * On the quiz pages an answer also opens the next question, so no 'Avançar' follows it.
 */
const answer = (name: string | RegExp) => press(name, 'radio');

/**
 * The pattern holds the question and the text currently shown, as in 'modelo?: Escolha'. It
 * therefore also proves that nothing was chosen yet.
 */
const choose = async (label: RegExp, option: string) => {
  await press(label);
  await press(option, 'radio');
};

/**
 * The blur matters: the name and CPF fields don't validate while someone is typing, so a test has
 * to leave the field as a person would.
 */
const type = async (label: string | RegExp, text: string) => {
  const field = await screen.findByLabelText(label);
  await fireEvent.changeText(field, text);
  await fireEvent(field, 'blur', {});
};

/**
 * Starts on the address page and ends on the question about the main driver. The CPF isn't typed,
 * since it comes from the account. The city has to appear before 'Avançar', because it is looked
 * up from the CEP.
 */
const tellOfYourself = async () => {
  await type('Qual é o CEP?', '01310100');
  await screen.findByText('São Paulo / SP');
  await press('Avançar');
  await type('Qual seu nome completo?', 'Maria Souza');
  await type('Qual é sua data de nascimento?', '18/04/1988');
  await choose(/seu sexo\?: Selecione/, 'Feminino');
  await choose(/estado civil\?: Escolha/, 'Casado');
  await press('Avançar');
};

/**
 * The body of the newest quotation request, or undefined as long as none was sent. Tests use the
 * undefined case to prove that no insurer was asked.
 */
const asked = () =>
  backend.requests.findLast(({ path, method }) => method === 'POST' && path.endsWith('/v1/quotation'))?.body as {
    data: Record<string, object>;
  };

it('asks the insurers with every answer, of the vehicle and of who drives it', async () => {
  // Both faults happen once, so the first load of the models and of the usage list fails and
  // 'Tentar de novo' succeeds.
  backend.faults.push({ method: 'GET', path: '/get-fipe-models/*', status: 500, times: 1 });
  backend.faults.push({
    method: 'GET',
    path: '/vehicle-insurance-service/v1/quotation/vehicle-usage-list',
    status: 500,
    times: 1,
  });
  await open('MultiInsuranceVehicleInfo');
  await press('Tentar de novo');
  await choose(/modelo\?: Escolha/, 'TRACKER LT');
  // The model alone isn't enough: the button stays disabled until the consent below is ticked.
  expect(screen.getByRole('button', { name: 'Avançar' })).toBeDisabled();
  await press(/^Estou de acordo/, 'checkbox');
  await press('Avançar');

  await press('Tentar de novo');
  await answer('Para ir e voltar do trabalho');
  await answer('Sim, estacionamento');
  // A pattern, because this label has an invisible break character after its slash and the plain
  // text wouldn't be equal to it.
  await answer(/guarda no local de trabalho/);
  await answer('Não utiliza para ir à escola');
  await answer('Não, deixo na rua');
  await answer('Tem rastreador');
  // Going back must show the earlier answer as checked. Pressing the same answer again still leads
  // on to the address page.
  await press('Voltar');
  expect(await screen.findByRole('radio', { name: 'Tem rastreador' })).toBeChecked();
  await answer('Tem rastreador');
  await tellOfYourself();
  await press('Não');

  await type('Qual é o nome completo?', 'João Souza');
  // A future birth date is refused with a message, and the valid date then replaces it.
  await type('Qual é a data de nascimento?', '01/01/2099');
  expect(await screen.findByText(/não pode ser futura/)).toBeOnTheScreen();
  await type('Qual é a data de nascimento?', '05/09/1985');
  await type('Qual é o CPF?', '11144477735');
  await choose(/o sexo\?: Selecione/, 'Masculino');
  await choose(/estado civil\?: Escolha/, 'Casado');
  await press('Avançar');
  await waitFor(() => expect(asked()).toBeDefined());
  // Dates were typed with slashes and arrive with dashes: '18/04/1988' becomes '18-04-1988'. The
  // parking answers arrive as codes, so the third option for home is 3.
  expect(asked().data).toMatchObject({
    user: { cpf: '52998224725', birthDate: '18-04-1988', gender: 1, maritalStatus: 1, address: { cep: '01310100' } },
    mainDriver: { name: 'João Souza', cpf: '11144477735', birthDate: '05-09-1985', gender: 2 },
    vehicle: {
      useDut: 1,
      useType: 1,
      QuizParkAtHomeQuestion: 3,
      QuizParkAtWorkQuestion: 2,
      QuizParkAtSchoolQuestion: 1,
      QuizParkAtOtherWhenNotUsingQuestion: 'N',
      cep: '01310100',
    },
  });
  // Someone with just a tracker has no current insurance, so the key must be absent. Empty texts
  // are left out of the request too.
  expect(asked().data).not.toHaveProperty('currentInsurance');
  expect(JSON.stringify(asked())).not.toContain('""');
});

it('keeps the answers for whoever comes back after the app was ended, in a browser without any CPF', async () => {
  // Plays a browser, whose storage isn't encrypted. In that case the CPF must not be written to
  // it.
  jest.replaceProperty(deviceMemory, 'isEncrypted', false);
  await open('MultiInsuranceVehicleInfo');
  await choose(/modelo\?: Escolha/, 'TRACKER LT');
  await press(/^Estou de acordo/, 'checkbox');
  await press('Avançar');
  await answer('Só para passear');
  await answer('Sim, estacionamento');
  await screen.unmount();
  // Reads the whole store instead of one key, so that a CPF kept under another key would be found
  // too.
  const stored = getMMKVInstance()
    .getAllKeys()
    .map((key) => getMMKVInstance().getString(key));
  expect(stored.join()).not.toContain('52998224725');

  await mount('MultiInsuranceStackScreen');
  await press('Cotar seguro');
  await screen.findByRole('button', { name: /modelo\?: TRACKER LT/ });
  // The model came back, but the consent is given anew before the person can go on.
  await press(/^Estou de acordo/, 'checkbox');
  await press('Avançar');
  expect(await screen.findByRole('radio', { name: 'Só para passear' })).toBeChecked();
  await answer('Só para passear');
  expect(await screen.findByRole('radio', { name: 'Sim, estacionamento' })).toBeChecked();
});

/** From the first answer on, the device keeps them. */
const begin = async () => {
  await open('MultiInsuranceVehicleInfo');
  await choose(/modelo\?: Escolha/, 'TRACKER LT');
  await press(/^Estou de acordo/, 'checkbox');
  await press('Avançar');
  await answer('Só para passear');
};

it('takes over nothing that was answered about another vehicle', async () => {
  await begin();
  // Same person, other vehicle: the kept usage answer must not be selected for it.
  await signIn({ plate: 'COT9I37' });
  await openAnew('MultiInsuranceQuizVehicleUsage');
  expect(await screen.findByRole('radio', { name: 'Só para passear' })).not.toBeChecked();
});

it('takes over what an earlier version kept about the vehicle, but nobody’s name', async () => {
  await begin();
  const store = getMMKVInstance();
  const kept = JSON.parse(store.getString('session.insurance.answers')!) as { answers: { of?: object; data: object } };
  // Rebuilds the older format, which didn't say whom the answers belong to. The vehicle's answers
  // may still be used, but a name without a known owner must not appear beside the account's CPF.
  delete kept.answers.of;
  Object.assign(kept.answers.data, { user: { name: 'João Lima', cpf: '' } });
  store.set('session.insurance.answers', JSON.stringify(kept));
  await openAnew('MultiInsurancePersonalInfo');
  expect(await screen.findByLabelText('Qual é o seu CPF?')).toHaveDisplayValue('529.982.247-25');
  expect(screen.getByLabelText('Qual seu nome completo?')).toHaveDisplayValue('');
  await openAnew('MultiInsuranceQuizVehicleUsage');
  expect(await screen.findByRole('radio', { name: 'Só para passear' })).toBeChecked();
});

it('leaves the name that was typed last with its person, if another one insures this vehicle', async () => {
  await begin();
  const typed = { 'data.user.name': 'João Lima' };
  // Stores a name under a CPF that differs from the signed-in one, as another insurance form would
  // do.
  keepPersonOf({ form: 'suhai', of: '11144477735', typed, hasCpf: true });
  await openAnew('MultiInsurancePersonalInfo');
  expect(await screen.findByLabelText('Qual é o seu CPF?')).toHaveDisplayValue('529.982.247-25');
  expect(screen.getByLabelText('Qual seu nome completo?')).toHaveDisplayValue('');
});

type Later =
  | 'MultiInsuranceQuizVehicleUsage'
  | 'MultiInsuranceQuizHasSomeProtection'
  | 'MultiInsuranceCurrentInsurance'
  | 'MultiInsurancePersonalInfo'
  | 'MultiInsuranceIsMainDriver'
  | 'MultiInsuranceDriverInfo';

/**
 * Plays the end of the app and a new start at the given page. The store isn't cleared, so whatever
 * appears afterwards was kept.
 */
const openAnew = async (step: Later) => {
  await screen.unmount();
  await mount('MultiInsuranceStackScreen', { screen: step });
};

// Columns: the system, the CPF that is typed, and the CPF shown after a restart. A browser loses a
// foreign CPF but shows the account's own, and a phone keeps both kinds. The name returns in every
// case.
it.each([
  ['browser', '11144477735', ''],
  ['browser', '52998224725', '529.982.247-25'],
  ['phone', '11144477735', '111.444.777-35'],
] as const)(
  'finds who was typed after the app was ended, a browser without their CPF: %s %s',
  async (system, typed, cpf) => {
    jest.replaceProperty(deviceMemory, 'isEncrypted', system === 'phone');
    await begin();
    const openPerson = async () => {
      await openAnew('MultiInsurancePersonalInfo');
      return screen.findByLabelText('Qual é o seu CPF?');
    };
    await openPerson();
    await type('Qual seu nome completo?', 'João Lima');
    await type('Qual é o seu CPF?', typed);
    expect(await openPerson()).toHaveDisplayValue(cpf);
    expect(screen.getByLabelText('Qual seu nome completo?')).toHaveDisplayValue('João Lima');
  },
);

it('asks no insurer before the person is known, though a browser can skip that page', async () => {
  await begin();
  // Opens the later page directly, as a browser's address can. Answering 'Sim' must lead to the
  // personal data instead of sending a request.
  await openAnew('MultiInsuranceIsMainDriver');
  await press('Sim');
  expect(await screen.findByLabelText('Qual é o seu CPF?')).toHaveDisplayValue('529.982.247-25');
  expect(asked()).toBeUndefined();
});

it('leaves a driver’s name that was typed before the CPF, though the app ended in between', async () => {
  await begin();
  await openAnew('MultiInsuranceDriverInfo');
  await type('Qual é o nome completo?', 'João Lima');
  // The name was left without a CPF. Typing one after the restart must not clear it.
  await openAnew('MultiInsuranceDriverInfo');
  await type('Qual é o CPF?', '11144477735');
  expect(screen.getByLabelText('Qual é o nome completo?')).toHaveDisplayValue('João Lima');
});

it('forgets a name that was left beside somebody else’s CPF', async () => {
  await begin();
  await openAnew('MultiInsurancePersonalInfo');
  await type('Qual seu nome completo?', 'João Lima');
  // Moves the clock one hour ahead (3,600,000 ms) and freezes it there. The inner call still gets
  // the real time, since a new spy calls through until it has a return value.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await openAnew('MultiInsurancePersonalInfo');
  expect(await screen.findByLabelText('Qual é o seu CPF?')).toHaveDisplayValue('529.982.247-25');
  expect(screen.getByLabelText('Qual seu nome completo?')).toHaveDisplayValue('');
});

// Runs once with the back button and once after a restart, because the form's memory and the
// stored answers both have to forget.
it.each([false, true])(
  'forgets what was said of a former insurer with the insurer, reloaded: %s',
  async (isReloaded) => {
    await begin();
    await openAnew('MultiInsuranceQuizHasSomeProtection');
    await answer('Tem seguro');
    await press(/seguradora atual\?: Insira/);
    await fireEvent.press(await screen.findByText('Horizonte Seguros'));
    await press('Avançar');
    await choose(/mês de renovação\?: Selecione/, 'Março');
    // Counted from today, so that the year stays among the options whenever the test runs.
    await choose(/ano do fim do seu seguro\?: Escolha/, String(new Date().getFullYear() + 1));
    await press('Avançar');
    await choose(/classe de bônus\?: Escolha/, '7');
    if (isReloaded) {
      await openAnew('MultiInsuranceCurrentInsurance');
    } else {
      // Two steps back: from the bonus class over the renewal date to the insurer.
      await press('Voltar');
      await press('Voltar');
    }

    await press(/seguradora atual\?: Horizonte/);
    await fireEvent.press((await screen.findAllByText('Suhai'))[0]!);
    await press('Avançar');
    // Suhai has its own bonus page and skips the renewal date. The prompt shows that class 7,
    // chosen for the former insurer, is gone.
    expect(await screen.findByRole('button', { name: /classe de bônus\?: Escolha/ })).toBeOnTheScreen();
    await type('Qual é o número da sua apólice?', '123');
    await choose(/classe de bônus\?: Escolha/, '0');
    await press('Avançar');
    await tellOfYourself();
    await press('Sim');
    await waitFor(() => expect(asked()).toBeDefined());
    // An exact comparison, so a leftover renewal date would fail it. Bonus class 0 must survive,
    // although empty texts are removed from the request.
    expect(asked().data.currentInsurance).toEqual({
      insurer: 'Suhai',
      insurerCode: '04952',
      policyCode: '123',
      bonusLevel: 0,
    });
    // 'Sim' makes the person the main driver, so their own CPF is sent for both.
    expect(asked().data.mainDriver).toMatchObject({ cpf: '52998224725' });
  },
);
