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
} from 'react';
import { Platform, Pressable, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Box, type BoxProps } from './Box';
import { FadeIn, SlidingSheet } from './DrawerMotion';
import { ModalLayer } from './ModalLayer';
import { colors, spacings, theme } from './theme';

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
        {hasBody(children) ? children : <Scroller>{children}</Scroller>}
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

/** Scrolls if the sheet is too short for its content. */
export const DrawerBody = ({ children }: SlotProps) => (
  <Box style={styles.body}>
    <Scroller tabIndex={0}>{children}</Scroller>
  </Box>
);

export const DrawerBodyAnimated = ({ children }: SlotProps) => (
  <FadeIn style={styles.body}>
    <Scroller tabIndex={0}>{children}</Scroller>
  </FadeIn>
);

/** If a text has no button in it, the keyboard can scroll it only when the scroller itself takes the focus. */
const Scroller = (props: SlotProps & { tabIndex?: 0 }) => {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <DrawerScroller value={scroller}>
      <ScrollView ref={scroller} style={styles.scroller} contentContainerStyle={styles.scrolled} {...props} />
    </DrawerScroller>
  );
};

/** Lets an element in a drawer scroll itself into view. */
export const DrawerScroller = createContext<RefObject<ComponentRef<typeof ScrollView> | null>>({ current: null });

export const DrawerFooter = ({ children }: SlotProps) => <Box pt={spacings.vertical.spacing_ver_sm}>{children}</Box>;

/** If there is a body, the header and footer stay in view. Without a body, everything scrolls when it is too long. */
const hasBody = (children: ReactNode) =>
  Children.toArray(children).some(
    (child) => isValidElement(child) && (child.type === DrawerBody || child.type === DrawerBodyAnimated),
  );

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
  scroller: { flexGrow: 0, flexShrink: 1, margin: -RING },
  scrolled: { padding: RING },
  // On phones, `flex: 1` would give it no height in a sheet that is as high as its content.
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
});
