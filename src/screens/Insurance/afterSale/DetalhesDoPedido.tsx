import type { ComponentProps } from 'react';

import type { Insurance } from '@/api/insurance/insurance';
import { OrderBasicDetails, OrderVehicleDetails } from '@/components/orders/orderFacts';
import { Box, Card, type IconName, Icons, Row, Separator, Tip, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { dateTimeFormatter } from '@/utils/dates';
import { currencyIntl } from '@/utils/money';

type TipLook = Pick<ComponentProps<typeof Tip>, 'type' | 'text'>;

const PAYMENTS: Partial<Record<string, TipLook>> = {
  PAGAMENTO: { type: 'INFO', text: 'Em processamento' },
  CONCLUIDO: { type: 'SUCCESS', text: 'Pago' },
  NEGADO: { type: 'ERROR', text: 'Cancelado' },
};

const NO_PAYMENT: TipLook = { type: 'DISABLED', text: 'Não disponível' };

/** The ordered plan, its vehicle and its price. */
export const DetalhesDoPedido = ({ insurance }: { insurance: Insurance }) => {
  const vehicle = useVehicle().data;
  const { id, status, createdAt = '', vehicleId, planName, installments, installmentsValue, paymentMethod } = insurance;
  return (
    <Card y="16px">
      <Typography type="subtitle2" size="18px" role="heading">
        Detalhes do pedido
      </Typography>
      <OrderBasicDetails creationDateString={dateTimeFormatter(createdAt, 'dd/MM/yyyy')} orderNumber={id} />
      {vehicleId && vehicle.id === vehicleId && <Separator />}
      {vehicleId && vehicle.id === vehicleId && <OrderVehicleDetails {...vehicle} />}
      <Separator />
      <Box style={{ gap: 8 }}>
        <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
          <Typography type="caption" color="neutral_dark">
            Resumo dos valores
          </Typography>
          <Tip {...(PAYMENTS[status] ?? NO_PAYMENT)} />
        </Row>
        <TextRow justifyContent="space-between" style={{ gap: 8 }}>
          <Typography type="body2" flexShrink={1}>
            {planName}
          </Typography>
          {installments && installmentsValue ? (
            <Typography type="caption">
              {installments}x de {currencyIntl.format(installmentsValue)}
            </Typography>
          ) : null}
        </TextRow>
      </Box>
      <Separator />
      <DetalhesDoPedidoFormaDePagamento {...(METHODS[paymentMethod ?? ''] ?? BOLETO)} />
    </Card>
  );
};

type Method = { icon: IconName; label: string };

const BOLETO: Method = { icon: 'Boleto', label: 'Boleto' };

const METHODS: Record<string, Method | undefined> = {
  CARTAO: { icon: 'Cartao', label: 'Cartão de crédito' },
  PIX: { icon: 'Pix', label: 'Pix' },
};

const DetalhesDoPedidoFormaDePagamento = ({ icon, label }: Method) => (
  <Box style={{ gap: 8 }}>
    <Typography type="caption" color="neutral_dark">
      Forma de pagamento
    </Typography>
    <Row alignItems="center" style={{ gap: 8 }}>
      <Icons icon={icon} />
      <Typography type="body2">{label}</Typography>
    </Row>
  </Box>
);
