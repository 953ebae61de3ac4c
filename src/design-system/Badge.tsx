import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from './theme';

type BadgeProps = {
  badgeSize?: number;
  /** Distance from the right edge of the marked icon. */
  right?: number;
  /** Moves the badge out over the corner of the IPVA icon. */
  ipvaExperience?: boolean;
  children?: ReactNode;
};

/** A red dot over the corner of an icon, or a short count in it. */
export const Badge = ({ badgeSize = 19, right = 4, ipvaExperience, children }: BadgeProps) => (
  <View style={[styles.badge, { minWidth: badgeSize, minHeight: badgeSize, right: ipvaExperience ? -4 : right }]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.status_error,
  },
});
