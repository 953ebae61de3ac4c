import { Box } from './Box';
import { Icons } from './Icons';
import { ShapeIconRow, type ShapeIconRowProps } from './ShapeIconRow';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';
import { useHasLittleRoom } from './useAppWidth';

type ShapeIconDoubleTextProps = ShapeIconRowProps & {
  topText?: string;
  topTextBold?: boolean;
  bottomText?: string;
  bottomTextBold?: boolean;
};

/** A row with two lines of text. With `onPress`, its arrow can be pressed. */
export const ShapeIconDoubleText = ({
  topText,
  topTextBold = true,
  bottomText,
  bottomTextBold = false,
  onPress,
  ...row
}: ShapeIconDoubleTextProps) => (
  <ShapeIconRow
    {...row}
    end={
      onPress && (
        <TouchArea onPress={onPress} reach={10} aria-label={topText}>
          <Icons icon="DirecaoDir" />
        </TouchArea>
      )
    }
  >
    <Box ml="8px">
      <Line text={topText} isBold={topTextBold} />
      <Line text={bottomText} isBold={bottomTextBold} />
    </Box>
  </ShapeIconRow>
);

const Line = ({ text, isBold }: { text?: string; isBold: boolean }) => (
  <Typography
    type={isBold ? 'body' : 'body2'}
    weight={isBold ? 700 : 400}
    color="neutral_dark"
    numberOfLines={useHasLittleRoom() ? undefined : 1}
  >
    {text}
  </Typography>
);
