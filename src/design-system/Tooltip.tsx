import { type ComponentRef, type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { TooltipBubble } from './TooltipBubble';
import type { Placement } from './tooltipPlace';

type TooltipProps = ViewProps & {
  /** What the bubble points at. */
  children: ReactNode;
  content: ReactNode;
  isVisible: boolean;
  /** The person asks to close it, by a press beside it, Escape or the back button. */
  onClose?: () => void;
  placement?: Placement;
  contentStyle?: StyleProp<ViewStyle>;
  /** Of the layer between the bubble and the screen. */
  backgroundColor?: string;
};

export const Tooltip = ({
  children,
  content,
  isVisible,
  onClose,
  placement = 'top',
  contentStyle,
  backgroundColor,
  ...anchorProps
}: TooltipProps) => {
  const anchor = useRef<ComponentRef<typeof View>>(null);
  return (
    <>
      <View collapsable={false} {...anchorProps} ref={anchor}>
        {children}
      </View>
      {isVisible && (
        <TooltipBubble
          anchor={anchor}
          placement={placement}
          style={contentStyle}
          backgroundColor={backgroundColor}
          onClose={onClose}
        >
          {content}
        </TooltipBubble>
      )}
    </>
  );
};
