import { Pressable, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

export type TouchAreaProps = ViewProps & {
  onPress?: () => void;
  disabled?: boolean;
  /** Dims under the finger. */
  withFeedback?: boolean;
  /** How far the finger may miss what the eye sees: padding that a negative margin takes back. */
  reach?: number;
  style?: StyleProp<ViewStyle>;
};

/** An area that can be pressed, or a plain box where there is nothing to do. */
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
      {...props}
      role={role}
      onPress={onPress}
      disabled={disabled}
      aria-disabled={disabled}
      style={withFeedback ? ({ pressed }) => [own, pressed && DIMMED] : own}
    />
  );
};

const DIMMED = { opacity: 0.4 };
