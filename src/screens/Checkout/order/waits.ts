/** How long each part of a payment may take, in milliseconds: every attempt ends. */
export const WAITS = {
  /** The page that encrypts cards. */
  cardPage: 30_000,
  /** The answer to an order. The card's bank has a say in it. */
  order: 60_000,
  /** The list of orders, before and after. */
  orders: 8000,
  /** The pauses before each look for an order whose answer got lost. */
  looks: [0, 3000, 6000],
  /** How long after it was sent a card's order may still turn up, and the pause between the looks for it before another. */
  bank: 30_000,
  nextLook: 3000,
};
