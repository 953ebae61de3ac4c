import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { isRefusal, type JustosPlan } from '@/api/insurance/justos';
import { openJustosPlan } from '@/api/insurance/justosPayments';
import { NotKnownYet } from '@/api/sendOrFind';
import { InlineError } from '@/components/feedback/InlineError';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { justosConditionsUrl } from '@/config/outsideLinks';
import { Box, Button, colors, Drawer, Icons, Link, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { JustosOffer } from '@/navigation/routes';

import { useOpenPayment } from './useOpenPayment';

/** Opens the payment after the person has accepted the contract. */
export const JustosContractDrawer = ({ offer, selectedPlan }: { offer: JustosOffer; selectedPlan: JustosPlan }) => {
  const [isOpen, setOpen] = useState(false);
  const hasLittleRoom = useHasLittleRoom();
  const mainNavigation = useNavigation();
  const { phone = '' } = useUser().data.user;
  const { id: vehicleId } = useVehicle().data;
  const { open, isPending, error, question } = useOpenPayment();

  const readContract = () => {
    setOpen(false);
    mainNavigation.navigate('ExpandPdf', { source: justosConditionsUrl, title: TITLE });
  };

  const accept = () => {
    setOpen(false);
    if (isPending) return;
    sendEvent('ACEITOU_O_CONTRATO_DE_PRESTACAO_DE_SERVICO_JUSTOS');
    const { quoteId, token } = offer;
    const { coveragesSelected, price } = selectedPlan;
    open(() => openJustosPlan(vehicleId, { coveragesSelected, price, quoteId, token }, phone));
  };

  return (
    <Box px="24px" pt="16px">
      {error && !isPending && (
        // Leaves room for the chat button beside it.
        <Box mr={hasLittleRoom ? undefined : '64px'}>
          <InlineError text={error instanceof NotKnownYet ? NOT_KNOWN : isRefusal(error) ? REFUSED : FAILED} />
        </Box>
      )}
      <TarvioButton fullwidth title="Ir para pagamento" isLoading={isPending} onPress={() => setOpen(true)} />
      <Drawer isVisible={isOpen} handleCloseDrawer={() => setOpen(false)} aria-label={TITLE}>
        <Box alignItems="center" style={{ gap: 16 }}>
          <Icons icon="Documento" width={50} height={50} fill={colors.brand_primary} />
          <Typography type="subtitle2" align="center" role="heading">
            {TITLE}
          </Typography>
          <Typography align="center">
            Para continuar você precisa aceitar o contrato de prestação de serviço.
          </Typography>
          <Link type="DARK" text="Ver contrato" onPress={readContract} />
        </Box>
        <Button contained text="Aceitar e continuar" onPress={accept} mt="16px" />
      </Drawer>
      {question}
    </Box>
  );
};

const TITLE = 'Contrato de prestação de serviço';

const FAILED = 'Não conseguimos abrir o pagamento, e nada foi cobrado. Tente de novo.';
const REFUSED = 'A Justos não aceitou esta oferta, e nada foi cobrado. Faça outra cotação para ver os preços de hoje.';
const NOT_KNOWN =
  'Não conseguimos saber se o seu pagamento anterior foi feito. Se você já pagou, não pague de novo: tente em instantes.';
