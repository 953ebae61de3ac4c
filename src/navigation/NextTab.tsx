import { StyleSheet } from 'react-native';

import { Loading } from '@/components/feedback/Loading';
import { Moving } from '@/components/motion/Moving';

/** People don't look at the tab that they left for longer. */
const PATIENCE = 300;

/**
 * Covers the former tab if the next one takes long to draw. The phone itself makes this visible. If the app changed its
 * state for that, the drawing would start again.
 */
export const NextTab = () => (
  <Moving
    style={[StyleSheet.absoluteFill, { backgroundColor: 'white' }]}
    from={{ opacity: 0 }}
    delay={PATIENCE}
    duration={1}
  >
    <Loading />
  </Moving>
);
