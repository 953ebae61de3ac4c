import { renew } from '@/api/queryClient';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Drawer, Typography } from '@/design-system';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';

const TITLE = 'Atualizar informações';

/** However the person closes it, Home opens with the vehicle's new data. */
export const FinishDrawer = ({ isVisible }: { isVisible: boolean }) => {
  const returnToHome = useReturnToHome();
  const close = () => {
    void renew(['vehicle']);
    returnToHome();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={close} aria-label={TITLE}>
      <Box alignItems="center" mb="24px">
        <Typography type="subtitle2" mb="24px" role="heading">
          {TITLE}
        </Typography>
        <RemotePicture path="img/FallbackCNH1.png" width={105} height={127} />
        <Typography align="center" mt="24px">
          As informações de seu veículo foram atualizadas com sucesso!
        </Typography>
      </Box>
      <Button contained text="Valeu, Tarvio!" onPress={close} />
    </Drawer>
  );
};
