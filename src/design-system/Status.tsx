import { Box } from './Box';
import { type IconName, Icons } from './Icons';
import { colorsOfStatus, type StatusType } from './statusColors';
import { colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type StatusProps = { text: string; type: StatusType; onPress?: () => void };

const icons: Partial<Record<string, IconName>> = {
  SUCCESS: 'Check',
  ATTENTION: 'Check',
  ALERT: 'Check',
  ERROR: 'Warning',
  CRITICAL: 'Warning',
};

/** A pale banner with its icon in a coloured square. */
export const Status = ({ text, type, onPress }: StatusProps) => {
  const { solid, pale } = colorsOfStatus(type);
  return (
    <TouchArea onPress={onPress}>
      <Box flexDirection="row" alignItems="center" p="16px" bg={colors[pale]}>
        <Box p="8px" mr="16px" borderRadius="8px" bg={colors[solid]}>
          <Icons icon={icons[type] ?? 'Info'} fill={colors[pale]} />
        </Box>
        <Typography type="bodyText" flex={1}>
          {text}
        </Typography>
        {onPress && <Icons icon="DirecaoDir" width={10} height={10} />}
      </Box>
    </TouchArea>
  );
};
