import { expectEvent, press } from '@test/actions';
import { backend, fetchFromBackend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { act, screen, waitFor } from '@testing-library/react-native';

import type { JustosQuotation } from '@/api/insurance/justos';
import { findPaidJustos, openJustosPlan } from '@/api/insurance/justosPayments';
import { lookAgain, queryClient } from '@/api/queryClient';
import { getMMKVInstance } from '@/platform/fastStore';

const SERVICE = '/vehicle-insurance-service/v1/justos';

const proposals = () => backend.requests.filter(({ path }) => path === `${SERVICE}/proposal`);

/** Pays the first policy on Justos's own page. */
const pay = () => fetchFromBackend('/outside/justos/7001', { method: 'POST' });

/** Uses the vehicle's quotation, and accepts the contract for a plan. */
const openPlan = async () => {
  await signIn({ plate: 'JUS1K39' });
  await mount('JustosStack', { screen: 'JustosPricing' });
  await press(/^Completo/, 'link');
};

const accept = async () => {
  await press('Ir para pagamento');
  await press('Aceitar e continuar');
};

it('buys a plan of the saved quotation once, however often the payment is left', async () => {
  backend.faults.push({ method: 'POST', path: `${SERVICE}/proposal`, status: 0, times: 1 });
  await openPlan();
  await accept();
  await screen.findByText('Não conseguimos abrir o pagamento, e nada foi cobrado. Tente de novo.');
  await accept();
  await screen.findByTestId('web-view');

  await press('Voltar');
  await screen.findByText('Estamos confirmando o seu pagamento');
  await press('Voltar ao pagamento');
  await press('Voltar');
  await press('Fechar');

  // The same plan has the same page. Then it is paid after all, in another window.
  await press(/Seguro Justos/, 'link');
  await press(/^Completo/, 'link');
  await accept();
  await press('Voltar');
  await press('Fechar');
  await press(/Seguro Justos/, 'link');
  await press(/^Completo/, 'link');
  await pay();
  await accept();
  expect(await screen.findByText('Você tem 48h para fazer a vistoria')).toBeOnTheScreen();
  expect(proposals()).toHaveLength(2);
  await expectEvent('braze', { event: 'Pagamento confirmado Justos' });
});

it('opens no other payment before the person has said that they didn’t pay', async () => {
  await openPlan();
  await accept();
  await press('Voltar');
  await press('Fechar');
  await press(/Seguro Justos/, 'link');
  await press(/^Total/, 'link');
  await accept();
  await screen.findByText('Você já pagou o seguro deste carro?');
  expect(screen.queryByTestId('web-view')).toBeNull();
  await press('Não');
  expect(await screen.findByTestId('web-view')).toBeOnTheScreen();
  expect(proposals()).toHaveLength(2);

  // Now Justos no longer knows either of them.
  await press('Voltar');
  backend.db.justosPolicies = {};
  backend.db.none = '204';
  await press('Fechar');
  await press(/Seguro Justos/, 'link');
  await press(/^Total/, 'link');
  await accept();
  await press('Sim');
  expect(await screen.findByText('A Justos não encontrou o seu pagamento')).toBeOnTheScreen();
});

/** Deletes the data that a browser loses when its last window closes. */
const endSession = () => {
  const store = getMMKVInstance();
  for (const key of store.getAllKeys().filter((one) => one.startsWith('session.'))) store.remove(key);
};

it('leads whoever has lost the way back to a payment to the plans, and asks them there', async () => {
  await openPlan();
  await accept();
  await screen.findByTestId('web-view');
  await screen.unmount();
  endSession();
  await mount('JustosStack', { screen: 'JustosPoolingResultScreenAfterWebView' });
  await press('Ver planos');
  await press(/^Completo/, 'link');
  await accept();
  await press('Não');
  expect(await screen.findByTestId('web-view')).toBeOnTheScreen();
});

it.each(['Home', 'ServicesScreen'] as const)('tells on %s who closed the app while they paid', async (tab) => {
  await openPlan();
  await accept();
  await screen.findByTestId('web-view');
  await screen.unmount();
  queryClient.clear();
  await pay();
  if (tab === 'Home') {
    endSession();
    backend.db.quotations = {};
  }
  await mount('TabOutlet', { screen: tab });
  expect(await screen.findByText('Você tem 48h para fazer a vistoria')).toBeOnTheScreen();
  const [phone] = Object.keys(backend.db.users);
  await waitFor(async () => expect(await findPaidJustos(phone!)).toBeNull());

  // Until the inspection, the person can return to this page.
  backend.db.insurances[phone!]![0]!.paidAt = new Date(Date.now() - 30 * 3_600_000).toISOString();
  await act(() => lookAgain(['getAllInsurancesSuhai']));
  await press('Fechar');
  await press(/^Seguro Justos/, 'link');
  expect(await screen.findByText('Você tem 18h para fazer a vistoria')).toBeOnTheScreen();
  await mount('JustosStack');
  expect(await screen.findByText('Você tem 18h para fazer a vistoria')).toBeOnTheScreen();
});

it('opens no page that isn’t secure', async () => {
  const body = { vehiclePolicyId: 1, paymentUrl: 'http://justos.exemplo/pagar' };
  backend.faults.push({ method: 'POST', path: `${SERVICE}/proposal`, status: 200, body, times: 1 });
  await openPlan();
  await accept();
  expect(await screen.findByText(/^Não conseguimos abrir o pagamento/)).toBeOnTheScreen();
});

it('shows the prices of today where the offer was replaced in another window', async () => {
  await openPlan();
  const [former] = Object.values(backend.db.quotations) as [JustosQuotation];
  former.quoteId = 'new';
  for (const plan of former.plans) plan.price = 999;
  await accept();
  await screen.findByText(/^A Justos não aceitou esta oferta, e nada foi cobrado/);
  await press('Voltar');
  await screen.findAllByLabelText('R$ 999,00 mensais');
  await press(/^Completo/, 'link');
  await accept();
  expect(await screen.findByTestId('web-view')).toBeOnTheScreen();
});

it('takes what was paid for another vehicle for no payment of this one', async () => {
  await openPlan();
  const [phone] = Object.keys(backend.db.users);
  backend.db.justosPolicies[7001] = { phone: phone!, vehicleId: 1, plan: 'Total', price: 200, paid: true };
  const plan = { coveragesSelected: {}, price: 200, quoteId: 1, token: 'outro' };
  const reply = { vehiclePolicyId: 7001, paymentUrl: 'https://exemplo.com' };
  backend.faults.push({ method: 'POST', path: `${SERVICE}/proposal`, status: 200, body: reply, times: 1 });
  await openJustosPlan(1, plan, phone!);
  await accept();
  expect(await screen.findByTestId('web-view')).toBeOnTheScreen();
});

it('follows the payment, over a passing failure, and shows what comes next', async () => {
  await openPlan();
  jest.useFakeTimers();
  await accept();
  await screen.findByTestId('web-view');
  backend.faults.push({ method: 'GET', path: `${SERVICE}/proposal/payment`, status: 503, times: 2 });
  await pay();
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  jest.useRealTimers();
  expect(await screen.findByText('Você tem 48h para fazer a vistoria')).toBeOnTheScreen();
});

it.each([
  ['Esta cotação expirou', { createdAt: '2020-01-01T12:00:00.000Z' }],
  ['Não encontramos uma cotação', { quoteId: undefined }],
])('%s: another one is offered', async (title, changes) => {
  const { lastVehicleId } = await signIn({ plate: 'JUS1K39' });
  Object.assign(backend.db.quotations[lastVehicleId!]!, changes);
  await mount('JustosStack', { screen: 'JustosPricing' });
  await screen.findByText(title);
  await press('Fazer outra cotação');
  expect(await screen.findByText('Conte mais sobre você')).toBeOnTheScreen();
});

it('shows the plans where Justos writes its numbers as texts', async () => {
  const { lastVehicleId } = await signIn({ plate: 'JUS1K39' });
  const quotation = backend.db.quotations[lastVehicleId!] as JustosQuotation;
  const plans = quotation.plans.map((plan) => ({ ...plan, price: '999.00', deductible: '2500.00' }));
  Object.assign(quotation, { fipePricePercentageCovered: '100', plans });
  await mount('JustosStack', { screen: 'JustosPricing' });
  await press(/^Completo/, 'link');
  expect(await screen.findByText(/franquia de R\$\s2\.500,00/)).toBeOnTheScreen();
});

it('says that a quotation has run out while a plan of it stood open', async () => {
  await openPlan();
  jest.useFakeTimers({ now: Date.now() + 7 * 86_400_000, advanceTimers: true });
  await act(() => lookAgain(['useQuotationInsuranceJustos']));
  expect(await screen.findByText('Esta cotação expirou')).toBeOnTheScreen();
  jest.useRealTimers();
});
