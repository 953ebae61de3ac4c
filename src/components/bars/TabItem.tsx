import { StyleSheet } from 'react-native';

import { Box, type BoxProps, colors, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useTextRoom } from '@/design-system/useAppWidth';

/** A row of tabs at the top of a page's section. Large texts may need more than one row. */
export const TabList = (props: BoxProps) => (
  <Row role="tablist" flexWrap={useTextRoom() < LEAST_ROOM ? 'wrap' : 'nowrap'} {...props} />
);

/** With less, the names of three tabs would be split in one row. */
const LEAST_ROOM = 312;

type TabItemProps = { label: string; active: boolean; setActive: () => void };

/** The tabs share the width of their list. Longer labels get more of it. */
export const TabItem = ({ label, active, setActive }: TabItemProps) => (
  <TouchArea role="tab" aria-selected={active} onPress={setActive} style={styles.tab}>
    <Typography type="button" weight={600} align="center" color={active ? 'neutral_darkest' : 'neutral_dark'}>
      {label}
    </Typography>
    <Box h={3} mt="8px" borderRadius={8} bg={active ? colors.brand_primary : colors.transparent} />
  </TouchArea>
);

const styles = StyleSheet.create({
  tab: { flexGrow: 1, flexShrink: 1, minHeight: 44, paddingHorizontal: 4, justifyContent: 'flex-end', paddingTop: 8 },
});
