import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PictureHeading } from '@/components/media/PictureHeading';
import { Box, colors } from '@/design-system';
import { useTextHeight } from '@/design-system/useAppWidth';

type FlowPageProps = { header: ReactNode; children: ReactNode; footer?: ReactNode; bg?: string };

/**
 * A header, scrolling content, and a raised panel at the bottom. On a low screen, the panel scrolls with the content, so
 * that it doesn't cover the page.
 */
export const FlowPage = ({ header, children, footer, bg }: FlowPageProps) => {
  const insets = useSafeAreaInsets();
  const isLow = useTextHeight() < LOWEST_WITH_PANEL;
  const panel = footer && <Box style={[styles.footer, { paddingBottom: insets.bottom + 16 }]}>{footer}</Box>;
  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      {header}
      <ScrollView
        tabIndex={0}
        keyboardShouldPersistTaps="handled"
        style={{ flex: 1, backgroundColor: bg }}
        contentContainerStyle={{ flexGrow: 1 }}
      >
        <Box style={styles.content}>{children}</Box>
        {isLow && panel}
      </ScrollView>
      {!isLow && panel}
    </Box>
  );
};

const LOWEST_WITH_PANEL = 400;

export const Heading = ({ children }: { children: string }) => (
  <PictureHeading path="img/handProgramedPayment.png" width={89} height={102}>
    {children}
  </PictureHeading>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16, gap: 24 },
  footer: {
    paddingHorizontal: 16,
    paddingTop: 16,
    backgroundColor: colors.neutral_white,
    boxShadow: '0px -2px 8px rgba(69, 74, 83, 0.16)',
  },
});
