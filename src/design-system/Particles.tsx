import { StyleSheet } from 'react-native';

import { CDN_URL } from '@/platform/cdnUrl';

import { Box, type BoxProps } from './Box';
import { Picture } from './Picture';

/** Coloured shapes beside a heading. */
export const Particles = () => (
  <Box aria-hidden w={120} mr={-24}>
    <Shape right={-1} top={20} />
    <Shape right={-1} top={40} />
    <Shape w={20} h={20} right="50%" top={60} bg="#EF7930" borderRadius={4} style={styles.diamond} />
    <Picture source={{ uri: `${CDN_URL}ui/particles/arrow-down.png` }} style={styles.arrow} />
  </Box>
);

const Shape = (props: BoxProps) => <Box position="absolute" w={30} h={10} bg="#C9F3DD" {...props} />;

const styles = StyleSheet.create({
  diamond: { transform: [{ rotate: '45deg' }] },
  arrow: { position: 'absolute', top: '80%', right: 10, width: 24, height: 28 },
});
