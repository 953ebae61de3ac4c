import { getConfig } from '@/config/remoteValues';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';
import { openStorePage } from '@/platform/storePage';

type UpdateAppDrawerProps = { isVisible: boolean; handleCloseDrawer: () => void };

const TITLE = 'Atualização disponível';

export const UpdateAppDrawer = ({ isVisible, handleCloseDrawer }: UpdateAppDrawerProps) => {
  const update = () => {
    const page = getConfig('storeUrl');
    const opening = page ? openAddress(page) : openStorePage();
    opening.catch((error) => reportError('Erro ao abrir a loja de aplicativos', error));
    handleCloseDrawer();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label={TITLE}>
      <Box alignItems="center" mb="24px">
        <Icons icon="SmartphoneAttention" fill={colors.brand_primary} width={48} height={48} />
        <Typography type="subtitle2" align="center" mt="16px" role="heading">
          {TITLE}
        </Typography>
        <Typography type="body2" align="center" mt="8px">
          Uma versão mais nova do aplicativo está disponível para você. Deixe o aplicativo atualizado para não perder
          nenhuma novidade.
        </Typography>
      </Box>
      <Button contained text="Atualizar" onPress={update} mb="8px" />
      <Button text="Atualizar depois" onPress={handleCloseDrawer} />
    </Drawer>
  );
};
