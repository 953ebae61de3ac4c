import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** What it takes to license the vehicle, and what the app may show about it. Amounts are texts, to be shown as they are. */
export type LicensingDebitsInfo = {
  bannerEnabled?: boolean;
  countdownEnabled?: boolean;
  /** The drawer about an overdue licensing may open. */
  tourEnabled?: boolean;
  cardLabel: string;
  /** The banner says that the vehicle document is part of the order. */
  licensingExtraInfoEnabled?: boolean;
  /** By the services' own names. */
  availablePaymentMethods: string[];
  drawerDescription?: string;
  debits: {
    licensing: { amount: string; daysToDueDate: number; dueDateLabel?: string; isOverdue?: boolean };
    total: string;
    debitsList?: { label: string; amount: string }[];
  };
  fullDialog: {
    isEnabled: boolean;
    /** "{{highlight}}" in it stands for the next. */
    label: string;
    labelHighlight?: string;
    description?: string;
    /** Stands on the picture. */
    imageText?: string;
    /** The document of this vehicle isn't issued here. */
    shouldShowWarning?: boolean;
  };
  /** The service hasn't finished: it is to be asked again. */
  isLoadingDebits?: boolean;
  errorGetDebits?: boolean;
};

/** Stands in for a summary that isn't there. It lets nothing show by itself. */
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
