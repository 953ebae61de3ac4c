import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';

type DriverLicenseDeleteDrawerProps = { isVisible: boolean; onButtonPress: (isSure: boolean) => void };

const TITLE = 'Deseja excluir a CNH do app?';

export const DriverLicenseDeleteDrawer = ({ isVisible, onButtonPress }: DriverLicenseDeleteDrawerProps) => (
  <Drawer isVisible={isVisible} handleCloseDrawer={() => onButtonPress(false)} aria-label={TITLE}>
    <Box alignItems="center" mb="24px">
      <Icons icon="Warning" fill={colors.status_error} width={40} height={36} />
      <Typography type="subtitle2" align="center" mt="16px" role="heading">
        {TITLE}
      </Typography>
      <Typography type="body2" align="center" mt="8px">
        Tem certeza de que deseja excluir os dados da sua CNH do aplicativo?
      </Typography>
    </Box>
    <Button contained text="Sim" onPress={() => onButtonPress(true)} mb="8px" />
    <Button text="Não" onPress={() => onButtonPress(false)} />
  </Drawer>
);
