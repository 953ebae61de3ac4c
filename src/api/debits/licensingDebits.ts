import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/**
 * The items and the price for licensing the vehicle, and what the app may show about them. Amounts are texts, ready to be
 * shown.
 */
export type LicensingDebitsInfo = {
  bannerEnabled?: boolean;
  countdownEnabled?: boolean;
  /** True if the drawer about an overdue licensing may open. */
  tourEnabled?: boolean;
  cardLabel: string;
  /** True if the banner says that the order includes the vehicle document. */
  licensingExtraInfoEnabled?: boolean;
  /** With the services' names. */
  availablePaymentMethods: string[];
  drawerDescription?: string;
  debits: {
    licensing: { amount: string; daysToDueDate: number; dueDateLabel?: string; isOverdue?: boolean };
    total: string;
    debitsList?: { label: string; amount: string }[];
  };
  fullDialog: {
    isEnabled: boolean;
    /** "{{highlight}}" in this text is replaced by `labelHighlight`. */
    label: string;
    labelHighlight?: string;
    description?: string;
    /** Shown on the picture. */
    imageText?: string;
    /** True if the app can't issue this vehicle's document. */
    shouldShowWarning?: boolean;
  };
  /** The service hasn't finished yet, so the app has to ask again. */
  isLoadingDebits?: boolean;
  errorGetDebits?: boolean;
};

/** Replaces a missing summary. With it, no component shows by itself. */
export const unknownLicensingDebits: LicensingDebitsInfo = {
  cardLabel: 'Licenciamento',
  licensingExtraInfoEnabled: true,
  availablePaymentMethods: ['CARTAO', 'PIX', 'BOLETO'],
  drawerDescription: 'Confira os débitos necessários para licenciar o seu veículo',
  debits: { licensing: { amount: 'R$ 0', daysToDueDate: 0 }, total: 'R$ 0', debitsList: [] },
  fullDialog: { isEnabled: false, label: 'Licenciamento é no Vuziz Udo do Tarvio!' },
};

type Batch = { licensePlate: string; debitBatchId: number };

export const licensingDebitsClient = {
  fetchLicensingDebitsByDebitsBatchId: async ({ licensePlate, debitBatchId }: Batch, tracing?: TracingOptions) => {
    const address = path`/v2/car/license-plate/${licensePlate}/licensing/debits-batch-id/${debitBatchId}`;
    return (
      await gateway.get<LicensingDebitsInfo>(address, {
        tracing,
        needs: {
          'availablePaymentMethods?': ['string'],
          debits: {
            licensing: { amount: 'string' },
            total: 'string',
            'debitsList?': [{ label: 'string', amount: 'string' }],
          },
          fullDialog: { isEnabled: 'boolean' },
        },
      })
    ).data;
  },
};
