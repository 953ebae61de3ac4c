import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Badge } from './Badge';
import { Box } from './Box';
import { iconLabel } from './iconLabel';
import { type IconName, Icons } from './Icons';
import { Row } from './Row';
import { type ColorName, colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type PageHeaderProps = {
  title: string;
  leftIcon?: IconName;
  onLeftIconPress?: () => void;
  rightIcon?: IconName;
  rightIconText?: string;
  rightIconBadgeVisible?: boolean;
  onRightIconPress?: () => void;
  theme?: 'light' | 'dark';
  /** Below the title, on the header's background. */
  children?: ReactNode;
};

/** The large header of the tab pages. */
export const PageHeader = ({
  title,
  leftIcon,
  onLeftIconPress,
  theme = 'light',
  children,
  ...action
}: PageHeaderProps) => {
  const { top } = useSafeAreaInsets();
  const isLight = theme === 'light';
  const color = isLight ? 'brand_primary_darkest' : 'neutral_white';
  const heading = (
    <Typography type="h2" color={color} role="heading" flexShrink={1}>
      {title}
    </Typography>
  );
  return (
    <Box pt={Math.max(40, top + 16)} pb="16px" px="24px" bg={isLight ? colors.neutral_white : colors.neutral_darkest}>
      <Row justifyContent="space-between" alignItems="flex-start">
        {leftIcon ? (
          <Box pb="16px">
            <TouchArea onPress={onLeftIconPress} reach={10} aria-label={onLeftIconPress && iconLabel(leftIcon)}>
              <Icons icon={leftIcon} fill={colors[color]} />
            </TouchArea>
          </Box>
        ) : (
          heading
        )}
        <RightAction {...action} color={color} />
      </Row>
      {leftIcon && heading}
      {children}
    </Box>
  );
};

type RightActionProps = { color: ColorName } & Pick<
  PageHeaderProps,
  'rightIcon' | 'rightIconText' | 'rightIconBadgeVisible' | 'onRightIconPress'
>;

const RightAction = ({ rightIcon, rightIconText, rightIconBadgeVisible, onRightIconPress, color }: RightActionProps) =>
  rightIcon && (
    <TouchArea onPress={onRightIconPress} reach={10} aria-label={rightIconText || iconLabel(rightIcon)}>
      <Box>
        <Row pb="8px" alignItems="center">
          {rightIconText ? (
            <Typography type="caption" color={color} mr="8px">
              {rightIconText}
            </Typography>
          ) : null}
          <Icons icon={rightIcon} fill={colors[color]} />
        </Row>
        {rightIconBadgeVisible && <Badge badgeSize={8} right={0} />}
      </Box>
    </TouchArea>
  );
