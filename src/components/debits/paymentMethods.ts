import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import type { ColorName, IconName } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

type PaymentMethodRow = {
  method: CheckoutPaymentMethod;
  icon: IconName;
  iconColor: ColorName;
  background: ColorName;
  title: string;
  description?: string;
  /** The whole description in one line. */
  summary: string;
  isNew?: boolean;
};

const ROWS: PaymentMethodRow[] = [
  {
    method: 'CREDIT_CARD',
    icon: 'Cartao',
    iconColor: 'brand_primary_darkest',
    background: 'brand_primary_lightest',
    title: 'Cartão de crédito',
    description: 'Em até 12x',
    summary: 'Cartão em até 12x',
  },
  {
    method: 'PIX',
    icon: 'Pix',
    iconColor: 'status_success',
    background: 'secondary_menta',
    title: 'Pix',
    summary: 'Pix',
  },
  {
    method: 'BOLETO',
    icon: 'Boleto',
    iconColor: 'status_alert',
    background: 'status_alert_light',
    title: 'Boleto',
    description: 'A vista',
    summary: 'Boleto à Vista',
  },
  {
    method: 'INSTALLMENT_BILLET',
    icon: 'BoletoParcelado',
    iconColor: 'status_critical',
    background: 'status_critical_light',
    title: 'Boleto Parcelado',
    description: 'Via boleto flex em até 24x',
    summary: 'Boleto Parcelado em até 24x',
    isNew: true,
  },
];

/** All payment methods of the app, even if they can't pay the selected items. */
export const usePaymentMethodRows = () => {
  const { boletoFlex } = useTestABConfig();
  return ROWS.filter(({ method }) => boletoFlex || method !== 'INSTALLMENT_BILLET');
};
