/*
 * Plays the purchase of an insurance on the real pages against a simulated backend, from the saved
 * quotation to the sent proposal. The helpers each cover one stretch and build on each other:
 * `openPlans`, `choosePlan`, then `chooseBoleto` or `chooseCard`, and after that a test presses
 * 'Confirmar' itself. Tests steer the backend by changing its data, adding faults or holding an
 * answer, and this must happen before the step that sends the request. Results are read from the
 * screen and from the requests that the backend has recorded.
 */
import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { type Applicant, fillIn } from '@test/fillIn';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { lookAgain, queryClient, renew } from '@/api/queryClient';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { ENDINGS } from '@/components/loaders/useLoaderStage';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { getMMKVInstance } from '@/platform/fastStore';
import { store } from '@/store/store';

/**
 * The star stands for the phone number, so a fault on this path hits the list of orders of any
 * person.
 */
const ORDERS = '/vehicle-insurance-service/v2/insurance/phone/*';
const SAVED = '/vehicle-insurance-service/v1/quotation';
const PROPOSAL = '/vehicle-insurance-service/v1/suhai/proposal';
const CARD = '4111111111111111';

/**
 * Reads the record anew at each call. It also counts proposals that were refused or whose answer
 * got lost, which is what shows whether something was sent twice.
 */
const proposals = () => backend.requests.filter(({ path }) => path === PROPOSAL).map(({ body }) => body);

// Takes the waiting out of the tests. Both objects are changed in place, because the app's modules
// hold the same ones. `fill` keeps the array's length, so the number of looks for a lost proposal
// stays the same.
beforeEach(() => {
  PAUSES_BEFORE_LOOKS.fill(0);
  for (const ending of Object.values(ENDINGS)) ending.lasts = 0;
});

/** Uses a saved quotation and opens its plans. */
const openPlans = async (plate = 'COT9I37', email = 'maria@exemplo.com') => {
  await signIn({ plate, email });
  // Paying by card needs the keys from this config. Without them `encryptData` throws, and no
  // proposal would be sent.
  await setRemoteValues({ suhai_credit_card_config: backend.db.remoteConfig.suhai_credit_card_config });
  await mount('MultiInsuranceStackScreen');
  await takeUpQuotation();
};

/**
 * Starts at the first page of the stack and needs a saved quotation for the vehicle. Tests also
 * call it alone, after they have mounted the app again.
 */
const takeUpQuotation = async () => {
  await press('Cotar seguro');
  // The button in the drawer, which covers the page's own button.
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Cotar seguro' }))[0]!);
  await screen.findByText('Plano Essencial');
};

/**
 * Goes from the list of plans to the ways to pay. The e-mail is needed only if neither the account
 * nor the quotation has one, since the field is filled in otherwise.
 */
const choosePlan = async (email?: string) => {
  await press(/^Plano Essencial/);
  await press('Ir para contratação');
  if (email) await fireEvent.changeText(await screen.findByLabelText('Qual é seu e-mail?'), email);
  await press('Avançar');
};

/**
 * Takes a single payment, which a boleto allows and a card doesn't.
 */
const chooseBoleto = async () => {
  await press(/^Boleto/);
  await press(/^1x de/, 'radio');
  await press('Continuar');
};

const chooseCard = async (number = CARD) => {
  await press(/^Cartão de crédito/);
  // `installmentsBy` keeps only what has more than one instalment for a card, so 1x must be
  // missing here while 3x can be chosen.
  expect(screen.queryByRole('radio', { name: /^1x/ })).toBeNull();
  await press(/^3x de/, 'radio');
  await press('Continuar');
  await fireEvent.changeText(await screen.findByLabelText('Número do cartão*'), number);
  await fireEvent.changeText(screen.getByLabelText('Nome do titular do cartão*'), 'MARIA SOUZA');
  // The field puts in the slash itself: '1231' is sent as '12/31', which the first test checks.
  await fireEvent.changeText(screen.getByLabelText('Validade*'), '1231');
  await fireEvent.changeText(screen.getByLabelText('Cód. Segurança*'), '987');
  await press('Continuar');
};

it('buys by card, whose number stays nowhere, and asks for the e-mail that nobody knows', async () => {
  await openPlans('COT9I37', '');
  await choosePlan('souza@exemplo.com');
  await chooseCard();
  // An active order with another insurer isn't an order with this one.
  const { phone, lastVehicleId: vehicleId } = Object.values(backend.db.users)[0]!;
  backend.db.insurances[phone] = [{ id: 1, vehicleId, partner: 'JUSTOS', status: 'EM_ANDAMENTO' }];
  await press('Confirmar');
  await screen.findByText('Seu pedido foi enviado para análise da seguradora');

  expect(proposals()).toMatchObject([
    {
      partner: 'SUHAICAR',
      user: { address: { cep: '01310100', number: '1578' }, email: 'souza@exemplo.com', whatsapp: '11987654321' },
      payment: { paymentMethod: 'CARTAO', installments: 3, creditCardPayment: { dueDate: '12/31', flag: 'Visa' } },
    },
  ]);
  // The cache of mutations is read too, because a mutation's state keeps the variables it was
  // called with, and these could contain the card.
  const caches = [queryClient.getQueryCache(), queryClient.getMutationCache()].flatMap((cache) =>
    cache.getAll().map(({ state }) => state as unknown),
  );
  const stored = getMMKVInstance()
    .getAllKeys()
    .map((key) => getMMKVInstance().getString(key));
  const everything = JSON.stringify([caches, stored, store.getState(), proposals(), backend.events]);
  // The number is looked for with and without the space after its first four digits. The security
  // code has quotes around it, because a bare 987 would also match the phone number 11987654321.
  expect(everything).not.toMatch(/4111 ?1111|"987"/);
  expect(screen.getByText('Ver proposta do seguro')).toBeOnTheScreen();
});

/** Answers all about the vehicle's use, each on its own page. */
const answerQuestions = async () => {
  // In the order of the pages. Each answer leads to the next question, so they can't be given at
  // the same time or in another order.
  const answers = [
    'Só para passear',
    /^Sim, estac/,
    /no local de trabalho/,
    /^Não utiliza/,
    /na rua/,
    /^Não tem nenhuma/,
  ];
  for (const answer of answers) await press(answer, 'radio'); // oxlint-disable-line no-await-in-loop -- one a page
};

/** Each of the two has once typed an e-mail address for themselves. The account has none. */
it.each(['with her saved quotation', 'with her CPF'])(
  'asks who insures somebody else for their e-mail: %s',
  async (way) => {
    const joao = '11144477735';
    // Kept under the account holder's CPF, while the insurance is for another CPF. The field must
    // therefore stay empty in both ways, and this address must not turn up in it.
    MMKVAccessInterface.set(MMKVAutoFillKeys.email, 'joao@exemplo.com', joao);
    if (way === 'with her saved quotation') {
      await signIn({ plate: 'COT9I37', cpf: joao });
      await mount('MultiInsuranceStackScreen');
      await takeUpQuotation();
    } else {
      const maria = { cpf: '52998224725', name: 'Maria Souza', birthDate: '18041988' } as Applicant;
      await signIn({ plate: 'SEG5E33', cpf: joao });
      await mount('MultiInsuranceStackScreen', { screen: 'MultiInsuranceVehicleInfo' });
      await fillIn(maria);
      await answerQuestions();
      await fillIn(maria);
      // Waits for the page with the CPF, so that the next `fillIn` doesn't run on the page before
      // it.
      await screen.findByLabelText('Qual é o seu CPF?');
      await fillIn(maria);
      await press('Sim');
    }
    // Both ways meet here, at the list of plans.
    await press(/^Plano Essencial/);
    await press('Ir para contratação');
    expect(await screen.findByLabelText('Qual é seu e-mail?')).toHaveDisplayValue('');
  },
);

it('keeps the house number, and the corrected e-mail and postal code that somebody typed for the purchase, for them alone', async () => {
  await openPlans('COT9I37', '');
  const openAddress = async () => {
    await press(/^Plano Essencial/);
    await press('Ir para contratação');
    return screen.findByLabelText('Qual é o Número?');
  };
  await fireEvent.changeText(await openAddress(), '77');
  const email = () => screen.getByLabelText('Qual é seu e-mail?');
  await fireEvent.changeText(email(), 'nova@exemplo.com');
  // These are the backend's own objects and not copies, so a change to them is in the next answer.
  // `renew` below makes the app fetch it.
  const saved = Object.values(backend.db.savedQuotations).map(({ params }) => params.data.user);
  for (const user of saved) user.email = 'antiga@exemplo.com';
  await act(() => renew(['getQuotationMultiInsurance']));
  // Unmounting drops the form's state. Whatever is in the fields afterwards was kept outside the
  // form.
  const comeBack = async () => {
    await screen.unmount();
    await mount('MultiInsuranceStackScreen');
    await takeUpQuotation();
    return openAddress();
  };
  expect(await comeBack()).toHaveDisplayValue('77');
  // The typed address wins over the one that the quotation has brought meanwhile.
  expect(email()).toHaveDisplayValue('nova@exemplo.com');
  await fireEvent.changeText(screen.getByLabelText('Qual é o CEP?'), '24000000');
  // A new postal code doesn't remove the house number.
  expect(await comeBack()).toHaveDisplayValue('77');
  expect(screen.getByLabelText('Qual é o CEP?')).toHaveDisplayValue('24000-000');

  // Somebody else insures the same vehicle.
  for (const user of saved) user.cpf = '11144477735';
  await act(() => renew(['getQuotationMultiInsurance']));
  // With another CPF in the quotation, nothing that was typed for the first person comes back. The
  // e-mail is the quotation's own again.
  expect(await comeBack()).not.toHaveDisplayValue('77');
  expect(email()).toHaveDisplayValue('antiga@exemplo.com');
});

/**
 * A card number that the simulated service refuses, so that the purchase ends as `cardRefused`.
 */
const REFUSED = '4556360000000222';

it('asks the insurers again after a refused card, which a boleto then leaves behind', async () => {
  await openPlans();
  await choosePlan();
  await chooseCard(REFUSED);
  await press('Confirmar');
  await screen.findByText('Não conseguimos confirmar seu pagamento com este cartão.');
  // The first attempt to ask the insurers again loses its connection. That brings up the error
  // page with 'Tentar de novo', and the second attempt gets through because the fault counts for
  // one request.
  backend.faults.push({ method: 'POST', path: SAVED, status: 0, times: 1 });
  await press('Valeu, Tarvio!');
  await press('Tentar de novo');

  await choosePlan();
  await chooseBoleto();
  await press('Confirmar');
  await screen.findByText('Seu pedido foi enviado para análise da seguradora');
  // The first proposal is the one with the refused card, so the boleto's is at index 1. It must
  // have no trace of the card, though the card was typed in the same session.
  expect(proposals()[1]).toMatchObject({ payment: { paymentMethod: 'BOLETO', installments: 1 } });
  expect(proposals()[1]).not.toHaveProperty('payment.creditCardPayment');
});

it('leads who goes back while the insurers are asked again to where the questions begin', async () => {
  await openPlans();
  await choosePlan();
  await chooseCard(REFUSED);
  await press('Confirmar');
  await screen.findByText('Não conseguimos confirmar seu pagamento com este cartão.');
  // Holds the insurers' answer, so that the loader is still open when the person goes back.
  const answer = backend.hold(SAVED);
  await press('Valeu, Tarvio!');
  await screen.findByText('Processando informações do veículo');
  // The loader is a modal, and the last layer is the one on top. `requestClose` is what Android's
  // back button triggers there.
  await fireEvent(screen.getAllByTestId('modal-layer').at(-1)!, 'requestClose');
  // `useAskInsurersAgain` has put the first page below the loader, so going back leads there and
  // not to the refused offer.
  expect(await screen.findByText('Coberturas disponíveis')).toBeOnTheScreen();
  answer.release();
  // Lets the released request finish, so that it doesn't run on into the next test.
  await waitFor(() => expect(queryClient.isMutating() + queryClient.isFetching()).toBe(0));
});

// The model of this vehicle's saved quotation is refused with the proposal, which ends as
// `wrongModel`. Only the model is chosen anew, and the other answers must go out unchanged.
it('lets a wrong model be mended, and asks with all else as it was', async () => {
  await openPlans('COT0J38');
  await choosePlan();
  await chooseBoleto();
  await press('Confirmar');
  await press('Cancelar contratação');
  await fireEvent.press(await screen.findByText('Fechar'));
  await press('Alterar modelo');
  // The refused model is no longer selected.
  await screen.findByRole('button', { name: /modelo\?: Escolha/ });
  expect(screen.getByRole('button', { name: 'Avançar' })).toBeDisabled();
  await press(/^Qual é o modelo\?/);
  await fireEvent.press(await screen.findByText('VOYAGE 1.6 MSI Flex 8V 4p'));
  await press('Avançar');

  await choosePlan();
  await chooseBoleto();
  await press('Confirmar');
  await screen.findByText('Seu pedido foi enviado para análise da seguradora');
  // The first plans came from a saved quotation, which is fetched with GET. The first POST is
  // therefore the one with the new model.
  const asked = backend.requests.find(({ path, method }) => method === 'POST' && path.endsWith('v1/quotation'));
  // The second version in the list is the one chosen above. Its value has to arrive both as
  // `fipeCode` and as `model`.
  const { value } = backend.db.fipe.COT0J38!.versions[1]!;
  expect(asked!.body).toMatchObject({
    partners: ['SUHAICAR'],
    data: {
      user: { birthDate: '18-04-1988' },
      mainDriver: { name: 'Caio Brandel', birthDate: '18-04-1988' },
      vehicle: { fipeCode: value, model: value },
    },
  });
});

/** The service handles the request or not, and then the connection breaks. */
const loseAnswer = (then: () => void) => {
  // Held first, so that the app is still waiting for its answer when the backend's data changes.
  const answer = backend.hold(PROPOSAL);
  backend.faults.push({ method: 'POST', path: PROPOSAL, status: 0, times: 1 });
  return async () => {
    await waitFor(() => expect(proposals()).toHaveLength(1));
    // Runs after the proposal has arrived and before the app learns that its answer is lost. Any
    // earlier, the check before sending would already meet the new order or the fault, and nothing
    // would be sent.
    then();
    answer.release();
  };
};

// Both cases lose the answer and differ in what the list of orders then says. In the first it has
// a new order for the vehicle, which counts as success. In the second it fails three times, so the
// app can't tell and must not invite the person to send again.
it.each([
  [
    'takes a proposal for made that the service has, though its answer got lost',
    (phone: string, vehicleId: number) => {
      backend.db.insurances[phone] = [{ id: 1, vehicleId, partner: 'SUHAICAR', status: 'NOVO' }];
    },
    'Seu pedido foi enviado para análise da seguradora',
  ],
  [
    'invites nobody to send again what may have arrived',
    () => void backend.faults.push({ method: 'GET', path: ORDERS, status: 503, times: 3 }),
    'Ainda não sabemos se o seu pedido chegou à seguradora',
  ],
])('%s', async (_, then, end) => {
  await openPlans();
  await choosePlan();
  await chooseBoleto();
  const { phone, lastVehicleId } = Object.values(backend.db.users)[0]!;
  const settle = loseAnswer(() => then(phone, lastVehicleId!));
  const button = await screen.findByRole('button', { name: 'Confirmar' });
  // Pressed twice on purpose: the second press must not send a second proposal, which the count
  // below checks.
  await fireEvent.press(button);
  await fireEvent.press(button);
  await settle();
  await screen.findByText(end);
  expect(proposals()).toHaveLength(1);
  // The document comes with the answer. As that got lost, there is none to open, even if the
  // proposal was made.
  expect(screen.queryByText('Ver proposta do seguro')).toBeNull();
});

it('takes an empty answer for none', async () => {
  await openPlans();
  await choosePlan();
  await chooseBoleto();
  // A status of 200 isn't enough. With an empty body the purchase ends as `unknown` and not as
  // `made`.
  backend.faults.push({ method: 'POST', path: PROPOSAL, status: 200, body: {}, times: 1 });
  await press('Confirmar');
  expect(await screen.findByText('Ainda não sabemos se o seu pedido chegou à seguradora')).toBeOnTheScreen();
});

it('sends nothing beside an order that goes on', async () => {
  await openPlans();
  await choosePlan();
  await chooseBoleto();
  const { phone, lastVehicleId: vehicleId } = Object.values(backend.db.users)[0]!;
  const order = { id: 1, vehicleId, partner: 'SUHAICAR', status: 'VISTORIA', planName: 'Plano Total' } as const;
  // Added after the plan was chosen, so that it is the check right before sending that has to find
  // it.
  backend.db.insurances[phone] = [order];
  await press('Confirmar');
  expect(await screen.findByText('Este veículo já tem um pedido de seguro')).toBeOnTheScreen();
  expect(screen.getByText(/Plano Total/)).toBeOnTheScreen();
  expect(proposals()).toHaveLength(0);
});

it('keeps all that was typed where nothing could be sent', async () => {
  await openPlans();
  await choosePlan();
  await chooseCard();
  // The request for the orders fails once, before anything is sent. The form stays as it is, and
  // the second 'Confirmar' works without any field being filled in again.
  backend.faults.push({ method: 'GET', path: ORDERS, status: 0, times: 1 });
  await press('Confirmar');
  await screen.findByText(/nada foi enviado. Confira sua conexão/);
  expect(proposals()).toHaveLength(0);
  await press('Confirmar');
  expect(await screen.findByText('Seu pedido foi enviado para análise da seguradora')).toBeOnTheScreen();
});

it('says that nobody insures the vehicle where the proposal fails', async () => {
  // This purchase ends as `failed`, which `endOf` reports. The expected message is kept out of the
  // test's output.
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  await openPlans();
  await choosePlan();
  // The simulated service turns this card down in another way than `REFUSED`, so the general error
  // page is shown and not the one about the card.
  await chooseCard('4556360000000446');
  await press('Confirmar');
  expect(await screen.findByText('No momento não conseguimos te atender!')).toBeOnTheScreen();
});

it('sells an offer to whom it was made for, whatever was answered since for another one', async () => {
  await openPlans();
  await press('Fazer outra cotação', 'link');
  await press(/^Estou de acordo/, 'checkbox');
  await press('Avançar');
  await answerQuestions();
  await press('Avançar');
  // From here on the form has another person's CPF, while the offer in the list is still the one
  // for the first person.
  await fireEvent.changeText(await screen.findByLabelText('Qual é o seu CPF?'), '11144477735');
  // Goes back page by page through the questions to the list of plans.
  for (let page = 0; page < 9; page++) await press('Voltar'); // oxlint-disable-line no-await-in-loop
  await choosePlan();
  await chooseBoleto();
  await screen.findByText('529.982.247-25');
  await press('Confirmar');
  await screen.findByText('Seu pedido foi enviado para análise da seguradora');
  // The CPF and the address must come from the answers kept with the offer, not from what was
  // typed last.
  expect(proposals()).toMatchObject([{ user: { cpf: '52998224725', address: { number: '1578' } } }]);
});

it('says that an offer has run out while it stood open, and asks for another', async () => {
  await openPlans();
  await press(/^Plano Essencial/);
  const { lastVehicleId } = Object.values(backend.db.users)[0]!;
  // Makes the saved quotation old while its details are open. `lookAgain` then lets the app
  // notice.
  backend.db.savedQuotations[lastVehicleId!]!.createdAt = '2020-01-01T12:00:00.000Z';
  await act(() => lookAgain(['getQuotationMultiInsurance']));
  await screen.findByText('Esta cotação expirou');
  await press('Fazer outra cotação');
  await choosePlan();
  expect(await screen.findByText('Escolha a forma de pagamento')).toBeOnTheScreen();
});

it('offers no longer what another window has had replaced, once it was refused', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  await openPlans();
  await choosePlan();
  await chooseBoleto();
  const { lastVehicleId } = Object.values(backend.db.users)[0]!;
  const { quotation } = backend.db.savedQuotations[lastVehicleId!]!;
  // The backend now knows other protocols than the app, as if the insurers had been asked again
  // elsewhere. The proposal with the old protocol is refused.
  for (const offer of quotation!.flatMap(({ quotations }) => quotations)) offer.protocol = `new ${offer.protocol}`;
  await press('Confirmar');
  expect(await screen.findByText('No momento não conseguimos te atender!')).toBeOnTheScreen();

  await fireEvent.press(screen.getAllByRole('button', { name: 'Fechar' })[0]!);
  await press(/^Tarvio Seguros/, 'link');
  // After the refusal the quotation has to be fetched anew. With a remembered one, the old
  // protocol would be sent and refused again.
  await takeUpQuotation();
  await choosePlan();
  await chooseBoleto();
  await press('Confirmar');
  expect(await screen.findByText('Seu pedido foi enviado para análise da seguradora')).toBeOnTheScreen();
});

type Saved = (typeof backend.db.savedQuotations)[string];

/**
 * Returns a function, so that the fault is added when its test runs and not when the table is
 * built. The status is 200 unless a case gives another, so `body: null` means a successful answer
 * without content. Nine times leaves room for repeated requests.
 */
const fail = (fault: object) => () =>
  void backend.faults.push({ method: 'GET', path: SAVED, times: 9, status: 200, ...fault });

// Each case makes the saved quotation unusable, either by a fault on its request or by a change to
// its data.
it.each([
  ['none is known', fail({ status: 404 })],
  ['it can’t be fetched', fail({ status: 500 })],
  ['it says nothing', fail({ body: null })],
  ['it has run out', (saved: Saved) => void (saved.createdAt = '2020-01-01T12:00:00.000Z')],
  ['whoever had the vehicle before asked for it', ({ params }: Saved) => void (params.data.user.phone = '11911112222')],
])('begins with the questions where no quotation can be taken up: %s', async (_, change) => {
  const { lastVehicleId } = await signIn({ plate: 'COT9I37' });
  change(backend.db.savedQuotations[lastVehicleId!]!);
  await mount('MultiInsuranceStackScreen');
  await press('Cotar seguro');
  // 'Cotar seguro' must lead straight to the questions. With a usable quotation, a drawer with
  // 'Trocar informações' would open over the first page instead.
  await waitFor(() => expect(screen.queryByText('Coberturas disponíveis')).toBeNull());
  expect(screen.queryByText('Trocar informações')).toBeNull();
});

it('finds whom a saved quotation is for, though the app ends while its answers are changed', async () => {
  await signIn({ plate: 'COT9I37' });
  await mount('MultiInsuranceStackScreen');
  await press('Cotar seguro');
  await press('Trocar informações');
  await press(/^Estou de acordo/, 'checkbox');
  await press('Avançar');
  await press('Só para passear', 'radio');
  // Ends the app in the middle of the questions, before the page with the personal data.
  await cleanup();
  // Opens the later page directly. Its fields can't come from the lost form, so they must be
  // filled in from the saved quotation.
  await mount('MultiInsuranceStackScreen', { screen: 'MultiInsurancePersonalInfo' });
  expect(await screen.findByLabelText('Qual é o seu CPF?')).toHaveDisplayValue('529.982.247-25');
  expect(screen.getByLabelText('Qual seu nome completo?')).toHaveDisplayValue('Caio Brandel');
  expect(screen.getByLabelText('Qual é sua data de nascimento?')).toHaveDisplayValue('18/04/1988');
});

it('waits for the insurers, whoever asks them first, and tells both reports of their plans', async () => {
  const begin = new Date().toISOString();
  // The first check of the vehicle fails, so the page opens only after 'Tentar de novo'. The event
  // for its opening must still be sent just once to each report.
  backend.faults.push({ method: 'GET', path: '/vehicle-insurance-service/v2/eligibility', status: 400, times: 1 });
  await signIn({ plate: 'COT9I37' });
  await mount('MultiInsuranceStackScreen');
  await press('Tentar de novo');
  await screen.findByText('Coberturas disponíveis');
  const opening = { event: 'Multi_Seguros_Visualizou_Proposta_de_valor' };
  await Promise.all(['amplitude', 'braze'].map((service) => expectEvent(service, opening)));
  const { amplitude, braze } = backend.events as Record<string, { event?: string; time?: string }[]>;
  // Late events of other tests may arrive now.
  const told = [...amplitude!, ...braze!].filter(({ event, time = '' }) => event === opening.event && time >= begin);
  expect(told).toHaveLength(2);
  await openPlans();
  await expectEvent('amplitude', {
    event: 'Multi_Seguros_Visualizou_Cotação',
    properties: { tipoDeVeiculo: 'CARRO', 'Botão Whatsapp': false, Tela: 'Planos' },
  });
  // The property's name is the one that `pricesOf` puts together from the plan's title and its
  // partner.
  await expectEvent('braze', {
    event: 'Multi_Seguros_Visualizou_Cotação',
    properties: expect.objectContaining({ NOME_PLANO_ESSENCIAL_SUHAICAR: 'Roubo e furto, com assistência 24h' }),
  });
});

it('sells nothing once the answers that an offer hangs on have gone', async () => {
  await openPlans();
  // Opens the list of plans directly in a newly mounted app. Without the answers, the first page
  // must appear and no offer may be shown.
  await mount('MultiInsuranceStackScreen', { screen: 'MultiInsuranceQuotationScreen' });
  expect(await screen.findByText('Coberturas disponíveis')).toBeOnTheScreen();
  expect(screen.queryByText('Plano Essencial')).toBeNull();
});

it('lists the plans also where one has no title', async () => {
  const { lastVehicleId } = await signIn({ plate: 'COT9I37' });
  const [, complete] = backend.db.savedQuotations[lastVehicleId!]!.quotation!;
  // Only the second group loses its title, since `takeUpQuotation` waits for the first one's. Both
  // prices must still be listed.
  Object.assign(complete!, { sectionTitle: null });
  await mount('MultiInsuranceStackScreen');
  await takeUpQuotation();
  expect(screen.getAllByText('por mês')).toHaveLength(2);
});

it.each([
  ['JUS7G35', 'No momento não conseguimos te atender!'],
  ['APO8H36', 'Este veículo já tem seguro'],
])('asks nothing where nobody insures the vehicle, and says why: %s', async (plate, why) => {
  await signIn({ plate });
  await mount('MultiInsuranceStackScreen');
  expect(await screen.findByText(why)).toBeOnTheScreen();
});

it('knows the order after a reload, also before its answer comes', async () => {
  await openPlans();
  await choosePlan();
  await chooseBoleto();
  // Keeps the proposal without an answer while the app is closed and opened again.
  const answer = backend.hold(PROPOSAL);
  await press('Confirmar');
  await waitFor(() => expect(proposals()).toHaveLength(1));
  await screen.unmount();
  // Clearing the cache as well makes this like a reload: what the app still knows about the
  // proposal must have been stored elsewhere.
  queryClient.clear();
  await mount('MultiInsuranceStackScreen');
  // While the answer is out, the page says that the order is being confirmed. Once it is released,
  // the order itself is found.
  await screen.findByText('Estamos confirmando seu pedido de seguro');
  answer.release();
  await screen.findByText('Este veículo já tem um pedido de seguro');
  await press('Ver meus pedidos');
  expect(await screen.findByRole('button', { name: /^Seguro Suhai/ })).toBeOnTheScreen();
});

it('tells of an order that the insurer lists late until it does', async () => {
  await openPlans();
  await choosePlan();
  await chooseBoleto();
  // The list of orders finds nothing for as long as this fault stays, though the proposal gets a
  // good answer.
  backend.faults.push({
    method: 'GET',
    path: '/vehicle-insurance-service/v2/insurance/phone/*',
    status: 404,
    times: Infinity,
  });
  await press('Confirmar');
  await screen.findByText('Seu pedido foi enviado para análise da seguradora');
  await screen.unmount();
  queryClient.clear();
  await mount('OrdersList');
  expect(await screen.findByText(/^Seu pedido de seguro foi enviado/)).toBeOnTheScreen();
  // Empties the shared array in place, which ends the endless fault. After the next fetch the
  // insurer's own entry must replace the app's notice, so that the order isn't shown twice.
  backend.faults.length = 0;
  await act(() => renew(['getAllInsurancesSuhai']));
  expect(await screen.findByRole('button', { name: /^Seguro Suhai/ })).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(/^Seu pedido de seguro foi enviado/)).toBeNull());
});

it('offers the ways to pay that the person’s group gets', async () => {
  // Set before `openPlans` mounts the app. For this group only the boleto may be offered, and the
  // card's button must be missing.
  await setRemoteValues({ test_abc_checkout_suhai: { test: true, value: 'Boleto' } });
  await openPlans();
  await choosePlan();
  expect(await screen.findByRole('button', { name: 'Boleto. Em até 10x' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Cartão de crédito/ })).toBeNull();
});
