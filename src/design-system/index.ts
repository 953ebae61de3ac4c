export { Box, type BoxProps } from './Box';
export { Button } from './Button';
export { type IconName, Icons } from './Icons';
export { LogoTarvio } from './LogoTarvio';
export { Row } from './Row';
export { Show } from './Show';
export { SpaceY } from './SpaceY';
export { type ColorName, colors, spacings, theme } from './theme';
export { Typography, type TypographyProps } from './Typography';
