import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';

type ConsentDrawerProps = {
  isVisible: boolean;
  /** The consent that the person is about to give or revoke. */
  type: 'ACCEPTED' | 'REVOKED';
  onButtonPress: () => void;
  handleCloseDrawer: () => void;
};

const CONTENTS = {
  ACCEPTED: {
    color: colors.brand_primary,
    title: 'Concorda em compartilhar seus\ndados com o Tarvio?',
    text: 'Precisamos do seu consentimento para\nacessar informações sobre a sua CNH em\nbase de dados de órgãos públicos.',
    yes: 'Concordo',
    no: 'Não concordo',
  },
  REVOKED: {
    color: colors.status_attention,
    title: 'Parar de compartilhar seus dados\ncom o Tarvio',
    text: 'Se deixar de compartilhar os seus dados com\no Tarvio, você não receberá mais\ninformações sobre a sua CNH.\n\nTem certeza que quer parar o\ncompartilhamento?',
    yes: 'Sim, quero parar',
    no: 'Fechar',
  },
};

/** Asks the person to confirm before their consent to share the licence's data changes. */
export const ConsentDrawer = ({ isVisible, type, onButtonPress, handleCloseDrawer }: ConsentDrawerProps) => {
  const { color, title, text, yes, no } = CONTENTS[type];
  const fit = useFittingBreaks();
  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label={title}>
      <Box alignItems="center" mb="24px">
        <Icons icon="EscudoMais" fill={color} width={48} height={48} />
        <Typography type="subtitle2" align="center" mt="16px" role="heading">
          {fit(title)}
        </Typography>
        <Typography type="body2" align="center" mt="8px">
          {fit(text)}
        </Typography>
      </Box>
      <Button contained text={yes} onPress={onButtonPress} mb="8px" />
      <Button text={no} onPress={handleCloseDrawer} />
    </Drawer>
  );
};
