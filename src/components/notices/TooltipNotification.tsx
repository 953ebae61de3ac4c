import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { colors, Tooltip, Typography } from '@/design-system';

import { useNoticeBubble } from './useNoticeBubble';

type TooltipNotificationProps = {
  /** The element that the bubble points at. */
  children: ReactNode;
  text: string;
  /** The number of notices that the person hasn't seen yet. */
  nofiticationsCount?: number;
  /** With "autoHide", the bubble disappears after the delay. With "onPress", a tap on the child shows and hides it. */
  behavior?: 'autoHide' | 'onPress';
  delay?: number;
  type?: keyof typeof LOOKS;
  position?: ComponentProps<typeof Tooltip>['placement'];
};

const LOOKS = {
  primary: { fill: 'brand_primary_dark', text: 'neutral_white' },
  secondary: { fill: 'brand_secondary', text: 'brand_primary_darkest' },
} as const;

/** Points at the notices on Home about once a day, while there are unseen ones. */
export const TooltipNotification = ({
  children,
  text,
  nofiticationsCount = 0,
  behavior = 'autoHide',
  delay = 5000,
  type = 'secondary',
  position = 'bottom',
}: TooltipNotificationProps) => {
  const isHiding = behavior === 'autoHide';
  const { isVisible, toggle, hide } = useNoticeBubble(nofiticationsCount, isHiding ? delay : undefined);
  const look = LOOKS[type];

  return (
    <Tooltip
      isVisible={isVisible}
      isPassing={isHiding}
      onClose={hide}
      placement={position}
      backgroundColor="transparent"
      contentStyle={[styles.bubble, { backgroundColor: colors[look.fill] }]}
      content={
        <Typography type="body2" weight="700" align="center" color={look.text} role="status">
          {text}
        </Typography>
      }
    >
      {isHiding ? children : <Pressable onPress={toggle}>{children}</Pressable>}
    </Tooltip>
  );
};

const styles = StyleSheet.create({ bubble: { borderRadius: 8 } });
