import { type ComponentType, useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colors, type IconName, Icons, Typography } from '@/design-system';

type TabBarProps = { children: React.ReactNode };

export const TabBar = ({ children }: TabBarProps) => {
  const { bottom } = useSafeAreaInsets();
  // An iPhone's bar reaches below its home indicator. On Android, the system's own buttons are below our bar.
  const height = Platform.OS === 'ios' ? 96 : 80 + bottom;
  return (
    <View role="tablist" style={[styles.bar, { height, paddingBottom: bottom }]}>
      {children}
    </View>
  );
};

type TabButtonProps = {
  icon: IconName;
  label: string;
  /** Marks the icon until the person opens the tab. */
  news?: ComponentType;
  focused: boolean;
  onPress: () => void;
};

export const TabButton = ({ icon, label, news: News, focused, onPress }: TabButtonProps) => {
  const [wasOpened, setWasOpened] = useState(focused);
  if (focused && !wasOpened) setWasOpened(true);

  return (
    <Pressable role="tab" aria-selected={focused} onPress={onPress} style={styles.button}>
      {focused && <View style={styles.marker} />}
      <View>
        {News && !wasOpened && <News />}
        <Icons icon={icon} fill={focused ? colors.brand_primary : colors.neutral_medium} />
      </View>
      <Typography
        type="caption"
        color={focused ? 'neutral_darkest' : 'neutral_dark'}
        mt="4px"
        // Five labels share the width, however large the person's texts are.
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {label}
      </Typography>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.neutral_white,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.neutral_light,
  },
  button: { flex: 1, minWidth: 44, alignItems: 'center', justifyContent: 'center' },
  marker: {
    position: 'absolute',
    top: 0,
    width: 16,
    height: 3,
    borderRadius: 8,
    backgroundColor: colors.brand_primary,
  },
});
