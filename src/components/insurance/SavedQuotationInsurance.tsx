import { useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { Box, Card, colors, Icons, Row, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { matchTipWithQuotationDate, useQuotationInsurance } from '@/hooks/insurance/useQuotationInsurance';
import { currencyIntl } from '@/utils/money';

/** Opens the person's insurance quotation again, while it is still valid. */
export const SavedQuotationInsurance = ({ sourceScreen }: { sourceScreen: string }) => {
  const navigation = useNavigation();
  const { data: quotation } = useQuotationInsurance();
  if (!quotation?.isActive) return null;

  const open = () => {
    sendEvent('CLICOU_PARA_COTAR_SEGURO', {
      LOCAL_DO_CARD: sourceScreen,
      REDIRECIONAMENTO: 'Justos',
      STATUS: 'cotação salva',
      'Tipo de veículo': 'carro',
    });
    navigation.navigate('JustosStack', { screen: 'JustosPricing' });
  };
  return (
    <TouchArea role="link" onPress={open}>
      <Card>
        <Row alignItems="center" mb="16px">
          <Box w={40} h={40} alignItems="center" justifyContent="center" borderRadius="40px" bg={colors.partner_justos}>
            <Icons icon="JustosIcon" fill={colors.neutral_white} />
          </Box>
          <Typography type="button" ml="8px" flex={1}>
            Seguro Justos
          </Typography>
          <Icons icon="DirecaoDir" />
        </Row>
        <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
          <Tip type="ALERT" {...matchTipWithQuotationDate(quotation.remainingDays)} />
          <Typography type="caption">A partir de {currencyIntl.format(quotation.bestPrice)}</Typography>
        </Row>
      </Card>
    </TouchArea>
  );
};
