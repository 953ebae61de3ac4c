import { glyphs, type Mark, marks } from './glyphs';
import { Path, Svg } from './Svg';
import { colors } from './theme';

export type IconName = keyof typeof glyphs | keyof typeof marks;

type IconsProps = { icon: IconName; fill?: string; width?: number; height?: number };

/** One icon of the set. For an unknown name it only keeps the space free. */
export const Icons = ({ icon, fill = colors.neutral_dark, width = 24, height = 24 }: IconsProps) => {
  if (icon in marks) {
    const mark: Mark = marks[icon as keyof typeof marks];
    return (
      <Svg width={width} height={height} viewBox={`0 0 ${mark.width} ${mark.height}`}>
        <Path d={mark.path} fill={mark.fill ?? fill} fillRule="evenodd" />
      </Svg>
    );
  }
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
      <Path
        d={glyphs[icon as keyof typeof glyphs]}
        stroke={fill}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
};
