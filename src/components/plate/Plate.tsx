import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { Box, colors, Typography } from '@/design-system';

/** The picture of a licence plate. Newer plates have a letter after their first digit. */
export const Plate = ({ licensePlate }: { licensePlate: string }) => {
  const isMercosul = /[a-z]/i.test(licensePlate.slice(3));
  return (
    <Box
      w="100%"
      maxWidth={200}
      alignItems="center"
      borderRadius={8}
      style={{ overflow: 'hidden' }}
      {...(isMercosul
        ? { borderWidth: 2, borderColor: colors.brand_primary_darkest }
        : { bg: colors.neutral_lightest, py: '8px' })}
    >
      {isMercosul && (
        <Box w="100%" alignItems="center" bg={colors.brand_primary_darkest}>
          <Typography type="caption" weight={700} color="neutral_white">
            BRASIL
          </Typography>
        </Box>
      )}
      <Typography type="h2">{formatLicensePlate(licensePlate)}</Typography>
    </Box>
  );
};
