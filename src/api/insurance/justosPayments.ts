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

/** These data give access to a payment. A browser keeps them only for its session, and separately for each window. */
type Access = Partial<
  Pick<JustosProposalRequest, 'token'> &
    Pick<JustosProposalReply, 'paymentUrl'> &
    Pick<JustosPaymentStatus, 'justosUrl'>
>;

/** A Justos page where a plan can be paid, with the data that distinguish it from others. */
export type JustosPayment = Access &
  Sent &
  Pick<JustosProposalReply, 'vehiclePolicyId'> &
  Pick<JustosProposalRequest, 'quoteId' | 'price'> & {
    vehicleId: number;
    sentAt: number;
    /** The person has said since then that they didn't pay there. */
    isUnpaid?: boolean;
  };

/** The insured vehicle, and the person's next page at Justos. */
export type PaidJustos = { vehicleId: number; justosUrl?: string };

export type OpenedPlan =
  | { payment: JustosPayment }
  | { paid: PaidJustos }
  /** These may have been paid, although Justos doesn't say so. Only the person knows. */
  | { doubted: JustosPayment[] };

const ACCESSES = 'session.justos.openPayments';

type Former = JustosPayment & { openedAt?: number; toldAt?: number };

const opened = sentList<JustosPayment>(
  JUSTOS_PAYMENTS,
  ({ sentAt, madeAt = Infinity }) => Math.min(sentAt + KEPT.justosPage, madeAt + KEPT.justosInsurance),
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

/** This person's payments. The one that was opened last is at the end. Other windows write to the list too. */
const paymentsOf = (userId: string | null, vehicleId?: number) =>
  read().filter((one) => one.userId === userId && (!vehicleId || one.vehicleId === vehicleId));

/** Returns nothing if no service knows the payment any more. */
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

/**
 * A paid plan is in the person's list of insurances. If that insurance is older than this, it had ended before the page
 * opened.
 */
const isOrdered = async ({ vehicleId, sentAt }: JustosPayment, phone: string) => {
  const orders = (await insuranceClient.getInsurances(phone).catch(noneWhereRefused)) ?? [];
  return orders.some(
    (order) => order.vehicleId === vehicleId && isWithJustos(order) && paidTime(order) > sentAt - KEPT.justosInsurance,
  );
};

/** If the session is gone, the vehicle's quotation still has the token. */
const findToken = async (payment: JustosPayment, phone: string) => {
  const token = (await insuranceClient.getQuotationJustos(phone, payment.vehicleId))?.token;
  change([payment], { token });
  return token;
};

/**
 * Opens the page to pay a plan. For the same plan, it is always the same page. If the person may have paid for this vehicle
 * on another page, they must first say that they haven't.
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
  // A proposal alone buys nothing. If its answer gets lost, nobody ever sees it.
  return openPage(plan, lost) ?? openPage(plan, lost, await justosClient.createJustosProposal(proposal))!;
};

/** Opens a page again that the person has left. */
export const reopenJustosPage = (payment: JustosPayment) => openPage(payment, [], payment)!;

type Plan = Pick<JustosPayment, 'userId' | 'vehicleId' | 'quoteId' | 'price' | 'token'>;
type Made = Pick<JustosPayment, 'vehiclePolicyId' | 'paymentUrl'>;

/**
 * The last step before a page opens. Another window may have opened one meanwhile, so this checks again. After that,
 * nothing can happen in between.
 */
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

/** The person says that they haven't paid on these pages. */
export const denyJustosPayments = (payments: JustosPayment[]) => change(payments, { isUnpaid: true });

/** Asks Justos about several payments at once. If one request fails, the other answers still count. */
const look = async (payments: JustosPayment[], phone: string) => {
  const answers = await Promise.allSettled(payments.map((one) => statusOf(one, phone)));
  const place = answers.findIndex((answer) => answer.status === 'fulfilled' && answer.value?.paid);
  const answer = answers[place] as PromiseFulfilledResult<JustosPaymentStatus> | undefined;
  return {
    paid: answer && { vehicleId: payments[place]!.vehicleId, justosUrl: answer.value.justosUrl },
    hasFailed: answers.some(({ status }) => status === 'rejected'),
    /** True if Justos knows none of them. */
    isLost: answers.every((one) => one.status === 'fulfilled' && !one.value),
  };
};

/** Checks all open payments for a vehicle, including the page that is open or was just left. */
export const followJustosPayments = async (vehicleId: number, phone: string, shown?: JustosPayment) => {
  const open = paymentsOf(await getUserId(), vehicleId);
  // Even if the person has denied this payment in another window, they can still pay it here.
  if (shown && open.some((one) => isSame(one, shown) && one.isUnpaid)) change([shown], { isUnpaid: false });
  const payments = shown
    ? [...open.filter((one) => !isSame(one, shown)), { ...shown, ...open.find((one) => isSame(one, shown)) }]
    : open;
  return { ...(await look(payments, phone)), payment: payments.at(-1) };
};

/** Finds a vehicle that is insured without the person knowing it. For example, they closed the app while they paid. */
export const findPaidJustos = async (phone: string) => {
  const untold = paymentsOf(await getUserId()).filter(({ madeAt }) => !madeAt);
  return (await look(untold, phone)).paid ?? null;
};

/** Notes that the person now knows about the vehicle's insurance. Returns true if that was new to them. */
export const tellPaidJustos = async ({ vehicleId, justosUrl }: Partial<PaidJustos>) => {
  const untold = paymentsOf(await getUserId()).filter((one) => one.vehicleId === vehicleId && !one.madeAt);
  change(untold, { madeAt: Date.now(), justosUrl });
  return untold.length > 0;
};

/** The insured person's next page at Justos, if this device has it. */
export const findJustosUrl = (vehicleId: number) =>
  read().find((one) => one.vehicleId === vehicleId && one.justosUrl)?.justosUrl;
