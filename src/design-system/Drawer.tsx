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
  /** Asked by a swipe down, a press on the backdrop or the handle, Escape and going back. The caller closes. */
  handleCloseDrawer?: () => void;
  disableSwipe?: boolean;
  /** Leaves the screen behind as bright as it was. */
  transparent?: boolean;
  additionalHorPadding?: boolean;
  /** Without it the drawer leaves nothing in the caller's layout. */
  renderRelative?: boolean;
  /** Drawn over the backdrop, before the sheet: a close button of the caller's own. */
  RelativeComponent?: ComponentType<{ closeFn?: () => void }>;
  /** Some callers still pass it; the handle closes. */
  hasCloseButton?: boolean;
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
        {READS_FROM_TOP && (
          <Pressable role="button" aria-label="Fechar" onPress={handleCloseDrawer} style={styles.lastStop} />
        )}
        <Box h={use(SafeAreaInsetsContext)?.bottom} />
      </Box>
    </SlidingSheet>
  </ModalLayer>
);

/** A phone's screen reader begins with what stands uppermost. That is the drawer's title, so the way out comes last. */
const READS_FROM_TOP = Platform.OS !== 'web';

type SlotProps = { children?: ReactNode };

export const DrawerHeader = ({ children }: SlotProps) => <Box>{children}</Box>;

/** Scrolls where the sheet is too low for its content. */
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

/** A text without a button in it can be scrolled by keyboard only where it takes the focus itself. */
const Scroller = (props: SlotProps & { tabIndex?: 0 }) => {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <DrawerScroller value={scroller}>
      <ScrollView ref={scroller} style={styles.scroller} contentContainerStyle={styles.scrolled} {...props} />
    </DrawerScroller>
  );
};

/** Lets what stands in a drawer bring itself into sight. */
export const DrawerScroller = createContext<RefObject<ComponentRef<typeof ScrollView> | null>>({ current: null });

export const DrawerFooter = ({ children }: SlotProps) => <Box pt={spacings.vertical.spacing_ver_sm}>{children}</Box>;

/** With a body of its own the header and footer stay in sight; without one, all that is too long scrolls. */
const hasBody = (children: ReactNode) =>
  Children.toArray(children).some(
    (child) => isValidElement(child) && (child.type === DrawerBody || child.type === DrawerBodyAnimated),
  );

const HANDLE_SPACE = 16;
const RING = 6;

const styles = StyleSheet.create({
  // It would push the caller's content aside, and nothing of it is seen.
  roomless: { maxHeight: 0 },
  sheet: { flexShrink: 1, overflow: 'hidden', boxShadow: '0px -4px 16px rgba(69, 74, 83, 0.16)' },
  // The bar is thin; what can be pressed reaches to the sheet's edge.
  handleArea: {
    alignSelf: 'center',
    paddingHorizontal: 24,
    paddingTop: HANDLE_SPACE,
    marginTop: -HANDLE_SPACE,
    paddingBottom: 24,
    // A mouse that pulls here would select the texts below.
    userSelect: 'none',
  },
  // Too thin for any finger.
  lastStop: { height: 1 },
  // What scrolls is cut off at its edge, and the ring around a focused field lies outside the field.
  scroller: { flexGrow: 0, flexShrink: 1, margin: -RING },
  scrolled: { padding: RING },
  // On phones `flex: 1` would leave it no height in a sheet that is as high as its content.
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
});
