import { useNavigation } from '@react-navigation/native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { hasDebitPayable, hasDebitsNotInProcess } from '@/api/debits/debits';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';

/** Whether Home calls to the checkout, for which its top changes colours. */
export const useCtaToCheckoutEnabled = () => {
  const { debits } = useDebits().data;
  const isInTest = useTestABConfig().testABCTAToCheckoutInHome === 'test';
  return isInTest && hasDebitsNotInProcess(debits) && hasDebitPayable(debits);
};

/** A strip over Home that leads to the checkout. */
export const CtaToCheckout = () => {
  const navigation = useNavigation();

  const press = () => {
    sendEventAndBraze('HOME_CLICOU_CTA_PARA_O_CHECKOUT');
    navigation.navigate('CheckoutStack', { fromCta: true });
  };
  return useCtaToCheckoutEnabled() ? (
    <TouchArea role="link" onPress={press} style={{ backgroundColor: colors.brand_secondary }}>
      <Row px="20px" py="12px" alignItems="center" justifyContent="space-between">
        <Box w="60%">
          <Typography type="subtitle2">Resolva tudo</Typography>
          <Typography type="caption">Documento do veículo + Débitos em dia sem dor de cabeça</Typography>
        </Box>
        <Icons icon="DirecaoDir" fill={colors.neutral_darkest} />
      </Row>
    </TouchArea>
  ) : null;
};
