import { Typography, type TypographyProps } from './Typography';

/** The title in the bar at the top of a screen. It must fit between the bar's icons, so it grows less than other texts. */
export const BarTitle = (props: TypographyProps) => (
  <Typography type="subtitle2" align="center" role="heading" maxFontSizeMultiplier={1.3} {...props} />
);
