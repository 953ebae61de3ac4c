import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Box, colors, type IconName, Icons, Row, Typography } from '@/design-system';

type OrderBasicDetailsProps = { creationDateString?: string; orderNumber?: number | string };

/** The date and the number of an order. */
export const OrderBasicDetails = ({ creationDateString, orderNumber }: OrderBasicDetailsProps) => (
  <Row justifyContent="space-between" flexWrap="wrap" style={{ gap: 16 }}>
    <Fact icon="Calendario" name="Data da criação" value={creationDateString} />
    <Fact icon="Documento" name="Nº do pedido" value={orderNumber} />
  </Row>
);

const Fact = ({ icon, name, value }: { icon: IconName; name: string; value?: number | string }) => (
  <Row accessible alignItems="center">
    <Icons icon={icon} fill={colors.neutral_dark} />
    <Box ml="8px">
      <Typography type="caption" color="neutral_dark">
        {name}
      </Typography>
      <Typography type="body2">{value ?? '-'}</Typography>
    </Box>
  </Row>
);

type OrderVehicleDetailsProps = { licensePlate: string; model?: string; brand?: string };

export const OrderVehicleDetails = ({ licensePlate, model = '', brand = '' }: OrderVehicleDetailsProps) => {
  const name = formatModelAndBrand({ model, brand });
  return (
    <Box accessible>
      <Typography type="caption" color="neutral_dark">
        Veículo
      </Typography>
      {name ? (
        <Typography type="subtitle1" mb="4px">
          {name}
        </Typography>
      ) : null}
      <Typography type={name ? 'body2' : 'subtitle1'}>
        {licensePlate ? formatLicensePlate(licensePlate) : '-'}
      </Typography>
    </Box>
  );
};
