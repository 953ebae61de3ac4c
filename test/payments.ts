import { ENDINGS } from '@/components/loaders/useLoaderStage';
import { WAITS } from '@/screens/Checkout/order/waits';

/** Lets a payment take no longer than its requests: nobody has to read how it went, nor waits for lost answers. */
export const hurryPayments = () => {
  Object.assign(WAITS, { cardPage: 3000, order: 500, orders: 500, looks: [0, 10, 10], bank: 0, nextLook: 10 });
  for (const ending of Object.values(ENDINGS)) ending.lasts = 0;
};
