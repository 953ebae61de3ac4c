import { getMMKVInstance } from '@/platform/fastStore';
import { JUSTOS_PAYMENTS } from '@/platform/personState';
import { maybeJSONParse } from '@/utils/json';

import { getUserId } from '../auth/token';
import { NotKnownYet } from '../sendOrFind';
import { keepSent, type Sent, sentList } from '../sentList';
import { KEPT } from '../waits';
import { insuranceClient, isWithJustos, paidTime } from './insurance';
import {
  isRefusal,
  justosClient,
  type JustosPaymentStatus,
  type JustosProposalReply,
  type JustosProposalRequest,
} from './justos';

/** Whoever has these gets at a payment. A browser keeps them no longer than its session, and each window its own. */
type Access = Partial<
  Pick<JustosProposalRequest, 'token'> &
    Pick<JustosProposalReply, 'paymentUrl'> &
    Pick<JustosPaymentStatus, 'justosUrl'>
>;

/** A page of Justos's where a plan can be paid, and what it can be told from the others by. */
export type JustosPayment = Access &
  Sent &
  Pick<JustosProposalReply, 'vehiclePolicyId'> &
  Pick<JustosProposalRequest, 'quoteId' | 'price'> & {
    userId: string | null;
    vehicleId: number;
    sentAt: number;
    /** The person has said since that they didn't pay there. */
    isUnpaid?: boolean;
  };

/** The insured vehicle, and where the person goes on with Justos. */
export type PaidJustos = { vehicleId: number; justosUrl?: string };

export type OpenedPlan =
  | { payment: JustosPayment }
  | { paid: PaidJustos }
  /** These may have been paid, though Justos doesn't say so: only the person knows. */
  | { doubted: JustosPayment[] };

const ACCESSES = 'session.justos.openPayments';

type Former = JustosPayment & { openedAt?: number; toldAt?: number };

const opened = sentList<JustosPayment>(
  JUSTOS_PAYMENTS,
  ({ sentAt, madeAt = Infinity }) =>
    sentAt > Date.now() - KEPT.justosPage && madeAt > Date.now() - KEPT.justosInsurance,
  ({ openedAt, toldAt, ...payment }: Former) => ({ madeAt: toldAt, ...payment, sentAt: payment.sentAt ?? openedAt }),
);

const read = () => {
  const accesses = (maybeJSONParse(getMMKVInstance().getString(ACCESSES)) ?? {}) as Record<string, Access>;
  return opened.get().map((payment) => Object.assign(payment, accesses[payment.vehiclePolicyId]));
};

const write = (all: JustosPayment[]) => {
  const accesses: Record<string, Access> = {};
  const open = all.map(({ token, paymentUrl, justosUrl, ...payment }) => {
    accesses[payment.vehiclePolicyId] = { token, paymentUrl, justosUrl };
    return payment;
  });
  keepSent(ACCESSES, accesses);
  opened.set(open);
};

const isSame = (one: JustosPayment, other: JustosPayment) => one.vehiclePolicyId === other.vehiclePolicyId;

const change = (payments: JustosPayment[], changes: Partial<JustosPayment>) =>
  write(read().map((one) => Object.assign(one, payments.some((changed) => isSame(one, changed)) && changes)));

/** Their own, the one that was opened last at the end. Other windows write there, too. */
const paymentsOf = (userId: string | null, vehicleId?: number) =>
  read().filter((one) => one.userId === userId && (!vehicleId || one.vehicleId === vehicleId));

/** Nothing where nobody knows the payment any more. */
const statusOf = async (payment: JustosPayment, phone: string): Promise<JustosPaymentStatus | undefined> => {
  try {
    const token = payment.token ?? (await findToken(payment, phone).catch(noneWhereRefused));
    const status =
      token && (await justosClient.getJustosProposal(payment.vehiclePolicyId, token).catch(noneWhereRefused));
    return status || ((await isOrdered(payment, phone)) ? { paid: true } : undefined);
  } catch (error) {
    throw new NotKnownYet(error);
  }
};

const noneWhereRefused = (error: unknown) => {
  if (!isRefusal(error)) throw error;
  return undefined;
};

/** What is paid stands among the person's insurances. One that is older has ended before the page was opened. */
const isOrdered = async ({ vehicleId, sentAt }: JustosPayment, phone: string) => {
  const orders = (await insuranceClient.getInsurances(phone).catch(noneWhereRefused)) ?? [];
  return orders.some(
    (order) => order.vehicleId === vehicleId && isWithJustos(order) && paidTime(order) > sentAt - KEPT.justosInsurance,
  );
};

/** The vehicle's quotation still has it where the session is gone. */
const findToken = async (payment: JustosPayment, phone: string) => {
  const { token } = await insuranceClient.getQuotationJustos(phone, payment.vehicleId);
  change([payment], { token });
  return token;
};

/**
 * Leads to the page where a plan is paid: the same one, however often. Who may have paid for the vehicle on another gets no
 * second one before they have said that they haven't.
 */
export const openJustosPlan = async (
  vehicleId: number,
  proposal: JustosProposalRequest,
  phone: string,
): Promise<OpenedPlan> => {
  const userId = await getUserId();
  const former = paymentsOf(userId, vehicleId);
  const statuses = await Promise.all(former.map((one) => statusOf(one, phone)));
  const paid = statuses.find((status) => status?.paid);
  if (paid) return { paid: { vehicleId, justosUrl: paid.justosUrl } };

  const lost = former.filter((_, index) => !statuses[index]);
  const { quoteId, price, token } = proposal;
  const plan = { userId, vehicleId, quoteId, price, token };
  // A proposal buys nothing yet: one whose answer gets lost is never shown to anybody.
  return openPage(plan, lost) ?? openPage(plan, lost, await justosClient.createJustosProposal(proposal))!;
};

/** Leads back to a page that was left. */
export const reopenJustosPage = (payment: JustosPayment) => openPage(payment, [], payment)!;

type Plan = Pick<JustosPayment, 'userId' | 'vehicleId' | 'quoteId' | 'price' | 'token'>;
type Made = Pick<JustosPayment, 'vehiclePolicyId' | 'paymentUrl'>;

/** The last step before a page shows. Another window may have opened one meanwhile: nothing comes in between any more. */
const openPage = (plan: Plan, lost: JustosPayment[], made?: Made): OpenedPlan | undefined => {
  const open = paymentsOf(plan.userId, plan.vehicleId);
  const former = open
    .filter((one) => one.paymentUrl && !lost.some((other) => isSame(one, other)))
    .find((one) => one.quoteId === plan.quoteId && one.price === plan.price);
  const doubted = open.filter((one) => one !== former && !one.isUnpaid);
  if (doubted.length > 0) return { doubted };
  const page = former ?? (made && { ...plan, ...made });
  if (!page) return undefined;

  const payment = { ...page, sentAt: Date.now(), isUnpaid: false };
  write([...read().filter((one) => !isSame(one, payment)), payment]);
  return { payment };
};

/** The person says that they haven't paid there. */
export const denyJustosPayments = (payments: JustosPayment[]) => change(payments, { isUnpaid: true });

/** What Justos says of several payments at once. One that can't be asked about hides no other. */
const look = async (payments: JustosPayment[], phone: string) => {
  const answers = await Promise.allSettled(payments.map((one) => statusOf(one, phone)));
  const place = answers.findIndex((answer) => answer.status === 'fulfilled' && answer.value?.paid);
  const answer = answers[place] as PromiseFulfilledResult<JustosPaymentStatus> | undefined;
  return {
    paid: answer && { vehicleId: payments[place]!.vehicleId, justosUrl: answer.value.justosUrl },
    hasFailed: answers.some(({ status }) => status === 'rejected'),
    /** Justos knows none of them. */
    isLost: answers.every((one) => one.status === 'fulfilled' && !one.value),
  };
};

/** Follows all payments that are open for a vehicle, the one whose page shows or was left among them. */
export const followJustosPayments = async (vehicleId: number, phone: string, shown?: JustosPayment) => {
  const open = paymentsOf(await getUserId(), vehicleId);
  // Whatever was said of it in another window: it can still be paid here.
  if (shown && open.some((one) => isSame(one, shown) && one.isUnpaid)) change([shown], { isUnpaid: false });
  const payments = shown
    ? [...open.filter((one) => !isSame(one, shown)), { ...shown, ...open.find((one) => isSame(one, shown)) }]
    : open;
  return { ...(await look(payments, phone)), payment: payments.at(-1) };
};

/** A vehicle that is insured without the person having heard of it, as where they closed the app while they paid. */
export const findPaidJustos = async (phone: string) => {
  const untold = paymentsOf(await getUserId()).filter(({ madeAt }) => !madeAt);
  return (await look(untold, phone)).paid ?? null;
};

/** The person hears that the vehicle is insured. Says whether that is news. */
export const tellPaidJustos = async ({ vehicleId, justosUrl }: Partial<PaidJustos>) => {
  const untold = paymentsOf(await getUserId()).filter((one) => one.vehicleId === vehicleId && !one.madeAt);
  change(untold, { madeAt: Date.now(), justosUrl });
  return untold.length > 0;
};

/** Where the insured goes on with Justos, as far as this device has been told. */
export const findJustosUrl = (vehicleId: number) =>
  read().find((one) => one.vehicleId === vehicleId && one.justosUrl)?.justosUrl;
