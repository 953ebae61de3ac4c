import type { ComponentRef, Ref } from 'react';
import { Platform, Pressable, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

export type TouchAreaProps = ViewProps & {
  ref?: Ref<ComponentRef<typeof View>>;
  onPress?: () => void;
  disabled?: boolean;
  /** Dims under the finger. */
  withFeedback?: boolean;
  /** How far beside the visible area a press still counts. This is padding, and a negative margin takes it back. */
  reach?: number;
  style?: StyleProp<ViewStyle>;
};

/** An area that can be pressed. Without `onPress` it is a plain box. */
export const TouchArea = ({
  onPress,
  disabled,
  withFeedback,
  reach,
  role = 'button',
  style,
  ...props
}: TouchAreaProps) => {
  const own = [reach ? { padding: reach, margin: -reach } : undefined, style];
  if (!onPress) return <View {...props} style={own} />;
  return (
    <Pressable
      {...(role === 'link' && !disabled && pressedByEnter(onPress))}
      {...props}
      role={role}
      onPress={onPress}
      disabled={disabled}
      aria-disabled={disabled}
      style={withFeedback ? ({ pressed }) => [own, pressed && DIMMED] : own}
    />
  );
};

/** In a browser, Enter presses everything except links, because it expects them to have an address. */
export const pressedByEnter = (onPress: () => void): Pick<ViewProps, 'onKeyDown'> | false =>
  Platform.OS === 'web' && {
    onKeyDown: (event) => {
      if (event.nativeEvent.key !== 'Enter') return;
      event.preventDefault();
      onPress();
    },
  };

const DIMMED = { opacity: 0.4 };
