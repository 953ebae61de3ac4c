import { Icons } from './Icons';
import { ShapeIconRow, type ShapeIconRowProps } from './ShapeIconRow';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';
import type { TypographyType } from './typographyStyles';

type ShapeIconTitleProps = ShapeIconRowProps & { title: string; textType?: TypographyType };

/** A row with one title. With `onPress`, everything except the circle can be pressed. */
export const ShapeIconTitle = ({ title, textType = 'button', onPress, ...row }: ShapeIconTitleProps) => (
  <TouchArea onPress={onPress} reach={onPress && 2}>
    <ShapeIconRow {...row} end={onPress && <Icons icon="DirecaoDir" />}>
      <Typography type={textType}>{title}</Typography>
    </ShapeIconRow>
  </TouchArea>
);
