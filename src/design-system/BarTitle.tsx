import { Typography, type TypographyProps } from './Typography';

/** The title of a screen in the bar above it. Its words must have room between the bar's icons, so it grows less than others. */
export const BarTitle = (props: TypographyProps) => (
  <Typography type="subtitle2" align="center" role="heading" maxFontSizeMultiplier={1.3} {...props} />
);
