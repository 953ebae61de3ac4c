import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';

type PaymentRulesModalProps = { isVisible: boolean; isRenainfForce?: boolean; onCloseModal: () => void };

/** Says why selecting a debit changed others. */
export const PaymentRulesModal = ({ isVisible, isRenainfForce = false, onCloseModal }: PaymentRulesModalProps) => (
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
    </Box>
    <Button contained text="Valeu, Tarvio" onPress={onCloseModal} />
  </Drawer>
);
