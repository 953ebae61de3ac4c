import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { colors, Typography } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';

type LoaderProps = { visible: boolean; text?: string };

/** Covers the screen while it waits for an answer. */
export const Loader = ({ visible, text = 'Carregando...' }: LoaderProps) =>
  visible ? (
    <ModalLayer transparent aria-label={text || 'Carregando'}>
      <View style={styles.cover}>
        <ActivityIndicator aria-hidden size="large" color={colors.neutral_white} />
        <Typography size="18px" color="neutral_white" mt="16px">
          {text}
        </Typography>
      </View>
    </ModalLayer>
  ) : null;

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(40, 57, 90, 0.6)',
  },
});
