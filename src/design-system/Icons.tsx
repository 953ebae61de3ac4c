import { glyphs, type IconName } from './glyphs';
import { Path, Svg } from './Svg';
import { colors } from './theme';

export type { IconName };

type IconsProps = { icon: IconName; fill?: string; width?: number; height?: number };

export const Icons = ({ icon, fill = colors.neutral_dark, width = 24, height = 24 }: IconsProps) => (
  <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
    <Path d={glyphs[icon]} stroke={fill} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);
