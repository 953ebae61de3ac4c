import {
  Children,
  type ComponentRef,
  type ComponentType,
  createContext,
  isValidElement,
  type ReactNode,
  type RefObject,
  use,
  useRef,
  useState,
} from 'react';
import { Platform, Pressable, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Box, type BoxProps } from './Box';
import { FadeIn, SlidingSheet } from './DrawerMotion';
import { Icons } from './Icons';
import { ModalLayer } from './ModalLayer';
import { showFocusedField } from './showFocusedField';
import { colors, spacings, theme } from './theme';
import { useTextHeight } from './useAppWidth';

type DrawerProps = BoxProps & {
  isVisible?: boolean;
  /** Called on a swipe down, a press on the backdrop or the handle, Escape and going back. The caller closes the drawer. */
  handleCloseDrawer?: () => void;
  disableSwipe?: boolean;
  /** Doesn't darken the screen behind. */
  transparent?: boolean;
  additionalHorPadding?: boolean;
  /** If false, the drawer adds no element to the caller's layout. */
  renderRelative?: boolean;
  /** Drawn over the backdrop, before the sheet. For the caller's own close button. */
  RelativeComponent?: ComponentType<{ closeFn?: () => void }>;
  /** Has no effect: the handle closes the drawer. */
  hasCloseButton?: boolean;
  /** The content ends with its own button "Fechar". A screen reader would say that twice. */
  endsWithClose?: boolean;
};

/** The app's bottom sheet. It holds no state: its caller opens and closes it. */
export const Drawer = ({ isVisible, renderRelative = true, ...sheet }: DrawerProps) => {
  if (!isVisible) return null;
  if (!renderRelative) return <Sheet {...sheet} />;
  return (
    <Box flex={1} position="relative" style={styles.roomless}>
      <Sheet {...sheet} />
    </Box>
  );
};

const Sheet = ({
  handleCloseDrawer,
  children,
  disableSwipe,
  transparent,
  additionalHorPadding,
  RelativeComponent,
  hasCloseButton: _,
  endsWithClose,
  'aria-label': label,
  style,
  ...box
}: Omit<DrawerProps, 'isVisible' | 'renderRelative'>) => (
  <ModalLayer
    aria-label={label}
    onClose={handleCloseDrawer}
    onPressOutside={handleCloseDrawer}
    transparent={transparent}
  >
    {RelativeComponent && <RelativeComponent closeFn={handleCloseDrawer} />}
    <SlidingSheet onSwipeDown={disableSwipe ? undefined : handleCloseDrawer}>
      <Box
        bg={colors.neutral_white}
        borderTopLeftRadius={theme.radius.border_radius_md}
        borderTopRightRadius={theme.radius.border_radius_md}
        {...(box.p === undefined && { py: '16px', px: additionalHorPadding ? '40px' : '32px' })}
        style={[styles.sheet, style]}
        {...box}
      >
        <Pressable
          role="button"
          aria-label="Fechar"
          {...(READS_FROM_TOP && { accessible: false, 'aria-hidden': true })}
          onPress={handleCloseDrawer}
          style={styles.handleArea}
        >
          <Box w={48} h={6} bg={colors.neutral_light} borderRadius={theme.radius.border_radius_md} />
        </Pressable>
        {useTextHeight() > LOWEST_WITH_FOOTER && hasBody(children) ? children : <Scroller>{children}</Scroller>}
        {READS_FROM_TOP && !endsWithClose && (
          <Pressable role="button" aria-label="Fechar" onPress={handleCloseDrawer} style={styles.lastStop} />
        )}
        <Box h={use(SafeAreaInsetsContext)?.bottom} />
      </Box>
    </SlidingSheet>
  </ModalLayer>
);

/** A phone's screen reader starts at the top. The drawer's title must be there, so the close button comes last. */
const READS_FROM_TOP = Platform.OS !== 'web';

type SlotProps = { children?: ReactNode };

export const DrawerHeader = ({ children }: SlotProps) => <Box>{children}</Box>;

/** Scrolls if the sheet is too short for its content, unless the sheet scrolls as a whole. */
export const DrawerBody = ({ children }: SlotProps) =>
  use(DrawerScroller) ? (
    children
  ) : (
    <Box style={styles.body}>
      <Scroller>{children}</Scroller>
    </Box>
  );

export const DrawerBodyAnimated = ({ children }: SlotProps) => (
  <FadeIn style={styles.body}>{use(DrawerScroller) ? children : <Scroller>{children}</Scroller>}</FadeIn>
);

/** As long as something is hidden below, it says so: a text that ends at the edge by chance looks complete. */
const Scroller = ({ children }: SlotProps) => {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const [offset, setOffset] = useState(0);
  return (
    <DrawerScroller value={scroller}>
      <Box style={styles.frame}>
        <ScrollView
          ref={scroller}
          style={styles.scroller}
          contentContainerStyle={styles.scrolled}
          // If a text has no button in it, the keyboard can scroll it only when the scroller itself takes the focus.
          tabIndex={length > room ? 0 : undefined}
          onLayout={({ nativeEvent }) => {
            setRoom(nativeEvent.layout.height);
            showFocusedField(scroller);
          }}
          onContentSizeChange={(_, height) => setLength(height)}
          onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.y)}
          scrollEventThrottle={50}
        >
          {children}
        </ScrollView>
        {room > 0 && length - room - offset > 2 * RING && (
          <Box aria-hidden pointerEvents="none" testID="more-below" style={styles.more}>
            <Icons icon="DirecaoBaixo" fill={colors.brand_primary_darkest} />
          </Box>
        )}
      </Box>
    </DrawerScroller>
  );
};

/** Lets an element in a drawer scroll itself into view. */
export const DrawerScroller = createContext<RefObject<ComponentRef<typeof ScrollView> | null> | null>(null);

export const DrawerFooter = ({ children }: SlotProps) => <Box pt={spacings.vertical.spacing_ver_sm}>{children}</Box>;

/** If there is a body, the header and footer stay in view. Without a body, everything scrolls when it is too long. */
const hasBody = (children: ReactNode) =>
  Children.toArray(children).some(
    (child) => isValidElement(child) && (child.type === DrawerBody || child.type === DrawerBodyAnimated),
  );

/** In a lower window, the header and the footer would leave no room between them. So the whole sheet scrolls. */
const LOWEST_WITH_FOOTER = 360;

const HANDLE_SPACE = 16;
const RING = 6;

const styles = StyleSheet.create({
  // This box shows nothing itself. With a height it would push the caller's content aside.
  roomless: { maxHeight: 0 },
  sheet: { flexShrink: 1, overflow: 'hidden', boxShadow: '0px -4px 16px rgba(69, 74, 83, 0.16)' },
  // The bar is thin, so the area that can be pressed reaches to the edge of the sheet.
  handleArea: {
    alignSelf: 'center',
    paddingHorizontal: 24,
    paddingTop: HANDLE_SPACE,
    marginTop: -HANDLE_SPACE,
    paddingBottom: 24,
    // Otherwise, pulling here with a mouse would select the texts below.
    userSelect: 'none',
  },
  // For screen readers only: it is too thin for a finger.
  lastStop: { height: 1 },
  // A scroller cuts off everything at its edge. This leaves room for the ring around a focused field.
  scroller: {
    flexGrow: 0,
    flexShrink: 1,
    margin: -RING,
    // A browser leaves a focused element above the sign that more follows.
    ...({ scrollPaddingBottom: 48 } as object),
  },
  scrolled: { padding: RING },
  frame: { flexShrink: 1 },
  more: {
    position: 'absolute',
    right: -RING,
    bottom: -RING,
    left: -RING,
    height: 56,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundImage: `linear-gradient(rgba(255, 255, 255, 0), ${colors.neutral_white} 60%)`,
  },
  // On phones, `flex: 1` would give it no height in a sheet that is as high as its content.
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
});
