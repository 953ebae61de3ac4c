import { StyleSheet } from 'react-native';

import { Loading } from '@/components/feedback/Loading';
import { Moving } from '@/components/motion/Moving';

/** Nobody looks longer at the tab that they left. */
const PATIENCE = 300;

/**
 * Covers the former tab where the next one takes long to draw. The phone itself brings it into sight: with a change of ours
 * that drawing would begin anew.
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
