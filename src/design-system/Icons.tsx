import { type IconName, iconSet } from './iconSet';
import { Path, Svg } from './Svg';
import { colors } from './theme';

export type { IconName };

type IconsProps = { icon: IconName; fill?: string; width?: number; height?: number };

/** One icon of the set, or nothing but its room for a name that the set lacks. */
export const Icons = ({ icon, fill = colors.neutral_dark, width = 24, height = 24 }: IconsProps) => {
  const drawing = iconSet[icon];
  if (typeof drawing === 'object') {
    return (
      <Svg width={width} height={height} viewBox={`0 0 ${drawing.width} ${drawing.height}`}>
        <Path d={drawing.path} fill={fill} fillRule="evenodd" />
      </Svg>
    );
  }
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
      <Path d={drawing} stroke={fill} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
};
