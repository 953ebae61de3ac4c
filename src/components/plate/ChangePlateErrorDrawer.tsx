import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';

import type { ChangePlateRefusal } from './changePlateRefusal';

type ChangePlateErrorDrawerProps = {
  refusal: ChangePlateRefusal;
  onAccept: () => void;
  handleCloseDrawer: () => void;
};

export const ChangePlateErrorDrawer = ({ refusal, onAccept, handleCloseDrawer }: ChangePlateErrorDrawerProps) => (
  <Drawer isVisible handleCloseDrawer={handleCloseDrawer} aria-label={refusal.title}>
    <Box alignItems="center" mb="24px">
      <Icons icon="Warning" fill={colors.status_error} width={48} height={48} />
      <Typography type="subtitle2" align="center" mt="16px" role="heading">
        {refusal.title}
      </Typography>
      {refusal.plate ? (
        <Typography type="subtitle1" align="center" mt="8px">
          {formatLicensePlate(refusal.plate)}
        </Typography>
      ) : null}
      <Typography color="neutral_dark" align="center" mt="8px">
        {refusal.text}
      </Typography>
    </Box>
    <Button contained text={refusal.button} onPress={onAccept} mb="8px" />
    {refusal.canCancel && <Button text="Cancelar" onPress={handleCloseDrawer} />}
  </Drawer>
);
