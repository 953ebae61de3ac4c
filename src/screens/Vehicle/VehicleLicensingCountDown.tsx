import { useIsFocused, useRoute } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { logEvent } from '@/analytics/analytics';
import { DrawerNames } from '@/components/drawers/drawerNames';
import { Room } from '@/components/layout/Room';
import { useLicensingDrawers } from '@/components/licensing/useLicensingDrawers';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { HandlingContext } from '@/components/tour/TourScrollView';
import { Box, colors, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useLicensingDebits } from '@/hooks/licensing/useLicensingDebits';
import { getMMKVInstance } from '@/platform/fastStore';

import { getBgProgressFromDueDate, getProgressFromDueDate, getTextFromDueDate } from './countDown';

type VehicleLicensingCountDownProps = {
  /**
   * The content below the countdown. If there is no countdown, its room after that content closes softly. Once the person
   * has touched the page, it stays free until they leave the tab.
   */
  children: ReactNode;
};

export const VehicleLicensingCountDown = ({ children }: VehicleLicensingCountDownProps) => {
  const { data, isLoading, isSuccess } = useLicensingDebits();
  const isCounting = isSuccess && data.countdownEnabled && data.debits.licensing.daysToDueDate !== undefined;
  const hasPlace = usePlace(isLoading ? undefined : isCounting);
  useEffect(() => logEvent('VISUALIZOU_LEMBRETE_ABA_VEICULOS'), []);

  return (
    <>
      {hasPlace && isLoading && (
        <Box mb="8px">
          <LoadingShimmer label="Carregando o prazo do licenciamento" height={HEIGHT} />
        </Box>
      )}
      {hasPlace && !isLoading && isCounting && <CountDown />}
      {children}
      {!isLoading && !isCounting && <Room height={hasPlace ? HEIGHT + 8 : 0} isMoving />}
    </>
  );
};

/** The days that are left to license the vehicle, and the price. A press shows the details. */
const CountDown = () => {
  const { name } = useRoute();
  const { openDrawer } = useLicensingDrawers();
  const { amount, daysToDueDate = 0 } = useLicensingDebits().data.debits.licensing;

  const press = () => {
    logEvent('CLICOU_LEMBRETE_ABA_VEICULOS');
    openDrawer(DrawerNames.LICENSING_DEBITS, name);
  };
  const family = getBgProgressFromDueDate(daysToDueDate);
  return (
    <TouchArea onPress={press} style={styles.block}>
      <Row justifyContent="space-between" mb="4px">
        <Typography type="caption" color="neutral_dark">
          Licenciamento
        </Typography>
        <Typography type="caption" color="neutral_dark">
          Valor
        </Typography>
      </Row>
      <Row justifyContent="space-between" flexWrap="wrap" mb="4px">
        <Typography type="button" mr="16px">
          {getTextFromDueDate(daysToDueDate)}
        </Typography>
        <Typography type="button" ml="auto">
          {amount}
        </Typography>
      </Row>
      <View style={[styles.bar, { backgroundColor: colors[`status_${family}_light`] }]}>
        <View
          testID="countdown-fill"
          style={[
            styles.bar,
            { width: `${getProgressFromDueDate(daysToDueDate)}%`, backgroundColor: colors[`status_${family}`] },
          ]}
        />
      </View>
    </TouchArea>
  );
};

const HEIGHT = 54;
/** First the person sees that there is no countdown. */
const PAUSE = 500;

/**
 * Whether there is room for the countdown. The content below must not move while the tab is visible. So the room stays as
 * it was last time until the answer has come. If they have touched the page by then, it stays until they leave the tab.
 */
const usePlace = (isNeeded?: boolean) => {
  const isFocused = useIsFocused();
  const [hasPlace, setPlace] = useState(() => isNeeded ?? getMMKVInstance().getBoolean(KEY) ?? true);
  if (!isFocused && isNeeded !== undefined && isNeeded !== hasPlace) setPlace(isNeeded);

  const handling = use(HandlingContext);
  useEffect(() => {
    if (isNeeded === undefined) return undefined;
    getMMKVInstance().set(KEY, isNeeded);
    if (isNeeded) return undefined;
    const timer = setTimeout(() => handling.current.isTouched || setPlace(false), PAUSE);
    return () => clearTimeout(timer);
  }, [isNeeded, handling]);
  return hasPlace;
};

const KEY = 'vehicle.hasCountDown';

const styles = StyleSheet.create({
  block: { width: '100%', minHeight: HEIGHT, marginBottom: 8 },
  bar: { height: 6, borderRadius: 3 },
});
