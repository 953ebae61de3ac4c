import { useEffect, useState } from 'react';
import { AccessibilityInfo, StyleSheet } from 'react-native';

import type { FipeMonthPrice } from '@/api/fipe/fipeClient';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { Box, colors, Icons, Row, Separator, ShapeIcon, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useFipePricesByCode } from '@/hooks/fipe/useFipe';
import { useFipeContext } from '@/hooks/fipe/useFipeContext';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { numberToReal } from '@/utils/money';
import { capitalize } from '@/utils/names';

/** The prices for the current vehicle's version. */
export const useCurrentPrices = () => useFipePricesByCode(useFipeContext().current);

const TRENDS = {
  INCREASED: { icon: 'Estatistica', color: colors.status_success, label: 'Subiu' },
  DECREASED: { icon: 'Estatistica2', color: colors.status_error, label: 'Caiu' },
  other: { icon: 'Estatistica3', color: colors.status_info, label: 'Estável' },
} as const;

const Trend = ({ status = 'other' }: { status?: string }) => {
  const { icon, color, label } = TRENDS[status as keyof typeof TRENDS] ?? TRENDS.other;
  return (
    <Box role="img" aria-label={label}>
      <Icons icon={icon} fill={color} />
    </Box>
  );
};

/** The vehicle and the version of these prices. */
export const VehicleInfo = ({ onPress }: { onPress?: () => void }) => {
  const { licensePlate } = useVehicle().data;
  const { data } = useCurrentPrices();
  const model = data?.vehicle?.model?.split(' ').map(capitalize).join(' ');
  const hasLittleRoom = useHasLittleRoom();
  const change = onPress && (
    <TouchArea reach={12} onPress={onPress} style={styles.action}>
      <Typography type="caption" color="brand_primary_darkest">
        Alterar
      </Typography>
      <Icons icon="Reload" width={16} height={16} fill={colors.brand_primary_darkest} />
    </TouchArea>
  );

  return (
    <>
      <Row px="24px" pb="16px" alignItems="center">
        <ShapeIcon
          icon="Automovel"
          background={colors.status_info_light}
          iconColor={colors.brand_primary_darkest}
          iconSize={20}
        />
        <Box flex={1} mx="16px">
          <Typography type="caption" color="neutral_dark">
            {licensePlate && formatLicensePlate(licensePlate)}
          </Typography>
          {model && (
            <Typography weight={700} color="neutral_dark">
              {model}
            </Typography>
          )}
          {hasLittleRoom && change}
        </Box>
        {!hasLittleRoom && change}
      </Row>
      <Separator />
    </>
  );
};

/** The newest price. Its number counts up to the value. */
export const CountSection = ({ fipeValue }: { fipeValue?: FipeMonthPrice }) => {
  const { price = 0, month = '-', year = '-', priceStatus } = fipeValue ?? {};
  return (
    <Box py="24px">
      <Row alignItems="center">
        <Trend status={priceStatus} />
        <Typography type="caption" ml="8px">
          {month}, {year}
        </Typography>
      </Row>
      <CountedPrice key={price} price={price} />
    </Box>
  );
};

const CountedPrice = ({ price }: { price: number }) => {
  const share = useCountUp();
  return (
    // The text is already large. At twice the size, the amount would break.
    <Typography type="h2" aria-label={numberToReal(price)}>
      {numberToReal(share === 1 ? price : Math.round(price * share))}
    </Typography>
  );
};

const DURATION = 3200;
const FRAME = 40;

/** The progress of the counting from 0 to 1, fast at first. If the person has asked for less motion, it is 1 at once. */
const useCountUp = () => {
  const [share, setShare] = useState(0);

  useEffect(() => {
    const begun = Date.now();
    const timer = setInterval(() => {
      const passed = Math.min(1, (Date.now() - begun) / DURATION);
      setShare(1 - (1 - passed) ** 3);
      if (passed === 1) clearInterval(timer);
    }, FRAME);
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => {
      if (!isReduced) return;
      clearInterval(timer);
      setShare(1);
    });
    return () => clearInterval(timer);
  }, []);

  return share;
};

/** One month's price. */
export const PriceItem = ({
  month,
  year,
  priceFormatted,
  priceStatus,
  hasBorder,
}: FipeMonthPrice & { hasBorder?: boolean }) => (
  <Row minHeight={40} py="8px" alignItems="center" flexWrap="wrap" style={hasBorder && styles.border}>
    <Trend status={priceStatus} />
    <Typography type="caption" flexGrow={1} flexShrink={1} mx="8px">
      {month}, {year}
    </Typography>
    <Typography type="caption" weight={700} ml="auto">
      {priceFormatted}
    </Typography>
  </Row>
);

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  border: { borderBottomWidth: 1, borderColor: colors.neutral_lightest },
});
