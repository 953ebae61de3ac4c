import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, colors, Icons, LogoTarvio, Row } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

/** The app's blue bar: whatever the page below looks like, the way back is ours. */
export const WebViewHeader = ({ onBack }: { onBack: () => void }) => {
  const { top } = useSafeAreaInsets();
  return (
    <Row alignItems="center" bg={colors.brand_primary_dark} pt={top + 20} pb="16px" px="20px">
      <Box flex={1} alignItems="flex-start">
        <TouchArea onPress={onBack} reach={10} aria-label="Voltar">
          <Icons icon="SetaEsquerda" fill={colors.neutral_white} />
        </TouchArea>
      </Box>
      <LogoTarvio width={80} height={32} fill={colors.neutral_white} />
      <Box flex={1} />
    </Row>
  );
};
