/*
 * Tells the person in a drawer when the licence was last updated and offers a checkbox for news.
 * The parent owns the visibility, and both the button and the drawer's own closing call the same
 * callback. The wish itself is kept by the shared hook, so it outlives the drawer.
 */
import { sendEventAndBraze } from '@/analytics/analytics';
import { Box, Button, CheckBox, colors, Drawer, Icons, Row, Typography } from '@/design-system';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { dayOfMoment } from '@/utils/dates';

import { useStoredWish } from './WarnCheckBox';

const WISH = 'Tarvio, me avisa quando tiver novidades';

type StopUpdateDrawerProps = { isVisible: boolean; onButtonPress: () => void };

/** Explains that the app no longer updates the licence. */
export const StopUpdateDrawer = ({ isVisible, onButtonPress }: StopUpdateDrawerProps) => {
  const { searchDate } = useDriverLicense().data;
  // This key differs from the one that WarnCheckBox uses, so the two wishes are stored separately
  // and ticking one doesn't tick the other.
  const { isWished, change } = useStoredWish('keepMeInformedCnhBuyer');

  const press = async () => {
    // change resolves to the new value, whereas isWished in this closure is still the old one.
    // Ticking an empty box therefore reports "Sim". A failed write is swallowed in the hook, so
    // the event is sent even then.
    const VALOR = (await change()) ? 'Sim' : 'Não';
    sendEventAndBraze('CLICOU_NO_CHECKBOX_DE_MANTER_INFORMADO_CNH_BUYER', { VALOR });
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={onButtonPress} aria-label="Atenção">
      <Box alignItems="center" mb="24px">
        <Icons icon="Warning" fill={colors.status_error} width={40} height={40} />
        <Typography type="subtitle2" mt="16px" role="heading">
          Atenção
        </Typography>
        <Typography type="body2" align="center" mt="8px">
          {`Os dados da sua CNH foram atualizados pela última vez no dia ${dayOfMoment(searchDate)}.\n\nÉ possível que informações dinâmicas como data de validade ou categoria tenham sofrido alterações após essa data.`}
        </Typography>
      </Box>
      <Row alignItems="center" mb="24px">
        <CheckBox aria-label={WISH} isChecked={isWished} onPress={press} />
        <Typography aria-hidden type="body2" ml="12px" flexShrink={1}>
          {WISH}
        </Typography>
      </Row>
      <Button contained text="Ok, Tarvio" onPress={onButtonPress} />
    </Drawer>
  );
};
