import { StyleSheet } from 'react-native';

import { Box, Button, Typography } from '@/design-system';

type ResendButtonProps = {
  text: string;
  /** Undefined once the button may be pressed. */
  secondsLeft?: number;
  disabled?: boolean;
  isLoading?: boolean;
  onPress: () => void;
};

/** Sends a code again, after enough time for the first SMS to arrive. A screen reader says when the wait is over. */
export const ResendButton = ({ text, secondsLeft, disabled, ...button }: ResendButtonProps) => {
  const isWaiting = secondsLeft !== undefined;
  return (
    <Box>
      <Button {...button} text={isWaiting ? `Aguarde ${secondsLeft}s` : text} disabled={isWaiting || disabled} />
      <Typography role="status" style={styles.unseen}>
        {isWaiting ? '' : 'Você já pode pedir outro código'}
      </Typography>
    </Box>
  );
};

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
