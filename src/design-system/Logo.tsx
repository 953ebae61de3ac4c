import { LogoTarvio } from './LogoTarvio';
import { Path, Svg } from './Svg';
import { colors } from './theme';

type LogoProps = { short?: boolean; size?: 'small' | 'medium' | 'large' };

const sizes = {
  small: { width: 75, height: 50 },
  medium: { width: 100, height: 75 },
  large: { width: 125, height: 100 },
};

export const Logo = ({ short, size = 'large' }: LogoProps) => {
  const box = sizes[size] ?? sizes.large;
  if (!short) return <LogoTarvio {...box} />;
  return (
    <Svg {...box} viewBox="0 0 64 64">
      <Path fill={colors.brand_secondary} d={TILE} />
      <Path fill={colors.neutral_darkest} d={INITIAL} />
    </Svg>
  );
};

const TILE = 'M14 0H50A14 14 0 0 1 64 14V50A14 14 0 0 1 50 64H14A14 14 0 0 1 0 50V14A14 14 0 0 1 14 0Z';
const INITIAL =
  'M42 51.7Q39.3 52.6 36.2 52.6Q31.3 52.6 28.6 50.3Q25.9 47.9 25.9 42.6V26.3H21.7V19.2H25.9V11.1H36.1V19.2H41.5V26.3H36.1V41.3Q36.1 43.3 36.8 43.9Q37.5 44.6 39.4 44.6Q40.9 44.6 42 44.4Z';
