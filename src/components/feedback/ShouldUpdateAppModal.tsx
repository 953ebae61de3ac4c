import { Box, Button, colors, Icons, Typography } from '@/design-system';
import { DrawerBody } from '@/design-system/Drawer';
import { ModalLayer } from '@/design-system/ModalLayer';
import { reportError } from '@/platform/crashReporter';
import { openStorePage } from '@/platform/storePage';

type ShouldUpdateAppModalProps = {
  isVisible: boolean;
  text?: string;
  /** With "suggest", the person may continue without updating. */
  action?: string;
  handleCloseModal: () => void;
};

const TITLE = 'Aplicativo desatualizado!';

/** Covers the app until the person updates it. If they may wait, they can also close it. */
export const ShouldUpdateAppModal = ({ isVisible, text, action, handleCloseModal }: ShouldUpdateAppModalProps) => {
  if (!isVisible) return null;
  const canWait = action === 'suggest';
  const openStore = () => openStorePage().catch((error) => reportError('Erro ao abrir a loja de aplicativos', error));

  return (
    <ModalLayer aria-label={TITLE} onClose={canWait ? handleCloseModal : undefined}>
      <Box flex={1} justifyContent="center" p="20px" pointerEvents="box-none">
        <Box bg={colors.neutral_white} borderRadius={16} flexShrink={1} p="24px">
          <DrawerBody>
            <Box alignItems="center">
              <Icons icon="Warning" fill={colors.status_error} width={48} height={48} />
              <Typography type="subtitle1" align="center" mt="16px" role="heading">
                {TITLE}
              </Typography>
              <Typography align="center" mt="16px" mb="16px">
                {text}
              </Typography>
            </Box>
          </DrawerBody>
          <Button contained text="Atualizar!" onPress={openStore} mt="8px" w="100%" />
          {canWait && <Button text="Atualizar depois" onPress={handleCloseModal} mt="8px" w="100%" />}
        </Box>
      </Box>
    </ModalLayer>
  );
};
