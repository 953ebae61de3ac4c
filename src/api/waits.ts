/** The longest wait for the answer to an order. The card's bank takes part in it. */
const ORDER = 60_000;

const AN_HOUR = 3_600_000;
const A_DAY = 24 * AN_HOUR;

/**
 * The longest time for each part of a payment, in milliseconds, and for things that were sent without an answer. So every
 * attempt ends.
 */
export const WAITS = {
  /** The page that encrypts cards. */
  cardPage: 30_000,
  order: ORDER,
  /** The list of orders, before and after a payment. */
  orders: 8000,
  /** The pauses before each search for an order without an answer. */
  looks: [0, 3000, 6000],
  /**
   * How long after its sending something may still appear in its service's list: the time for the answer, plus a margin.
   */
  underWay: ORDER + 30_000,
  /** The same after the service has reported an error. */
  afterFailure: 20_000,
  /**
   * Many phones have a clock that was set by hand, in another time zone. It may differ from a service's clock by this much.
   */
  clocksDiffer: 3 * AN_HOUR,
};

/** How long the device remembers what was sent. */
export const KEPT = {
  payment: A_DAY,
  proposal: AN_HOUR,
  /** A proposal whose result the person doesn't know yet. */
  openProposal: 7 * A_DAY,
  /** A Justos page. No quotation is valid for longer. */
  justosPage: 7 * A_DAY,
  /**
   * After a payment to Justos, the vehicle is insured for this long, and nobody pays again on a page that was left open.
   * Without an inspection, the insurance ends then, and the vehicle may need another one.
   */
  justosInsurance: 2 * A_DAY,
};
