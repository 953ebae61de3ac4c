import { useAppSelector } from '@/store/hooks';

/** The checkout in progress. */
export const useCheckout = () => useAppSelector(({ checkout }) => checkout);
