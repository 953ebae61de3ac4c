import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { colors, Typography } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';

type LoaderProps = {
  visible: boolean;
  text?: string;
  /** Actions that the person can take meanwhile. */
  children?: ReactNode;
  /** Called when the person goes back. Without it, they have to wait. */
  onClose?: () => void;
};

/** Covers the screen while it waits for an answer. */
export const Loader = ({ visible, text = 'Carregando...', children, onClose }: LoaderProps) =>
  visible ? (
    <ModalLayer transparent aria-label={text || 'Carregando'} onClose={onClose}>
      <View style={styles.cover}>
        <View aria-hidden>
          <ActivityIndicator size="large" color={colors.neutral_white} />
        </View>
        <Typography size="18px" color="neutral_white" mt="16px">
          {text}
        </Typography>
        {children}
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
