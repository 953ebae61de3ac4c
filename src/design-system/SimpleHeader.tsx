import { BarTitle } from './BarTitle';
import { Box } from './Box';
import { iconLabel } from './iconLabel';
import { type IconName, Icons } from './Icons';
import { Row } from './Row';
import { colors } from './theme';
import { TouchArea } from './TouchArea';
import { useGoBack } from './useGoBack';

type SimpleHeaderProps = {
  title: string;
  leftIcon?: IconName;
  /** By default it goes back one screen. */
  leftIconPress?: () => void;
  rightIcon?: IconName;
  rightIconPress?: () => void;
  bg?: string;
};

export const SimpleHeader = ({
  title,
  leftIcon = 'SetaEsquerda',
  leftIconPress,
  rightIcon,
  rightIconPress,
  bg = colors.neutral_white,
}: SimpleHeaderProps) => {
  const goBack = useGoBack();
  return (
    <Row alignItems="center" py="24px" px="16px" bg={bg}>
      <Box flex={0.2} alignItems="flex-start">
        <HeaderIcon icon={leftIcon} fill={colors.neutral_darkest} onPress={leftIconPress ?? goBack} />
      </Box>
      <Box flex={1}>{title ? <BarTitle>{title}</BarTitle> : null}</Box>
      <Box flex={0.2} alignItems="flex-end">
        {rightIcon && <HeaderIcon icon={rightIcon} onPress={rightIconPress} />}
      </Box>
    </Row>
  );
};

const HeaderIcon = ({ icon, fill, onPress }: { icon: IconName; fill?: string; onPress?: () => void }) => (
  <TouchArea onPress={onPress} reach={10} aria-label={iconLabel(icon)}>
    <Icons icon={icon} fill={fill} />
  </TouchArea>
);
