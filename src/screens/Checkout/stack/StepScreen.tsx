import { useFocusEffect } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, useCallback, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Layout } from '@/components/layout/Layout';
import { Box, Separator, SimpleHeader } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { CheckoutInfoCard } from '../form/CheckoutInfoCard';

type StepScreenProps = {
  title: string;
  children: ReactNode;
  footer?: ReactNode;
  /** Closes the checkout instead of going back one step. */
  close?: () => void;
  /** When the person comes back, the page is at its top again. */
  returnsToTop?: boolean;
};

/** One step of the checkout: a header, scrolling content, and a fixed part at the bottom. */
export const StepScreen = ({ title, children, footer, close, returnsToTop }: StepScreenProps) => {
  const { bottom } = useSafeAreaInsets();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useFocusEffect(
    useCallback(() => {
      if (returnsToTop) scroller.current?.scrollTo({ y: 0, animated: false });
    }, [returnsToTop]),
  );
  return (
    <Layout noPadding disableTouchableFeedback neutral_lightest>
      <SimpleHeader title={title} {...(close && { leftIcon: 'Fechar', leftIconPress: close })} />
      <ScrollView
        ref={scroller}
        style={styles.scroller}
        contentContainerStyle={[styles.content, { paddingBottom: footer ? 24 : bottom + 24 }]}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      {footer && <Box style={[styles.footer, { paddingBottom: bottom + 16 }]}>{footer}</Box>}
    </Layout>
  );
};

/** The vehicle of this order. Without a vehicle, it draws nothing. */
export const VehicleLine = () => {
  const { data: vehicle } = useVehicle();
  return vehicle.id ? (
    <Box mb="24px">
      <CheckoutInfoCard icon="Automovel" title={vehicle.licensePlate} description={formatModelAndBrand(vehicle)} />
      <Box mt="16px">
        <Separator color="neutral_light" />
      </Box>
    </Box>
  ) : null;
};

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { paddingHorizontal: 24 },
  footer: {
    paddingHorizontal: 24,
    paddingTop: 16,
    backgroundColor: 'white',
    boxShadow: '0px -2px 8px rgba(69, 74, 83, 0.16)',
  },
});
