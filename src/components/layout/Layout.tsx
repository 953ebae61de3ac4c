/*
 * Pads the screen by the top safe-area inset in KeyboardFrame, and puts the children in a view
 * that fills the rest. The caller's style comes last there, so it wins over padding and
 * background.
 */
import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colors } from '@/design-system';
import { color } from '@/design-system/legacyPalette';

import { KeyboardFrame } from './KeyboardFrame';

type LayoutProps = ViewProps & {
  /** A tap on an empty place leaves the keyboard open. */
  disableTouchableFeedback?: boolean;
  noPadding?: boolean;
  /**
   * Wins over both flags below, of which greyColor goes first. With none of the three, the frame's
   * own background shows through.
   */
  backgroundColor?: string;
  greyColor?: boolean;
  neutral_lightest?: boolean;
};

/** The frame of the older screens. */
export const Layout = ({
  disableTouchableFeedback,
  noPadding,
  greyColor,
  neutral_lightest: isWhite,
  backgroundColor = greyColor ? color.backgroundGrey : isWhite ? colors.neutral_white : undefined,
  style,
  ...content
}: LayoutProps) => (
  <KeyboardFrame closesOnTap={!disableTouchableFeedback} style={{ paddingTop: useSafeAreaInsets().top }}>
    <View {...content} style={[{ flex: 1, paddingHorizontal: noPadding ? 0 : 24, backgroundColor }, style]} />
  </KeyboardFrame>
);
