import type { ReactNode } from 'react';

import { Box } from './Box';
import { type IconName, Icons } from './Icons';
import { Row } from './Row';
import { colors } from './theme';
import { tipColors, type TipType } from './tipColors';
import { Typography } from './Typography';

type TipProps = {
  text?: string;
  /** Stands before the text. */
  children?: ReactNode;
  icon?: IconName;
  /** A status, or any colour as "#" and its digits. */
  type?: TipType | `#${string}`;
  fullWidth?: boolean;
  outlined?: boolean;
  boldTextAtEnd?: string;
};

/** A small tag that shows a state. */
export const Tip = ({ text, children, icon, type = 'SUCCESS', fullWidth, outlined, boldTextAtEnd }: TipProps) => {
  const hasBorder = outlined && !fullWidth;
  const look = colorsOfTip(type, hasBorder);
  const tag = (
    <Box
      flexDirection="row"
      alignItems="center"
      justifyContent="center"
      // Otherwise the end would stand apart beside a text of two lines.
      flexWrap={boldTextAtEnd ? 'wrap' : undefined}
      flexShrink={1}
      p="4px"
      borderRadius="4px"
      bg={look.background}
      borderWidth={hasBorder ? 2 : undefined}
      borderColor={look.border}
    >
      {icon && (
        <Box pr="8px">
          <Icons icon={icon} width={18} height={18} fill={look.icon} />
        </Box>
      )}
      <Typography type="body2" customColor={look.text} flexShrink={1}>
        {children}
        {text}
      </Typography>
      {boldTextAtEnd && !fullWidth ? (
        <Typography type="body2" weight={700} customColor={look.text}>
          {boldTextAtEnd}
        </Typography>
      ) : null}
    </Box>
  );
  // Without the row, a column would stretch the tag.
  return fullWidth ? tag : <Row maxWidth="100%">{tag}</Row>;
};

const HEX = /^#([\da-f]{3}|[\da-f]{6})$/i;

const colorsOfTip = (type: string, hasBorder?: boolean) => {
  if (type !== 'NEUTRAL' && Object.hasOwn(tipColors, type)) {
    const { background, border, text, icon } = tipColors[type as TipType];
    return { background: colors[background], border: colors[border], text: colors[text], icon: colors[icon] };
  }
  const own = HEX.test(type) ? type : undefined;
  return {
    background: own ?? (hasBorder ? colors.transparent : colors.brand_primary),
    border: own ?? colors.brand_secondary,
    text: colors.neutral_darkest,
    icon: colors.neutral_dark,
  };
};
