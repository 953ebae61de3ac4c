import { type ComponentRef, type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { ModalTooltip } from './ModalTooltip';
import { PassingTooltip } from './PassingTooltip';
import type { Placement } from './tooltipPlace';

type TooltipProps = ViewProps & {
  /** The element that the bubble points at. */
  children: ReactNode;
  content: ReactNode;
  isVisible: boolean;
  /** Called when the person presses beside the bubble, presses Escape or goes back. */
  onClose?: () => void;
  placement?: Placement;
  contentStyle?: StyleProp<ViewStyle>;
  /** The colour of the layer between the bubble and the screen. */
  backgroundColor?: string;
  /**
   * For a bubble that appears by itself. The screen keeps the touches and the focus, and the caller removes the bubble.
   * Give the anchor's row a `zIndex`, so that the content around it lies below the bubble.
   */
  isPassing?: boolean;
};

export const Tooltip = ({
  children,
  content,
  isVisible,
  onClose,
  placement = 'top',
  contentStyle,
  backgroundColor,
  isPassing,
  style,
  ...anchorProps
}: TooltipProps) => {
  const anchor = useRef<ComponentRef<typeof View>>(null);
  const bubble = { anchor, placement, style: contentStyle, children: content };
  return (
    <>
      <View collapsable={false} {...anchorProps} ref={anchor} style={[isPassing && ON_TOP, style]}>
        {children}
        {isVisible && isPassing && <PassingTooltip {...bubble} />}
      </View>
      {isVisible && !isPassing && <ModalTooltip {...bubble} backgroundColor={backgroundColor} onClose={onClose} />}
    </>
  );
};

const ON_TOP = { zIndex: 1 };
