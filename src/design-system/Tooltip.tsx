import { type ComponentRef, type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { ModalTooltip } from './ModalTooltip';
import { PassingTooltip } from './PassingTooltip';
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
  /**
   * For one that shows by itself: the screen keeps the touches and the focus, and the caller takes the bubble away.
   * What the bubble reaches over must lie below the anchor's row: give that row a `zIndex`.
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
