import { StyleSheet } from 'react-native';

import { Box } from './Box';
import { color } from './legacyPalette';
import { Picture } from './Picture';
import { Typography } from './Typography';

/** `icon` is the image's address. */
export const IconCard = ({ icon, text }: { icon: string; text: string }) => (
  <Box w={151} minHeight={135} mx={12} p={16} pb={24} borderWidth={1} borderRadius={16} borderColor={color.blueBorder}>
    <Picture source={{ uri: icon }} resizeMode="contain" style={styles.icon} />
    <Typography type="body2" weight={500} style={styles.text}>
      {text}
    </Typography>
  </Box>
);

const styles = StyleSheet.create({
  icon: { width: 40, height: 40, marginRight: 10, marginBottom: 4 },
  text: { lineHeight: 20 },
});
