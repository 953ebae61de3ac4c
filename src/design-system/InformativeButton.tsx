import { Box, type BoxProps } from './Box';
import { colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

/** A strip that leads to an explanation. */
export const InformativeButton = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <TouchArea withFeedback onPress={onPress} reach={5}>
    <InformativeBox>
      <Typography type="caption" color="brand_primary_darkest">
        {text}
      </Typography>
    </InformativeBox>
  </TouchArea>
);

export const InformativeBox = (props: BoxProps) => (
  <Box
    w="100%"
    p="8px"
    bg="rgba(207, 255, 255, 0.32)"
    borderColor={colors.brand_primary_light}
    {...props}
    style={[{ borderTopWidth: 1, borderBottomWidth: 1 }, props.style]}
  />
);
