import { Box } from './Box';
import { Icons } from './Icons';
import { colorsOfStatus, type StatusType } from './statusColors';
import { colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type ShortStatusProps = {
  text: string;
  type?: StatusType | 'LOADING';
  /** Shows a bar instead of the text. */
  hideInfos?: boolean;
  onPress?: () => void;
};

/** A strong strip with a bold text. */
export const ShortStatus = ({ text, type, hideInfos, onPress }: ShortStatusProps) => {
  const known = colorsOfStatus(type);
  const isLoading = type === 'LOADING';
  const [strip, ink] = isLoading ? [known.pale, known.onPale] : [known.solid, known.onSolid];
  return (
    <TouchArea
      testID="short-status-touchable"
      aria-label={hideInfos && onPress ? 'Ver detalhes' : undefined}
      onPress={onPress}
      reach={onPress && 5}
    >
      <Box
        flexDirection="row"
        alignItems="center"
        justifyContent="space-between"
        minHeight={35}
        p="8px"
        pl="16px"
        borderRadius="4px"
        bg={colors[strip]}
      >
        {hideInfos ? (
          <Box flex={1} h="50%" mr="16px" borderRadius="2px" bg={colors[isLoading ? 'neutral_light' : known.pale]} />
        ) : (
          <Typography type="body2" weight={700} color={ink} flex={1}>
            {text}
          </Typography>
        )}
        {onPress && <Icons icon="DirecaoDir" fill={colors[ink]} />}
      </Box>
    </TouchArea>
  );
};
