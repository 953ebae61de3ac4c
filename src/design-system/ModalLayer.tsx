import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, StyleSheet } from 'react-native';

export type ModalLayerProps = {
  /** Stands at the foot of the layer, unless it fills it: then with `pointerEvents="box-none"`. */
  children: ReactNode;
  /** The person goes back or presses Escape. */
  onClose?: () => void;
  /** The person presses beside the content. */
  onPressOutside?: () => void;
  /** Leaves the screen behind as bright as it was. */
  transparent?: boolean;
  /** What a screen reader calls it: its first text where nothing is said. */
  'aria-label'?: string;
};

/** Lies over the whole app while it is mounted, above the keyboard. Every sheet and dialog stands in one. */
export const ModalLayer = ({ children, onClose, onPressOutside, transparent }: ModalLayerProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType="fade"
    onRequestClose={onClose}
    testID="modal-layer"
  >
    <KeyboardAvoidingView behavior="padding" style={styles.layer}>
      <Pressable
        testID="modal-backdrop"
        aria-hidden
        onPress={onPressOutside}
        style={[styles.backdrop, !transparent && styles.dimmed]}
      />
      {children}
    </KeyboardAvoidingView>
  </Modal>
);

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: StyleSheet.absoluteFill,
  dimmed: { backgroundColor: 'rgba(19, 20, 22, 0.64)' },
});
