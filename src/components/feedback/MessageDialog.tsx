import { Modal } from 'react-native';

import { Box, Button, Typography } from '@/design-system';

type MessageDialogProps = { visible: boolean; title: string; text: string; action: string; onClose: () => void };

/** A message that has to be seen before going on. */
export const MessageDialog = ({ visible, title, text, action, onClose }: MessageDialogProps) => (
  <Modal visible={visible} transparent animationType="fade" onRequestClose={onClose}>
    <Box flex={1} bg="rgba(19, 20, 22, 0.64)" justifyContent="center" px="24px">
      <Box bg="#FFFFFF" borderRadius={16} p="24px">
        <Typography type="subtitle1" align="center" role="heading">
          {title}
        </Typography>
        <Typography align="center" mt="16px" mb="24px">
          {text}
        </Typography>
        <Button contained text={action} onPress={onClose} />
      </Box>
    </Box>
  </Modal>
);
