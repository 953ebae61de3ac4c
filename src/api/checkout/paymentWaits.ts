/** The answer to an order. The card's bank has a say in it. */
const ORDER = 60_000;

/** How long each part of a payment may take, in milliseconds: every attempt ends. */
export const WAITS = {
  /** The page that encrypts cards. */
  cardPage: 30_000,
  order: ORDER,
  /** The list of orders, before and after. */
  orders: 8000,
  /** The pauses before each look for an order of which nobody has heard. */
  looks: [0, 3000, 6000],
  /** How long after it was sent an order may still turn up in the list: its answer's time, and a margin. */
  underWay: ORDER + 30_000,
};
