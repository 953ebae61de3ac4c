import { Box } from './Box';
import { colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type TagProps = { text: string; isActive?: boolean; onPress?: () => void };

export const Tag = ({ text, isActive = false, onPress }: TagProps) => (
  <TouchArea aria-pressed={onPress && isActive} onPress={onPress} reach={4}>
    <Box
      py="8px"
      px="16px"
      borderRadius="32px"
      borderWidth={2}
      borderColor={isActive ? colors.brand_primary_darkest : colors.neutral_darkest}
      bg={isActive ? colors.brand_primary_darkest : colors.transparent}
    >
      <Typography type="body2" color={isActive ? 'neutral_white' : 'neutral_darkest'}>
        {text}
      </Typography>
    </Box>
  </TouchArea>
);
