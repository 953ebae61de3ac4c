import { readOlderRequest } from '@test/backend';
import { type Actor, findFailures, type Serve, type World } from '@test/randomWalk';

import type { CheckoutItem, CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import type { Order } from '@/api/orders/order';
import { emptyVehicle } from '@/api/vehicle/vehicleRecord';
import { checkoutInitialState } from '@/store/checkout/checkout';

import type { EncryptedCard } from '../card/cardMessages';
import type { PaymentExecutionInput } from './payments';
import type { PaymentOutcome } from './readAnswer';

const mockStore = new Map<string, string>();

// Each window has its own memory, but all share the browser's storage.
jest.mock('@/platform/fastStore', () => ({
  getMMKVInstance: () => ({
    getString: (key: string) => mockStore.get(key),
    set: (key: string, value: string) => mockStore.set(key, value),
  }),
}));
const mockPurchases: unknown[] = [];
jest.mock('@/analytics/analytics', () => ({
  sendEvent: () => undefined,
  sendEventFirebase: () => undefined,
  logEvent: (_: 'PURCHASE', { orderId }: { orderId: unknown }) => mockPurchases.push(orderId),
}));
jest.mock('@/platform/crashReporter', () => ({ reportError: () => undefined }));

/** When the page of each window was last left. */
const mockLeft: { at: number }[] = [];
jest.mock('@/platform/leaving', () => {
  const left = { at: -Infinity };
  mockLeft.push(left);
  const wasLeftSince = (moment: number) => left.at >= moment;
  return { wasLeftSince, hasOutlivedLeaving: async (moment: number) => wasLeftSince(moment) };
});

type Module = typeof import('./placeOrder');

const WINDOWS = [0, 1, 2].map(() => {
  let module!: Module;
  jest.isolateModules(() => {
    module = require('./placeOrder') as Module;
  });
  return module.placeOrder;
});

/** One press on the payment button, and the message that the person got at the end. */
type Press = {
  ids: string[];
  method: CheckoutPaymentMethod;
  total: number;
  /** When the checkout was opened. The person filled it in between then and the press. */
  openedAt: number;
  at: number;
  /** The person went to another site and back before the answer. */
  isLeft?: boolean;
  told?: PaymentOutcome;
  toldAt?: number;
};

/** The state of a window until it reloads. */
type Page = Actor & { window: number; press?: Press };

/** An order with data that only the service and the test know. */
type MadeOrder = Order & { press: Press; listedAt: number };

const toAnswer = ({ press, listedAt, ...order }: MadeOrder): Order => order;

/** In seconds, if nothing else is running. */
const LONGEST = 180_000;

it(
  'charges nothing twice, and tells nothing untrue, whatever comes in between',
  async () => {
    expect(await findFailures(3000, walk)).toEqual([]);
  },
  LONGEST,
);

const walk = async (world: World) => {
  mockStore.clear();
  mockPurchases.length = 0;
  const presses: Press[] = [];
  const pages: Page[] = mockLeft.map((_, window) => ({ window }));
  for (const left of mockLeft) left.at = -Infinity;
  const windows = world.upTo(2) + 1;

  const act = () => {
    const window = world.upTo(windows - 1);
    if (world.chance(0.2)) {
      pages[window]!.isGone = true;
      world.note(`window ${window} is loaded anew`);
      pages[window] = { window };
    }
    const page = pages[window]!;
    if (page.press) return;
    const press = (page.press = choose(world));
    presses.push(press);
    const name = `press ${presses.length} in window ${window}`;
    world.note(`${name}: ${press.ids} by ${press.method}`);
    world.after(
      0,
      async () => {
        press.told = await WINDOWS[window]!(inputOf(press), async () => [encrypted]);
        press.toldAt = world.now();
        world.note(`${name} ends: ${JSON.stringify(press.told, ['kind', 'order', 'id', 'message'])}`);
        page.press = undefined;
      },
      page,
    );
  };
  let pause = 0;
  for (let left = 2 + world.upTo(9); left > 0; left--) world.after((pause += world.upTo(40_000)), act, {});

  const orders: MadeOrder[] = [];
  await world.run(createService(world, orders));
  return findFault(presses, orders);
};

const fine: CheckoutItem = {
  id: '11',
  amount: 10_000,
  description: 'Estacionar em local proibido',
  label: 'Multa',
  type: 'MULTA',
  debitType: 'MULTA',
};

/** Two debits, and a service, which has no id and can be bought again. */
const ITEMS: Record<string, CheckoutItem> = {
  11: fine,
  12: { ...fine, id: '12' },
  plan: { ...fine, id: undefined, description: 'Assistência', type: 'SERVICE', debitType: 'SERVICE' },
};

const choose = ({ pick, now, upTo }: World): Press => ({
  openedAt: now() - upTo(60_000),
  at: now(),
  ids: pick([['11'], ['11'], ['12'], ['11', '12'], ['plan']]),
  method: pick(['CREDIT_CARD', 'CREDIT_CARD', 'PIX']),
  total: pick([10_000, 10_500]),
});

const inputOf = ({ ids, method, total, openedAt }: Press): PaymentExecutionInput => {
  const address = {
    cep: '01310100',
    address: 'Av. Paulista',
    addressNumber: '1',
    addressComplement: '',
    addressNeighborhood: '',
    addressCity: 'São Paulo',
    addressState: 'SP',
  };
  const person = { name: 'Maria Souza', cpf: '52998224725' };
  const card = { creditCardNumber: '', nameCreditCard: person.name, cpf: person.cpf, cvv: '', expirationDate: '' };
  return {
    isInSteps: true,
    checkout: {
      ...checkoutInitialState,
      openedAt,
      debits: ids.map((id) => ITEMS[id]!),
      selectedPaymentMethods: [method],
      totalByPaymentMethod: [total],
      totalWithInterestByPaymentMethod: [total],
      total,
      totalWithInterests: total,
      installments: [1],
      interestFeeByPaymentMethod: [0],
    },
    vehicle: { ...emptyVehicle, id: 1, licensePlate: PLATE, uf: 'SP' },
    user: { name: person.name, email: 'maria@exemplo.com.br' } as PaymentExecutionInput['user'],
    form: {
      pix: person,
      billet: person,
      address: [address],
      card: [card],
      savedCard: { cvv: '' },
      vehicle: { vehicleOwnerDocument: '', userInputRenavam: '' },
      user: { name: '', email: '' },
    },
    asked: { ownerDocument: false, renavam: false },
  };
};

const PLATE = 'MUL4T04';

const encrypted: EncryptedCard = {
  checkoutData: {
    encryptedCardNumber: 'n',
    encryptedSecurityCode: 's',
    encryptedExpiryMonth: 'm',
    encryptedExpiryYear: 'y',
  },
  encryptedCard: 'p',
};

/** The longest time until an order is listed, in milliseconds. */
const LISTED_LATE = 29_000;

/** Makes every order that arrives, even if the same items were bought before. */
const createService = ({ now, note, after, upTo, chance, pick }: World, orders: MadeOrder[]): Serve => {
  const decide = (press: Press, body: string) => {
    const { items, payments } = readOlderRequest(JSON.parse(body));
    const isCard = press.method === 'CREDIT_CARD';
    const isRefused = isCard && chance(0.3);
    const order: MadeOrder = {
      press,
      listedAt: now() + (chance(0.5) ? upTo(LISTED_LATE) : 0),
      id: orders.length + 1,
      license_plate: PLATE,
      main_service: 'DÉBITOS',
      status: isRefused ? 'CANCELADO' : 'EM_ANDAMENTO',
      payment_status: isRefused ? 'DENIED' : isCard ? 'PAID' : 'PENDING',
      payment_method: payments[0]!.method,
      total_price: payments[0]!.total,
      order_items: items,
      created_at: new Date(now()).toISOString(),
    };
    orders.push(order);
    note(`order ${order.id} of ${press.ids}, ${order.status}, listed in ${order.listedAt - now()} ms`);
    const status = isRefused ? 'rejected' : isCard ? 'approved' : undefined;
    return { response: { status, order: isRefused ? undefined : toAnswer(order) } };
  };

  return (path, body, answer, from) => {
    if (path === '/orders') {
      if (chance(0.03)) return;
      after(upTo(chance(0.1) ? 4000 : 300), () => {
        const listed = orders.filter(({ listedAt }) => listedAt <= now()).map(toAnswer);
        const status = chance(0.1) ? pick([0, 500]) : 200;
        after(upTo(chance(0.1) ? 3500 : 300), () => answer(status, listed));
      });
      return;
    }
    const { press, window } = from as Page;
    if (!press || chance(0.1)) {
      after(upTo(5000), () => answer(0));
      return;
    }
    const isCard = press.method === 'CREDIT_CARD';
    press.isLeft = chance(0.2);
    // A Pix code doesn't need a bank. Whoever waits for a slow one gets impatient and goes elsewhere.
    const time = (isCard || press.isLeft) && chance(0.6) ? upTo(60_000) : upTo(3000);
    const isLost = press.isLeft || chance(0.4);
    if (press.isLeft) {
      after(upTo(time), () => {
        note(`window ${window} comes back from another site`);
        mockLeft[window]!.at = now();
        answer(0);
      });
    }
    // The connection may break before the bank has answered, or there is never an answer.
    else if (isLost && chance(0.7)) after(upTo(time), () => answer(pick([0, 502, 504])));
    after(time, () => {
      const made = decide(press, body);
      if (!isLost) answer(200, made);
    });
  };
};

const findFault = (presses: Press[], orders: MadeOrder[]) => {
  const isAlive = ({ status }: Order) => status !== 'CANCELADO';
  const isShown = ({ id }: Order, { told }: Press) => told?.kind === 'placed' && told.order.id === id;

  for (const id of ['11', '12']) {
    // Everybody who sees a Pix code pays it.
    const paid = orders.filter(
      (order) =>
        isAlive(order) &&
        order.press.ids.includes(id) &&
        (order.payment_method === 'CARTAO' || presses.some((press) => isShown(order, press))),
    );
    if (paid.length > 1) return `fine ${id} was paid ${paid.length} times`;
  }
  for (const order of orders) {
    const told = mockPurchases.filter((id) => id === order.id).length;
    if (told > 1 || (!told && presses.some((press) => isShown(order, press))))
      return `a purchase was told ${told} times`;
  }
  for (const press of presses) {
    const { told, ids, openedAt, at } = press;
    const shown = orders.find((order) => isShown(order, press));
    if (shown && !isAlive(shown)) return 'a refused order was shown as placed';
    if (shown && !shown.press.ids.some((id) => ids.includes(id))) return 'the order of something else was shown';
    const isOld = shown && presses.some((other) => isShown(shown, other) && (other.toldAt ?? openedAt) < openedAt);
    if (isOld && ids.includes('plan')) return 'an older purchase was shown as the new one';

    // The person may also fill in the checkout in one window and pay in another.
    const isNews = (order: Order) => {
      const toldAt = Math.min(...presses.map((other) => (isShown(order, other) ? other.toldAt! : Infinity)));
      return toldAt >= openedAt && toldAt < at;
    };
    const isOwn = (order: MadeOrder) => order.press === press && isAlive(order);
    if (
      ids.includes('plan') &&
      orders.some(isOwn) &&
      orders.some((one) => one.press.ids.includes('plan') && isNews(one))
    )
      return 'a plan was bought again that was placed while its checkout was open';

    const isCharged = orders.some((order) => order.press === press && isAlive(order));
    if (told?.kind !== 'refused' || !isCharged || (press.method !== 'CREDIT_CARD' && !press.isLeft)) continue;
    if (told.code !== 'ORDER_UNCONFIRMED') return `an order was made and called refused: ${told.message}`;
    if (/outro pedido/.test(told.message)) return 'an order was made, and the person invited to pay again';
  }
  return undefined;
};
