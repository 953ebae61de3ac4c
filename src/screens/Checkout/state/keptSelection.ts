import type { CheckoutItem } from '@/api/checkout/checkoutRecords';

export type KeptSelection = { vehicleId: number; items: Pick<CheckoutItem, 'id'>[] };

/** A phone has no reload: the app always starts on Home. */
export const readSelection = (): KeptSelection | undefined => undefined;

export const keepSelection: (selection?: KeptSelection) => void = () => undefined;
