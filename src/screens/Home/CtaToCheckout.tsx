import { useNavigation } from '@react-navigation/native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { hasDebitPayable, hasDebitsNotInProcess } from '@/api/debits/debits';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';

/** True if Home has a notice that opens the checkout. Then the top of Home has other colours. */
export const useCtaToCheckoutEnabled = () => {
  const { debits } = useDebits().data;
  const isInTest = useTestABConfig().testABCTAToCheckoutInHome === 'test';
  return isInTest && hasDebitsNotInProcess(debits) && hasDebitPayable(debits);
};

/** A notice at the top of Home that opens the checkout. */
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
