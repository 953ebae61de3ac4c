import { press } from '@test/actions';
import { backend } from '@test/backend';
import { hurryPayments, openCheckout } from '@test/checkout';
import { prepareReturn, setClock } from '@test/comeBack';
import { type Applicant, fillIn } from '@test/fillIn';
import { mount, openApp } from '@test/mount';
import { createWorld, type World } from '@test/randomWalk';
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import { queryClient } from '@/api/queryClient';
import { asyncStore } from '@/platform/asyncStore';
import { deviceMemory } from '@/platform/autofill/keptOnPhones';
import { credentialStore } from '@/platform/credentialStore';
import { deviceKeys } from '@/platform/deviceKeys';
import { getMMKVInstance } from '@/platform/fastStore';
import { type Kept, person } from '@/platform/kept';
import { forgetLeftData, OPEN_PAYMENTS } from '@/platform/personState';
import { store } from '@/store/store';
import { verifyUser } from '@/store/user/actions';
import { maybeJSONParse } from '@/utils/json';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

import { lenders } from '../../backend/seed/loans';

/**
 * Two people take turns at one device, and days go by. They ask for loans and insurance for themselves and for a friend.
 * After each step, all that the app shows, sends and keeps has to be about its person, and true on that day. Whatever is
 * sent holds the data of one person.
 */

const people = [
  {
    id: 'ana',
    phone: '11911110001',
    plate: 'ABC1D23',
    name: 'Ana Lima',
    cpf: '11144477735',
    email: 'ana@exemplo.com',
    birthDate: '01021981',
    mother: 'Olga Lima',
    document: '10000000001',
    account: '7100001',
    friend: {
      name: 'João Prado',
      cpf: '39053344705',
      email: 'joao@exemplo.com',
      birthDate: '02031982',
      mother: 'Vera Prado',
      document: '20000000002',
      account: '7200002',
    },
  },
  {
    id: 'bia',
    phone: '21922220002',
    plate: 'MUL4T04',
    name: 'Bia Rocha',
    cpf: '22233344405',
    email: 'bia@exemplo.com',
    birthDate: '03041983',
    mother: 'Rosa Rocha',
    document: '30000000003',
    account: '7300003',
    friend: {
      name: 'Rita Campos',
      cpf: '11122233396',
      email: 'rita@exemplo.com',
      birthDate: '04051984',
      mother: 'Nair Campos',
      document: '40000000004',
      account: '7400004',
    },
  },
];
type Somebody = (typeof people)[number];

const comeBack = prepareReturn();

/** The app ends and opens again. Only what the device has stored is left. */
const endApp = async () => {
  await cleanup();
  queryClient.clear();
  store.dispatch({ type: 'LOGOUT_SUCCESS' });
};

const fill = async (label: string, text: string) => {
  await fireEvent.changeText(await screen.findByLabelText(label), text);
};

const isHome = ({ name }: Somebody) => screen.findByText(`Oi ${name.split(' ')[0]}, tudo certo?`);

/** The former person left without signing out: their sign-in has expired, or all windows were closed. */
const signIn = async (one: Somebody, isBrowser: boolean, typesPlate: boolean) => {
  await endApp();
  if (isBrowser) {
    await credentialStore.deleteValue('USER_TOKEN');
    person.id = null;
    await forgetLeftData();
  }
  await mount('LoginPhoneAndPlate', { useCase: 'DEBITOS' });
  await fill('Celular*', one.phone);
  const plate = screen.getByLabelText('Placa do veículo');
  expect(plate).toHaveDisplayValue('');
  if (typesPlate) await fireEvent.changeText(plate, one.plate);
  await press('Próximo');
  await fill('Código de 4 dígitos', await waitFor(() => backend.db.codes[one.phone] ?? Promise.reject(new Error())));
  await isHome(one);
  delete backend.db.codes[one.phone];
};

/** Opens a screen at the app's next start, as a page that is loaded anew. */
const openAnew: typeof mount = async (...route) => {
  await endApp();
  await act(() => store.dispatch(verifyUser()));
  return mount(...route);
};

const openJustos = async () => {
  await openAnew('JustosStack', { screen: 'JustosPersonalInfo' });
  await screen.findByLabelText('Qual é seu CPF?');
};

const openSuhai = async () => {
  await openAnew('MultiInsuranceStackScreen', { screen: 'MultiInsurancePersonalInfo' });
  await screen.findByLabelText('Qual é o seu CPF?');
};

type Steps = Record<string, (one: Somebody, world: World) => Promise<unknown>>;

/** Each of these leaves something on the device. */
const LEAVING: Steps = {
  'the app ends while an order is on its way': async (one) => {
    await openCheckout({ plate: one.plate, who: recordOf(one) });
    const answer = backend.hold('/checkout/payment');
    await press('Pagar');
    await waitFor(() => expect(getMMKVInstance().getString(OPEN_PAYMENTS)).toContain(one.plate));
    const kept = getMMKVInstance().getString(OPEN_PAYMENTS)!;
    backend.faults.push({ method: 'POST', path: '/checkout/payment', status: 0, times: 1 });
    answer.release();
    await waitFor(() => expect(screen.queryByText('Pagando')).toBeNull());
    // An app that has ended hears nothing of it.
    getMMKVInstance().set(OPEN_PAYMENTS, kept);
    payers.add(one.id);
  },
  'Suhai is asked for a price': async (one, world) => {
    await openAnew('MultiInsuranceStackScreen', { screen: 'MultiInsuranceQuizVehicleUsage' });
    await press('Só para passear', 'radio');
    await openSuhai();
    await fillIn(oneOf(one, world));
    await press('Sim');
    await expectSent(/quotation$/);
  },
  'Justos is asked for a price': async (one, world) => {
    await openJustos();
    await fillIn(oneOf(one, world));
    await expectSent(/justos/);
  },
  'a form about a friend is left half-way': async ({ friend }) => {
    await openJustos();
    await fill('Qual seu nome completo?', friend.name);
    await fill('Qual é seu CPF?', friend.cpf);
  },
  'the lenders are asked for a loan, and then for another person': async (one, world) => {
    await openAnew('MultiRefiStack', { screen: 'MultiRefiPersonalInfo' });
    await simulate(oneOf(one, world));
    await press('Alterar dados');
    const who = oneOf(one, world);
    await simulate(who);
    await borrow(who, world.pick(LENDERS));
  },
};

/** People ask for themselves, or for their friend. */
const oneOf = (one: Somebody, world: World): Applicant => world.pick([one, one.friend]);

const expectSent = (path: RegExp) =>
  waitFor(() => {
    if (!backend.requests.some((request) => request.method === 'POST' && path.test(request.path)))
      throw new Error(`${path}`);
  });

/** The questions for all lenders, up to their offers. */
const simulate = async (who: Applicant) => {
  for (const title of ['Vamos começar!', 'Conte mais sobre você', 'Sobre o veículo que será usado como garantia']) {
    // oxlint-disable-next-line no-await-in-loop -- one page after the other
    await screen.findByText(title);
    // oxlint-disable-next-line no-await-in-loop
    await fillIn(who);
  }
  await fillIn(who, 'Simular');
  await screen.findByText('Ofertas encontradas');
};

/** Each lender asks for more, and confirms with another button. */
const LENDERS = [
  [/^Creditas: /, 'Avançar'],
  [/^Banco BV: /, 'Confirmar'],
  [/^Empréstimo SIM: /, 'Criar proposta'],
] as const;

/** Goes from a lender's offer to the proposal, which is refused. So the next one isn't for a second loan. */
const borrow = async (who: Applicant, [offer, confirm]: (typeof LENDERS)[number]) => {
  backend.faults.push({ method: 'POST', path: '/refi-service/*', status: 422, times: 1 });
  await press(offer);
  await press('Escolher proposta');
  while (!screen.queryByText('Confirme as informações')) {
    // oxlint-disable-next-line no-await-in-loop -- one page after the other
    await fillIn(who);
  }
  await press(confirm);
  await screen.findByText(/não (aprovado|liberado)/);
};

/** These may find what was left. */
const LOOKING: Steps = {
  'days go by': async (one, world) => {
    await endApp();
    await openApp();
    await isHome(one);
    await comeBack(1 + world.upTo(3));
    await isHome(one);
    await seesDays();
  },
  'the orders are read': async () => {
    await openAnew('OrdersList');
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  },
  'Suhai asks again who it is': openSuhai,
  'Justos asks again who it is': openJustos,
};

/** Who has sent an order without hearing of it. */
const payers = new Set<string>();

/** Without a licence in the app, its person's CPF isn't known. */
const recordOf = ({ id: userId, phone, name, email, cpf, plate }: Somebody, hasLicence = true) => {
  const { id } = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate)!;
  const known = { id: userId, phone, name, email, ...(hasLicence && { cpf }) };
  return { ...known, completedOnboarding: true, vehicleIds: [id], lastVehicleId: id };
};

/** When both have asked for the price of an insurance. Home counts its days. */
let quotedAt: Date;

/** Home says how long that offer lasts. */
const seesDays = async () => {
  const left = 7 - getNumberOfDaysBetweenTwoDates(quotedAt, new Date())!;
  if (left > 0) await screen.findAllByText(['', 'hoje', 'amanhã'][left] ?? `${left} dias`);
  else await waitFor(() => expect(screen.queryByText(/^Oferta acaba/)).toBeNull());
};

/** Whatever can only be about this person. */
const marksOf = ({ phone, plate, friend, ...one }: Somebody) => {
  const words = [phone, plate, ...factsOf(one), ...factsOf(friend)].map(squeezed);
  return (text: string) => words.find((word) => squeezed(text).includes(word));
};

const factsOf = ({ name, cpf, email, birthDate, mother, document, account }: Applicant) => [
  name,
  cpf,
  email,
  birthDate,
  mother,
  document,
  account,
];

/** Each service writes dates and numbers in its own way. */
const squeezed = (text: string) => text.replaceAll(/[\s()./-]/g, '');

const shownTexts = () => JSON.stringify(screen.queryAllByText(/./).map(({ children }) => children.filter(isText)));
const isText = (child: unknown): child is string => typeof child === 'string';

const typedTexts = () => screen.queryAllByDisplayValue(/./).map(({ props }) => String(props.value));

/** Events say themselves whose they are. */
const EVENTS: string[] = [deviceKeys.analyticsCalls, deviceKeys.tarvioEvents];

const readKept = async () => {
  const fast = getMMKVInstance();
  const keys = (await asyncStore.getKeys()).filter((key) => !EVENTS.includes(key));
  return [
    ...fast.getAllKeys().map((key) => [key, fast.getString(key)] as const),
    ...(await Promise.all(keys.map(async (key) => [key, await asyncStore.get(key)] as const))),
  ];
};

/** Without the entries of a list that say that they are the other person's. */
const withoutTheirs = (text: string, other: Somebody) => {
  const list = maybeJSONParse(text);
  const isTheirs = ({ userId }: Kept) => userId === other.id;
  return Array.isArray(list) ? JSON.stringify((list as Kept[]).filter((one) => !isTheirs(one))) : text;
};

/** The names of all whose data are in a text, if they are more than one. */
const findMixed = (text: string) => {
  const inText = squeezed(text);
  const all = people.flatMap(({ friend, ...one }) => [one, friend]);
  const found = all.filter((one) => factsOf(one).some((fact) => inText.includes(squeezed(fact))));
  return found.length > 1 ? found.map(({ name }) => name).join(' and ') : undefined;
};

const findFault = async (one: Somebody) => {
  const other = people.find((somebody) => somebody !== one)!;
  const marks = marksOf(other);
  const typed = typedTexts().join(' ');
  const shown = shownTexts() + typed;
  if (findMixed(typed)) return `${findMixed(typed)} stand in one form: ${typed}`;
  const seen = marks(shown);
  if (seen) return `${seen} is shown to ${one.name}`;

  if (/seu pagamento de|pagamento de R\$/.test(shown) && !payers.has(one.id)) {
    return `a payment is shown to ${one.name}, who made none`;
  }

  for (const { path, headers, body } of backend.requests.splice(0)) {
    const text = JSON.stringify(body ?? '');
    const sent = marks(path + text);
    if (sent && headers.authorization) return `${sent} goes out for ${one.name}: ${path}`;
    // These insurers get the account's own e-mail.
    const about = path.startsWith('/vehicle-insurance-service') ? text.replaceAll(one.email, '') : text;
    if (findMixed(about)) return `${findMixed(about)} go out in one body: ${path} ${text}`;
  }

  for (const [key, text] of await readKept()) {
    const kept = marks(withoutTheirs(text ?? '', other));
    if (kept) return `${kept} is kept for ${one.name}: ${key}`;
  }
  return undefined;
};

const WALKS = 6;
const TURNS = 3;

beforeAll(hurryPayments);
afterAll(() => void jest.useRealTimers());

it.each(LENDERS)('sends a lender nothing of the friend for whom it was asked before: %s', async (...lender) => {
  const [one] = people as [Somebody];
  const user = recordOf(one);
  backend.db.users[one.phone] = user;
  backend.db.lenders[user.lastVehicleId] = lenders.all;
  await signIn(one, false, false);
  for (const who of [one.friend, one]) {
    // oxlint-disable no-await-in-loop -- one after the other
    await openAnew('MultiRefiStack', { screen: 'MultiRefiPersonalInfo' });
    await simulate(who);
    await borrow(who, lender);
    await sendWaitingEvents();
    expect(await findFault(one)).toBeUndefined();
    // oxlint-enable no-await-in-loop
  }
});

it.each(Array.from({ length: WALKS }, (_, seed) => seed + 1))(
  'shows, sends and keeps what is about its person, and true on that day: walk %d',
  async (seed) => {
    const world = createWorld(seed);
    payers.clear();
    setClock(new Date().setHours(12, 0, 0, 0));
    quotedAt = new Date();
    for (const one of people) {
      const user = recordOf(one, world.chance(0.5));
      backend.db.users[one.phone] = user;
      backend.db.lenders[user.lastVehicleId] = lenders.all;
      const taken = { eligible: true, visible: true };
      backend.db.insurers[user.lastVehicleId] = { JUSTOS: taken, SUHAI: taken };
      backend.db.quotations[user.lastVehicleId] = { plans: [{ price: 189.9 }], createdAt: quotedAt.toISOString() };
    }
    const story: string[] = [];
    /* oxlint-disable no-await-in-loop -- one step after the other */
    const check = async (one: Somebody, event: string) => {
      story.push(event);
      await sendWaitingEvents();
      expect([...story, await findFault(one)]).toEqual([...story, undefined]);
    };
    const run = async (steps: Steps, one: Somebody, count: number) => {
      const names = Object.keys(steps);
      for (let left = count; left > 0; left--) {
        const [name] = names.splice(world.upTo(names.length - 1), 1) as [string];
        await steps[name]!(one, world);
        await check(one, name);
      }
    };
    for (let turn = 0; turn < TURNS; turn++) {
      const one = people[(turn + seed) % 2]!;
      const isBrowser = world.chance(0.5);
      jest.replaceProperty(deviceMemory, 'isEncrypted', !isBrowser);
      await signIn(one, isBrowser, world.chance(0.5));
      await check(one, `${one.name} signs in${isBrowser ? ', after all windows were closed' : ''}`);
      await run(LOOKING, one, 3);
      await run(LEAVING, one, 2);
      await run(LOOKING, one, 2);
    }
    /* oxlint-enable no-await-in-loop */
  },
  300_000,
);
