import type { AssistPlan } from '@/config/vehicleAssist';
import { formatAmount } from '@/utils/money';

import type { ServicesPayload } from './checkoutRecords';

type Plan = { itemDescription: string; price: number; formattedPrice: string };

/** A plan of the 24-hour assistance in the checkout's format. */
export const buildAssistenciaServicePayload = ({ itemDescription, price, formattedPrice }: Plan): ServicesPayload => ({
  description: itemDescription,
  itemDescription,
  label: 'assistencia',
  type: 'assistencia',
  price,
  headerName: 'Assistência 24 horas',
  formattedPrice,
});

/**
 * The same for a plan of the remote configuration. The order also gets the group of the experiment with the waiting period.
 */
export const buildAssistenciaServicePayloadFromRemoteConfig = (
  plan: Pick<AssistPlan, 'CAUTION_ON_CHANGE_ITEM_DESCRIPTION' | 'priceInCents'>,
  carenciaTestAB: unknown,
): ServicesPayload => ({
  ...buildAssistenciaServicePayload({
    itemDescription: plan.CAUTION_ON_CHANGE_ITEM_DESCRIPTION,
    price: plan.priceInCents,
    formattedPrice: formatAmount(plan.priceInCents),
  }),
  carenciaTestAB,
});
