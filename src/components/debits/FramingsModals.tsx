import { Box, Button, Drawer, Icons, Typography, colors } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { isLicensing } from '@/store/checkout/debitSelection';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { turnForcedToggleDebitModalOff } from '@/store/ui/ui';
import { formatAmount } from '@/utils/money';

import { DebitExtraInfoModal } from './DebitExtraInfoModal';
import { useIsInCheckout } from './useIsInCheckout';

type FramingsModalsProps = { tooltipModal: boolean; setTooltipModal: (isVisible: boolean) => void };

/** The list's explanations over the screen: what debits are, and why other debits were selected too. */
export const FramingsModals = ({ tooltipModal, setTooltipModal }: FramingsModalsProps) => {
  const dispatch = useAppDispatch();
  // Home's list is still drawn under the checkout, where debits are selected.
  const isInCheckout = useIsInCheckout();
  const isForced = useAppSelector(({ ui }) => ui.isDebitForcedToggleModalOn);
  const isRenainfForce = useAppSelector(({ ui }) => ui.isRenainfForce);

  return (
    <>
      <PaymentRulesModal
        isVisible={isInCheckout && isForced}
        isRenainfForce={isRenainfForce}
        onCloseModal={() => dispatch(turnForcedToggleDebitModalOff(false))}
      />
      <DebitExtraInfoModal
        visible={tooltipModal}
        noIcon
        title="O que são Débitos?"
        description={WHAT_DEBITS_ARE}
        buttonText="Valeu, Tarvio!"
        closeModal={() => setTooltipModal(false)}
      />
    </>
  );
};

const WHAT_DEBITS_ARE = `Os débitos do seu veículo são todas as multas que você levou com esse veículo e ainda não pagou!

Além disso, tem IPVA, Licenciamento e DPVAT; que são impostos que temos que pagar ao governo todo ano quando temos um veículo!`;

type PaymentRulesModalProps = { isVisible: boolean; isRenainfForce?: boolean; onCloseModal: () => void };

/** Explains why selecting a debit changed others. */
const PaymentRulesModal = ({ isVisible, isRenainfForce = false, onCloseModal }: PaymentRulesModalProps) => {
  const { debits, total } = useCheckout();
  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={onCloseModal} aria-label="Atenção">
      <Box alignItems="center" pb="24px">
        <Icons icon="Info" width={40} height={40} fill={colors.status_attention} />
        <Typography type="subtitle2" role="heading" mt="16px" mb="16px">
          Atenção
        </Typography>
        <Typography align="center">
          {isRenainfForce
            ? 'Para seguirmos com a emissão do seu CRLV é necessário o pagamento de todas as multas Renainf em aberto!'
            : 'Para licenciar seu veículo, é necessário que você pague todos os débitos obrigatórios, como DPVAT, IPVA, multas e licenciamentos vencidos.'}
        </Typography>
        {!debits.some(isLicensing) && (
          <Typography weight={700} align="center" mt="16px">
            {`O licenciamento ficou fora da seleção. Agora o subtotal é de ${formatAmount(total)}.`}
          </Typography>
        )}
      </Box>
      <Button contained text="Valeu, Tarvio" onPress={onCloseModal} />
    </Drawer>
  );
};
