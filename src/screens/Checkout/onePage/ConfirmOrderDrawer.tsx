/*
 * Shows the person what will be paid, how and by when, and asks for a confirmation before the form
 * is submitted. The parent owns the visibility, the payment method and the submit function;
 * amounts, fee and vehicle are read from hooks, so the summary follows the current checkout state.
 * Summary and Deadline fill the body, while the footer holds the notice of a changed order, the
 * total and the two buttons. Confirming is possible once the tariff is known and the order counts
 * as read.
 */
import { useState } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import {
  Box,
  Button,
  colors,
  Drawer,
  type IconName,
  Icons,
  Row,
  Separator,
  Tooltip,
  Typography,
} from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { TouchArea } from '@/design-system/TouchArea';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { isRenainfOrderWithFee } from '@/store/checkout/totals';
import { formatAmount } from '@/utils/money';

import { FeeGate } from '../form/FeeGate';
import { OrderChanged } from '../form/OrderChanged';
import { CardSurchargeLine, formatFee, SummaryLine } from '../form/SummaryLine';
import { useCurrentTariffValue, useInstallmentOptions } from '../state/rates';
import type { useAgreedOrder } from '../state/useAgreedOrder';
import { useCheckoutMainService, useOrderExpectedDate } from '../state/useOrderSummary';
import { useBoughtKinds } from './useBoughtKinds';

/**
 * From order, hasChanged adds a notice above the total but doesn't disable the button; isRead
 * being false does disable it.
 */
type ConfirmOrderDrawerProps = {
  isVisible: boolean;
  handleCloseDrawer: () => void;
  paymentMethod: CheckoutPaymentMethod;
  order: Pick<ReturnType<typeof useAgreedOrder>, 'hasChanged' | 'isRead'>;
  submitForm: () => void;
};

/** The name of each payment method in the summary, and the text of the button that places the order. */
export const METHODS: Record<CheckoutPaymentMethod, { label: string; icon: IconName; button: string }> = {
  CREDIT_CARD: { label: 'Cartão de Crédito', icon: 'Cartao', button: 'Confirmar e pagar' },
  BOLETO: { label: 'Boleto', icon: 'Boleto', button: 'Gerar boleto' },
  PIX: { label: 'Pix', icon: 'Pix', button: 'Gerar código Pix' },
  INSTALLMENT_BILLET: { label: 'Boleto parcelado', icon: 'BoletoParcelado', button: 'Confirmar e pagar' },
};

/** A summary of the order before it is placed. */
export const ConfirmOrderDrawer = ({
  isVisible,
  handleCloseDrawer,
  paymentMethod,
  order: { hasChanged, isRead },
  submitForm,
}: ConfirmOrderDrawerProps) => {
  // The footer shows totalWithInterests for the card and total for 'BOLETO' and 'PIX'. For
  // 'INSTALLMENT_BILLET' it shows no total, and the person concludes the payment at the partner.
  const { debits, total, totalWithInterests } = useCheckout();
  const { renainfService } = useTarvioServices().data;
  const { data: mainService } = useCheckoutMainService();
  // While this is false, the footer leaves the total out and keeps the confirm button disabled, so
  // nobody confirms an amount that lacks the fee.
  const { isKnown } = useCurrentTariffValue();

  // Sends the event with the order as it stands, then submits, then closes. submitForm isn't
  // awaited, so the drawer closes without waiting for a result, and the caller has to show
  // progress or failure.
  const confirm = () => {
    sendEventAndBraze('CLICOU_NO_BOTAO_PARA_CONFIRMAR_PEDIDO', {
      MAIN_SERVICE: mainService,
      HAS_RENAINF_FEE: isRenainfOrderWithFee(debits, renainfService),
    });
    submitForm();
    handleCloseDrawer();
  };
  // Belongs to the cancel button. Dismissing the drawer itself calls handleCloseDrawer directly,
  // so that path sends no cancel event from here.
  const cancel = () => {
    sendEventAndBraze('CANCELOU_CONFIRMACAO_PEDIDO');
    handleCloseDrawer();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label="Confirmar Pagamento">
      <DrawerBody>
        <Typography type="subtitle1" role="heading" align="center" mb="16px">
          Confirmar Pagamento
        </Typography>
        <Summary method={paymentMethod} />
      </DrawerBody>
      <DrawerFooter>
        {hasChanged && <OrderChanged mb="8px" />}
        {isKnown && paymentMethod !== 'INSTALLMENT_BILLET' && (
          <Box mb="8px">
            <SummaryLine
              name="Valor total do pedido"
              value={formatAmount(paymentMethod === 'CREDIT_CARD' ? totalWithInterests : total)}
            />
          </Box>
        )}
        <Button contained text={METHODS[paymentMethod].button} disabled={!isKnown || !isRead} onPress={confirm} />
        <Button text="Cancelar" onPress={cancel} mt="8px" />
      </DrawerFooter>
    </Drawer>
  );
};

/**
 * Lists the vehicle, the bought kinds, the amounts and the payment method. useBoughtKinds is
 * called inside the JSX, but it is still a hook: that part must not move into a condition or below
 * an early return.
 */
const Summary = ({ method }: { method: CheckoutPaymentMethod }) => {
  const { data: vehicle } = useVehicle();
  const { total, installments } = useCheckout();
  // The fee line needs an actual fee, so a known tariff without one leaves the line out. The text
  // of the instalments depends on isKnown instead.
  const { data: fee, isKnown } = useCurrentTariffValue();
  // The state holds a bare count, and the option with the same value supplies the text: for
  // installments [3] it is the option whose value is 3. If no option matches, chosen is undefined
  // and the row shows the method's label alone.
  const chosen = useInstallmentOptions().find(({ value }) => value === installments[0]);
  const { label, icon } = METHODS[method];

  return (
    <>
      <Caption text="Veículo" />
      <Typography weight={700}>{vehicle.model}</Typography>
      <Typography type="body2">{formatLicensePlate(vehicle.licensePlate)}</Typography>

      <Caption text="Resumo dos valores" />
      {useBoughtKinds().map((line) => (
        <SummaryLine key={line.label} name={line.label} value={formatAmount(line.value)} />
      ))}
      <FeeGate>
        {fee && <SummaryLine name={fee.label ?? ''} value={formatFee(fee)} />}
        <SummaryLine name="Subtotal" value={formatAmount(total)} />
        <CardSurchargeLine />
      </FeeGate>

      <Caption text="Forma de pagamento" />
      <Row alignItems="center" py="8px" style={{ gap: 8 }}>
        <Icons icon={icon} />
        <Typography type="body2" flex={1}>
          {label}
        </Typography>
        {method === 'CREDIT_CARD' && isKnown && chosen && (
          <Typography type="body2" weight={700}>
            {chosen.label}
          </Typography>
        )}
      </Row>
      <Separator />
      <Deadline method={method} />
      {method === 'INSTALLMENT_BILLET' && (
        <Row py="8px" style={{ gap: 8 }}>
          <Icons icon="Info" />
          <Typography type="body2" flex={1}>
            Ao continuar, você será redirecionado para o nosso parceiro para concluir o pagamento
          </Typography>
        </Row>
      )}
    </>
  );
};

const Caption = ({ text }: { text: string }) => (
  <Typography type="caption" color="neutral_dark" mt="16px" mb="4px">
    {text}
  </Typography>
);

/** The order's expected end date, if it is known. */
const Deadline = ({ method }: { method: CheckoutPaymentMethod }) => {
  // The date is looked up for the given method, so the row can differ from one method to another.
  const { data: date } = useOrderExpectedDate(method);
  // This state has to stay above the return for a missing date. Otherwise the number of hooks
  // would change once the date arrives, which React doesn't allow.
  const [isExplained, setExplained] = useState(false);
  if (!date) return null;
  return (
    <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" py="8px" style={{ columnGap: 16 }}>
      <Tooltip
        isVisible={isExplained}
        onClose={() => setExplained(false)}
        contentStyle={{ backgroundColor: colors.neutral_darkest }}
        content={
          <Typography type="body2" color="neutral_white">
            O pagamento dos débitos é imediato e dentro do prazo de vencimento. Mas a baixa poderá levar alguns dias
          </Typography>
        }
      >
        <TouchArea reach={12} onPress={() => setExplained(true)}>
          <Row alignItems="center" style={{ gap: 8 }}>
            <Typography type="body2">Prazo</Typography>
            <Icons icon="Info" width={20} height={20} />
          </Row>
        </TouchArea>
      </Tooltip>
      <Box flexShrink={1}>
        <Typography type="body2" weight={700} align="right">
          {date}
        </Typography>
      </Box>
    </Row>
  );
};
