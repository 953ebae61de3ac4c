import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';
import { Box, colors, SubpageHeader } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';

type FipePageProps = ComponentProps<typeof SubpageHeader> & { children: ReactNode };

/** The frame of the screens about the FIPE table. */
export const FipePage = ({ children, ...header }: FipePageProps) => {
  const insets = useSafeAreaInsets();
  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: insets.bottom + 24 }]}>
        <SubpageHeader theme="light" ml="0px" {...header} />
        {children}
      </ScrollView>
    </Box>
  );
};

export const FipeLoader = ({ isVisible }: { isVisible: boolean }) => (
  <AnimatedLoader
    isVisible={isVisible}
    onGoBack={useGoBack()}
    stepsString={[
      'Buscando modelo do veículo',
      'Encontrando a versão',
      'Calculando os valores',
      'Aguarde só mais um instante',
    ]}
  />
);

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
