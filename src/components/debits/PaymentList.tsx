import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';

import { Box, Icons, Row, Separator, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

import { usePaymentMethodRows } from './paymentMethods';

/** Says outside the checkout how debits can be paid, and leads there. */
export const PaymentList = () => {
  const navigation = useNavigation();
  return (
    <TouchArea role="link" onPress={() => navigation.navigate('CheckoutStack')}>
      <Typography type="button" mb="8px">
        Meios de pagamento
      </Typography>
      {usePaymentMethodRows().map(({ method, icon, summary, isNew }, index) => (
        <Fragment key={method}>
          {index > 0 && <Separator />}
          <Row alignItems="center" py="12px">
            <Icons icon={icon} />
            <Box flex={1} ml="16px">
              <Typography type="body2">{summary}</Typography>
            </Box>
            {isNew && <Tip type="INFO" text="Novo" />}
          </Row>
        </Fragment>
      ))}
    </TouchArea>
  );
};
