/** The answer to an order. The card's bank has a say in it. */
const ORDER = 60_000;

const AN_HOUR = 3_600_000;
const A_DAY = 24 * AN_HOUR;

/** How long each part of a payment may take, in milliseconds, and what was sent without an answer: every attempt ends. */
export const WAITS = {
  /** The page that encrypts cards. */
  cardPage: 30_000,
  order: ORDER,
  /** The list of orders, before and after. */
  orders: 8000,
  /** The pauses before each look for an order of which nobody has heard. */
  looks: [0, 3000, 6000],
  /** How long after it was sent something may still turn up in its service's list: its answer's time, and a margin. */
  underWay: ORDER + 30_000,
  /** The same where the service has said that it failed. */
  afterFailure: 20_000,
  /** Many a phone's clock was set by hand, in another time zone: it may differ from a service's by so much. */
  clocksDiffer: 3 * AN_HOUR,
};

/** How long the device remembers what was sent. */
export const KEPT = {
  payment: A_DAY,
  proposal: AN_HOUR,
  /** One of which the person hasn't heard yet what became of it. */
  openProposal: 7 * A_DAY,
  /** A page of Justos's. No quotation holds longer. */
  justosPage: 7 * A_DAY,
  /**
   * What was paid to Justos insures the vehicle for so long, and nobody pays again on a page that stood open. Without an
   * inspection it ends then, and the vehicle may need another insurance.
   */
  justosInsurance: 2 * A_DAY,
};
