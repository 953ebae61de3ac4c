/*
 * Drives the mounted screens from the offers to a sent proposal against a simulated backend.
 * `chooseOffer` starts every test, and `confirm` presses the send button, again for another try
 * where needed. In between, a test plants faults, loans or held requests, and it has to do so
 * before the press that should meet them. The checks look at what the person sees and at the
 * requests that `sent` filters out.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { expectErrors } from '@test/errors';
import { type Applicant, fillIn } from '@test/fillIn';
import { haveLoan, signInWithSimulation } from '@test/loans';
import { mount } from '@test/mount';
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { LOAN, toListedLoan } from '@/api/loans/listedLoan';
import { confirmProposals } from '@/api/openProposals';
import { queryClient, renew } from '@/api/queryClient';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';

// Several tests make posts to this service fail on purpose, so errors that match are declared as
// expected.
expectErrors(/POST \/refi-service/);

const PROPOSALS = '/refi-service/v1/refi/creditas';
/**
 * The path must match exactly, so requests below it, such as the one for the professions, aren't
 * counted. As a function it reads the list anew at each call.
 */
const sent = () => backend.requests.filter(({ method, path }) => method === 'POST' && path === PROPOSALS);

/** Chooses Creditas's offer for 48 months. */
const chooseOffer = async (professionalStatus = 'ASSALARIADO') => {
  const user = await signInWithSimulation();
  // This has to happen before mounting, so that the first load already has it. "LIBERAL" brings up
  // the questions about work, while the default goes straight to the confirmation.
  backend.db.simulations[0]!.simulationPayload.user.professionalStatus = professionalStatus;
  await mount('MultiRefiStack', { screen: 'MultiRefiQuotations' });
  await press('48x', 'radio');
  await press(/^Creditas: 48 parcelas/);
  await press('Escolher proposta');
  return user;
};

/**
 * The heading stays after a failed try, so the same helper also serves for sending again.
 */
const confirm = async () => {
  await screen.findByText('Confirme as informações');
  await press('Avançar');
};

it('sends what shows, and leads to where the proposal is followed', async () => {
  // An old answer from when the person was self-employed.
  MMKVAccessInterface.set(MMKVAutoFillKeys.jobTitle, 'Eletricista', '52998224725');
  const { phone, lastVehicleId } = await chooseOffer();
  expect(await screen.findByText(/^48x de/)).toBeOnTheScreen();
  expect(screen.getByText('R$ 20.000,00')).toBeOnTheScreen();
  expect(screen.getByText('HILUX SRV')).toBeOnTheScreen();
  expect(await screen.findByText('São Paulo / SP')).toBeOnTheScreen();
  // The profession saved above must not show up for an employee: `proposalOf` skips the answers
  // about work and sends an empty string, as the body below confirms.
  expect(screen.queryByText('Profissão')).toBeNull();
  // The box starts ticked, so a single press leads to `whatsApp: false` in the body.
  await press('Receber comunicação por WhatsApp.', 'checkbox');
  // If there is no loan yet, the loan service may answer with an error.
  backend.faults.push({ method: 'GET', path: `/refi-service/v1/refi/phone/${phone}`, status: 500, times: 1 });
  await confirm();

  expect(await screen.findByText('Analisando sua proposta')).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
  // `toMatchObject` checks only the fields listed here and lets others pass. The term of 48 and
  // the amount of 20,000 are the figures found on the screen before.
  expect(sent()[0]!.body).toMatchObject({
    data: {
      purpose: 'DEBTS_PAYMENT',
      borrower: { cpf: '52998224725', jobTitle: '', monthlyIncome: 6000, optIns: { whatsApp: false } },
      collateral: { licensePlate: 'EMP1A29', modelVersion: 'HILUX SRV', borrowerVehicleOwner: 'proprio' },
      conditions: { installment: { term: 48 } },
      intendedCredit: { amount: 20_000 },
    },
    extraInfos: { vehicleId: lastVehicleId },
  });
  expect(backend.db.loans[phone]).toMatchObject({ partner: 'CREDITAS', status: 'NOVO', installment: 48 });
});

it('asks those who work for themselves for their profession, the frequent ones on top', async () => {
  // Only the first request for the professions fails, so the retry button must be enough to get
  // the list.
  backend.faults.push({ method: 'GET', path: `${PROPOSALS}/jobTitles`, status: 500, times: 1 });
  await chooseOffer('LIBERAL');
  await press('Tentar de novo');
  await press(/^Qual a sua profissão/);
  expect(await screen.findByText('Mais frequentes')).toBeOnTheScreen();
  // A string matches the whole text, so "Motorista de Aplicativo" doesn't count. One hit proves
  // that the profession at the top was taken out of the full list.
  expect(screen.getAllByText('Motorista')).toHaveLength(1);
  await fireEvent.press(screen.getByText('Eletricista'));
  // One of the two required answers is still missing.
  expect(await screen.findByRole('button', { name: 'Avançar' })).toBeDisabled();
  await press(/^Há quanto tempo/);
  await fireEvent.press(await screen.findByText('Mais de 10 anos'));
  await press('Avançar');

  expect(await screen.findByText('Mais de 10 anos')).toBeOnTheScreen();
  await confirm();
  await waitFor(() => expect(sent()).toHaveLength(1));
  // The screen shows the label "Mais de 10 anos", but the key from `mapTimeOfEmployment` is what
  // goes out.
  expect(sent()[0]!.body).toMatchObject({
    data: { borrower: { jobTitle: 'Eletricista', timeOfEmployment: 'MORE_THAN_TEN_YEARS' } },
  });
});

/**
 * The CPF differs from that of the signed-in person, which matters because saved answers are kept
 * by CPF.
 */
const joao = { name: 'João Lima', cpf: '11144477735', email: 'joao@exemplo.com', birthDate: '05051970' } as Applicant;

// Each row brings a second person into the simulation after the first one has answered: once by
// going back through the form, once by changing the backend's record and reloading it.
it.each([
  [
    'with other answers',
    async () => {
      await press('Voltar');
      await press('Voltar');
      await press('Alterar dados');
      await fillIn(joao);
      await screen.findByText('Conte mais sobre você');
      await press(/situação profissional/);
      // This is another kind of work for which Creditas asks, so the two questions come up again.
      await press('Autônomo', 'radio');
      await fillIn(joao);
      await screen.findByText(/será usado como garantia/);
      await fillIn(joao);
      await fillIn(joao, 'Simular');
      await press(/^Creditas: /);
      await press('Escolher proposta');
    },
  ],
  [
    'in another window',
    async () => {
      // Only the CPF changes; the kind of work stays "LIBERAL", so the person remains on the same
      // questions.
      backend.db.simulations[0]!.simulationPayload.user.cpf = joao.cpf;
      await act(() => renew(['SimulationV3']));
    },
  ],
])('asks for the work of each person for whom somebody simulates: %s', async (_, simulateForJoao) => {
  await chooseOffer('LIBERAL');
  await press(/^Qual a sua profissão/);
  await fireEvent.press(await screen.findByText('Eletricista'));
  await press(/^Há quanto tempo/);
  await fireEvent.press(await screen.findByText('Mais de 10 anos'));
  await simulateForJoao();
  // The placeholders are back, so nothing of the first person's answers was carried over.
  expect(await screen.findByRole('button', { name: /^Qual a sua profissão\?: Ex/ })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /^Há quanto tempo.*: Escolha/ })).toBeOnTheScreen();
  // The first person's answer is still stored under their own CPF: it was left out for the second
  // person, not deleted.
  expect(MMKVAccessInterface.get(MMKVAutoFillKeys.jobTitle, '52998224725')).toBe('Eletricista');
});

it('takes only the lender’s own refusal for one: after a failure all is there for another try', async () => {
  await chooseOffer();
  // This fault hits the look for an existing loan, which comes before the post. So even a 403 here
  // counts as a passing failure, and nothing is sent.
  backend.faults.push({ method: 'GET', path: '/refi-service/v1/refi/phone/*', status: 403, times: 1 });
  await confirm();
  expect(await screen.findByText(/tente de novo em instantes/)).toBeOnTheScreen();
  expect(sent()).toHaveLength(0);
  // A 400 to the post itself gives a different message, but the form stays and `confirm` can press
  // again.
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 400, times: 1 });
  await confirm();
  expect(await screen.findByText(/Esta oferta pode ter mudado/)).toBeOnTheScreen();
  // Of the statuses tried here, only 422 ends in the refusal screen, by way of `onRefused`.
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 422, times: 1 });
  await confirm();
  expect(await screen.findByText('Crédito não liberado')).toBeOnTheScreen();
});

it('leads from an offer that is gone to those that there are', async () => {
  await chooseOffer();
  await screen.findByText('Confirme as informações');
  // A simulation in another window has replaced this one.
  const { offers } = backend.db.simulations[0]!.simulationResponse!;
  // The offers are changed in place after the confirmation took its copy. The screen still has
  // 20,000, while the backend now knows only 30,000 in 48 instalments of 999.
  for (const { offer } of offers[48]!) Object.assign(offer, { loanAmount: 30_000, installmentAmount: 999 });
  await confirm();
  await screen.findByText(/volte e escolha a oferta de novo/);
  await press('Voltar');
  await press('Voltar');
  // The new price shows that the offers were loaded again and didn't come from the old simulation.
  expect(await screen.findByRole('button', { name: 'Creditas: 48 parcelas de R$ 999,00' })).toBeOnTheScreen();
});

// In both rows the post reaches the backend but its answer is useless; status 0 means that none
// came at all.
it.each([
  ['an empty answer', 200, {}],
  ['no answer', 0, undefined],
])('finds a proposal that was made, though all that came was %s', async (_, status, body) => {
  const { phone } = await chooseOffer();
  // A refused loan with id 1 is known from the start. The search after the lost answer must not
  // take it for the new proposal.
  queryClient.setQueryData(['creditas', phone], haveLoan(phone, { partner: 'CREDITAS', id: 1 }, ['deny']));
  backend.faults.push({ method: 'POST', path: PROPOSALS, status, body, times: 1 });
  // Holding the post gives the test time to put loan 2 in place while the request is still under
  // way.
  const lost = backend.hold(PROPOSALS);
  await confirm();
  await waitFor(() => expect(sent()).toHaveLength(1));
  haveLoan(phone, { partner: 'CREDITAS', id: 2 });
  // The app looks for the loan once. All later requests get no answer.
  let looks = 0;
  // The getter runs each time the hold is read, which makes it a counter. The first look is let
  // through at once; from the second on, the promise never settles. What the app learned from one
  // look must therefore be enough.
  backend.holds.push({
    path: `/refi-service/v1/refi/phone/${phone}`,
    get released() {
      looks += 1;
      return looks > 1 ? new Promise<void>(() => undefined) : Promise.resolve();
    },
  });
  lost.release();
  expect(await screen.findByText('Analisando sua proposta')).toBeOnTheScreen();
  // The former proposal was refused.
  await act(() => new Promise((done) => setTimeout(done)));
  // The check is repeated after a turn of the event loop, because a late jump to the refusal
  // screen, caused by loan 1, would show only then.
  expect(screen.getByText('Analisando sua proposta')).toBeOnTheScreen();
  // The proposal was found, not sent a second time.
  expect(sent()).toHaveLength(1);
});

it('sends nothing beside another loan, and leads to that, as where it was made in another window', async () => {
  const { phone } = await chooseOffer();
  await screen.findByText('Confirme as informações');
  // The loan appears after the confirmation has opened, so the app can learn of it only by asking
  // again when the button is pressed.
  haveLoan(phone, { partner: 'BV', amount: 18_000, installment: 48 });
  await confirm();
  expect(await screen.findByText('Você já tem um pedido de empréstimo')).toBeOnTheScreen();
  // `\s` accepts an ordinary space and the non-breaking one that currency formats often put after
  // the symbol.
  expect(screen.getByText(/Banco BV, R\$\s18\.000,00 em 48x/)).toBeOnTheScreen();
  expect(sent()).toHaveLength(0);
  await press('Ver meus pedidos');
  expect(await screen.findByRole('button', { name: /^Empréstimo com garantia/ })).toBeOnTheScreen();
});

it('says that only the former answers went out where somebody corrects them after a failure', async () => {
  // The imported array is changed in place, so the code that shares it sees the zeros and looks
  // for the loan without waiting.
  PAUSES_BEFORE_LOOKS.fill(0);
  const { phone, lastVehicleId: vehicleId } = await chooseOffer();
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 500, times: 1 });
  await confirm();
  await screen.findByText(/O que você preencheu continua aqui/);
  // The vehicle, amount and term equal those of the failed try, so this loan fits its terms. It is
  // added only after the failure has shown.
  haveLoan(phone, { partner: 'CREDITAS', vehicleId, amount: 20_000, installment: 48 });
  // The consent is part of `borrower`, and so of the `answers` given to `propose`, but not of the
  // `terms`. The loan therefore fits the offer but not the answers now on the screen.
  await press('Receber comunicação por WhatsApp.', 'checkbox');
  await confirm();
  expect(await screen.findByText('Sua proposta anterior chegou')).toBeOnTheScreen();
  expect(screen.getByText(/com os dados daquele envio: Creditas, R\$\s20\.000,00 em 48x/)).toBeOnTheScreen();
  // The corrected answers were not posted; the one request is the failed first try.
  expect(sent()).toHaveLength(1);
});

it('shows a proposal among the orders that nobody could tell of at first', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  const { phone } = await chooseOffer();
  // No answer comes and no loan exists yet, so the app can tell neither success nor failure.
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 0, times: 1 });
  await confirm();
  expect(await screen.findByText('Estamos confirmando sua proposta')).toBeOnTheScreen();
  await press('Ver meus pedidos');
  expect(await screen.findByText(/^Estamos confirmando sua proposta de empréstimo: Creditas/)).toBeOnTheScreen();
  expect(screen.queryByText(/^Nenhum pedido/)).toBeNull();

  // The loan turns up only now. The order list has to find it by itself and then drop the notice,
  // or the same proposal would show twice.
  haveLoan(phone, { partner: 'CREDITAS' });
  expect(await screen.findByRole('button', { name: /^Empréstimo com garantia/ })).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(/^Estamos confirmando/)).toBeNull());
});

it('says that a proposal never arrived until the person has answered, also where the loan service tells by a failure that there is none', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  const { phone } = await chooseOffer();
  // The post gets no answer, and each look for the loan fails as well. With `Infinity` the
  // failures never run out, so the app has to settle the matter by time.
  backend.faults.push(
    { method: 'POST', path: PROPOSALS, status: 0, times: 1 },
    { method: 'GET', path: `/refi-service/v1/refi/phone/${phone}`, status: 500, times: Infinity },
  );
  await confirm();
  await press('Ver meus pedidos');
  await screen.findByText(/^Estamos confirmando sua proposta de empréstimo: Creditas/);

  // The time is worked out before `Date.now` is replaced, so the replacement doesn't call itself.
  // The clock jumps 100 seconds ahead, while timers run on as usual.
  const later = Date.now() + 100_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  // Looking again makes the app compare the proposal's age with the new time.
  await act(() => renew(['creditas']));
  expect(await screen.findByText(/^Sua proposta de empréstimo não foi confirmada: Creditas.*48x/)).toBeOnTheScreen();
  await press('Voltar');
  expect(await screen.findByRole('heading', { name: 'Serviços' })).toBeOnTheScreen();
  // Leaving the orders doesn't dismiss the notice; it follows to the services until "Entendi" is
  // pressed.
  expect(await screen.findByText(/^Sua proposta de empréstimo não foi confirmada/)).toBeOnTheScreen();
  await press('Entendi', 'link');
  await waitFor(() => expect(screen.queryByText(/não foi confirmada/)).toBeNull());
});

it('says at the offers, too, that a proposal never arrived, and advises nothing that another loan rules out', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  const { phone } = await chooseOffer();
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 0, times: 1 });
  await confirm();
  await screen.findByText('Estamos confirmando sua proposta');
  const later = Date.now() + 100_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  await cleanup();
  // With the screens unmounted and the query cache empty, the notice can only come from what was
  // kept outside that cache, as after a restart of the app.
  queryClient.clear();
  await mount('MultiRefiStack', { screen: 'MultiRefiQuotations' });
  expect(await screen.findByText('Sua proposta não foi confirmada')).toBeOnTheScreen();

  await cleanup();
  await mount('OrdersList');
  // The `$` pins the end of the text: with no other loan, the advice is to send another proposal.
  // Once the loan below exists, the text must end differently.
  expect(await screen.findByText(/^Sua proposta de empréstimo não foi confirmada.* envie outra\.$/)).toBeOnTheScreen();
  // It was made from another device.
  haveLoan(phone, { partner: 'BV' });
  await act(() => renew(['creditas']));
  expect(
    await screen.findByText(/^Sua proposta de empréstimo não foi confirmada.* Nada foi contratado com ela\.$/),
  ).toBeOnTheScreen();

  await cleanup();
  // Without the other loan, a new proposal is possible again, so "Continuar" has to lead on to the
  // offers.
  delete backend.db.loans[phone];
  queryClient.clear();
  await mount('MultiRefiStack', { screen: 'MultiRefiQuotations' });
  await press('Continuar');
  expect(await screen.findByText('Ofertas encontradas')).toBeOnTheScreen();
});

it('shows a proposal that another window has heard of first', async () => {
  PAUSES_BEFORE_LOOKS.fill(0);
  const { phone } = await chooseOffer();
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 0, times: 1 });
  await confirm();
  await press('Ver meus pedidos');
  await screen.findByText(/^Estamos confirmando sua proposta de empréstimo: Creditas/);
  // A look still under way could find the loan added below by itself. Waiting until no query runs
  // rules that out.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  const loan = toListedLoan(haveLoan(phone, { partner: 'CREDITAS' }));
  // This plays the part of the other window, which has found the loan and records it. Only
  // 'openProposals' is renewed afterwards, so the order must appear from that record.
  await confirmProposals(LOAN, () => [loan], Date.now());
  await act(() => renew(['openProposals']));
  expect(await screen.findByRole('button', { name: /^Empréstimo com garantia/ })).toBeOnTheScreen();
});
