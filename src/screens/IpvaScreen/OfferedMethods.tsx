import { toPaymentMethodType } from '@/api/checkout/checkoutRecords';
import { usePaymentMethodRows } from '@/components/debits/paymentMethods';
import { Icons, Row, Typography } from '@/design-system';

/** The payment methods of the offer. `names` are the services' names. */
export const OfferedMethods = ({ names }: { names: string[] }) => {
  const offered = usePaymentMethodRows().filter(
    ({ method }) => method !== 'INSTALLMENT_BILLET' && names.includes(toPaymentMethodType[method]),
  );
  return (
    <Row
      flexWrap="wrap"
      justifyContent={offered.length < 3 ? 'flex-start' : 'space-between'}
      style={{ columnGap: 24, rowGap: 8 }}
    >
      {offered.map(({ method, icon, title }) => (
        <Row key={method} alignItems="center">
          <Icons icon={icon} />
          <Typography type="body2" ml="8px">
            {title}
          </Typography>
        </Row>
      ))}
    </Row>
  );
};
