import { type ComponentRef, type ReactNode, useRef } from 'react';
import { Platform, ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  Box,
  type BoxProps,
  colors,
  type IconName,
  ProgressBar,
  spacings,
  SubpageHeader,
  Typography,
} from '@/design-system';
import type { Length } from '@/design-system/theme';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useGoBack } from '@/design-system/useGoBack';

import { KeyboardFrame } from './KeyboardFrame';
import { TarvioButton, type TarvioButtonProps } from './TarvioButton';

type CallToAction = {
  /** Without it there is no button. */
  onPressFixedButton?: () => void;
  buttonTitle?: string | null;
  isButtonDisabled?: boolean;
  isLoading?: boolean;
  /** These props override those that the frame gives the button. */
  callToActionProps?: TarvioButtonProps;
  callToActionContainerProps?: BoxProps;
};

type ServicesLayoutProps = CallToAction & {
  headerTitle?: string;
  customIcon?: IconName;
  disableSubpageHeader?: boolean;
  canGoBack?: boolean;
  /** Runs before going back, not instead of it. To replace going back, set `canGoBack` to false. */
  onPressBackButton?: () => void;

  step?: number;
  totalSteps?: number;
  progressBarContainerProps?: BoxProps;

  title?: string;
  subtitle?: string | number;
  children?: ReactNode;
  containerProps?: BoxProps;
  /** The content has nothing to press. With a keyboard, the person then scrolls the page itself. */
  isText?: boolean;
  /** A message has appeared at the end of the content. The page scrolls there, because the person may be elsewhere. */
  showsEnd?: boolean;

  /** Keeps the button at the bottom of the screen, not at the end of the content. */
  fixedButton?: boolean;
  fixedBottomContentBoxProps?: BoxProps;
  fixedBottomExtraComponent?: ReactNode;

  fixedBackgroundColor?: string;
  insetTop?: Length;
  insetTopColor?: string;
  insetBottom?: Length;
  insetBottomColor?: string;
};

const LEAST_INSET = Platform.OS === 'ios' ? 48 : 24;
const MORE_ROOM_ON_ANDROID = Platform.OS === 'android' ? 32 : 0;

/** The frame of the partners' screens: header, progress, content and one main button. */
export const ServicesLayout = ({
  headerTitle = '',
  customIcon,
  disableSubpageHeader,
  canGoBack = true,
  onPressBackButton,
  step,
  totalSteps = 10,
  progressBarContainerProps,
  title,
  subtitle,
  children,
  containerProps,
  isText,
  showsEnd,
  fixedButton,
  fixedBottomContentBoxProps,
  fixedBottomExtraComponent,
  fixedBackgroundColor = colors.neutral_white,
  insetTop,
  insetTopColor = colors.neutral_white,
  insetBottom,
  insetBottomColor,
  ...callToAction
}: ServicesLayoutProps) => {
  const goBack = useGoBack();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const insets = useSafeAreaInsets();
  const background = { backgroundColor: fixedBackgroundColor };
  const hasTop = !disableSubpageHeader || Boolean(step);
  const hasFixedFoot = Boolean(fixedButton || fixedBottomExtraComponent);
  const bottom = insetBottom ?? Math.max(LEAST_INSET, insets.bottom);
  const button = callToAction.onPressFixedButton && <CallToActionButton {...callToAction} />;

  const handlePressBackButton = () => {
    onPressBackButton?.();
    if (canGoBack) goBack();
  };

  return (
    <Box flex={1} bg={fixedBackgroundColor}>
      {hasTop && <Box h={insets.top} bg={insetTopColor} />}
      {!disableSubpageHeader && (
        <SubpageHeader title={headerTitle} leftIcon={customIcon} onLeftIconPress={handlePressBackButton} ml="0px" />
      )}
      {step ? (
        <Box px={spacings.horizontal.spacing_hor_md} pb="16px" {...progressBarContainerProps}>
          <ProgressBar step={step} totalSteps={totalSteps} disableAnimation />
        </Box>
      ) : null}
      <KeyboardFrame style={background}>
        <ScrollView
          ref={scroller}
          // This is always set, because a browser checks only once whether there is a listener.
          onContentSizeChange={() => {
            if (showsEnd) scroller.current?.scrollToEnd();
          }}
          style={background}
          contentContainerStyle={{ flexGrow: 1 }}
          tabIndex={isText ? 0 : undefined}
          // A tap on an empty place closes the keyboard. A tap on a button still works.
          keyboardShouldPersistTaps="handled"
        >
          {!hasTop && <Box h={insetTop ?? Math.max(LEAST_INSET, insets.top)} bg={insetTopColor} />}
          <Box flexGrow={1} px={spacings.horizontal.spacing_hor_md} {...containerProps}>
            <Titles title={title} subtitle={subtitle} />
            {children}
            {!fixedButton && button}
            {!hasFixedFoot && (
              <Box bg={insetBottomColor ?? fixedBackgroundColor} pb={MORE_ROOM_ON_ANDROID}>
                <Box h={bottom} />
              </Box>
            )}
          </Box>
        </ScrollView>
        {fixedBottomExtraComponent}
        {fixedButton && button && (
          <Box px={spacings.horizontal.spacing_hor_md} {...fixedBottomContentBoxProps}>
            {button}
          </Box>
        )}
        {hasFixedFoot && <Box h={bottom} bg={insetBottomColor} />}
      </KeyboardFrame>
    </Box>
  );
};

/** Several steps have the same title in their bar. So these titles also name the page in a browser. */
const Titles = ({ title, subtitle }: Pick<ServicesLayoutProps, 'title' | 'subtitle'>) =>
  title || subtitle ? (
    <Box pb="24px">
      {title ? (
        <Typography type="subtitle1" role="heading" {...{ dataSet: { page: title } }}>
          {title}
        </Typography>
      ) : null}
      {subtitle ? <TypographyEnhanced mt={title ? '8px' : undefined}>{subtitle}</TypographyEnhanced> : null}
    </Box>
  ) : null;

const CallToActionButton = ({
  onPressFixedButton,
  buttonTitle,
  isButtonDisabled,
  isLoading,
  callToActionProps,
  callToActionContainerProps,
}: CallToAction) => (
  <Box pt="16px" {...callToActionContainerProps}>
    <TarvioButton
      onPress={onPressFixedButton}
      title={buttonTitle ?? 'Avançar'}
      fullwidth
      disabled={isButtonDisabled}
      isLoading={isLoading}
      {...callToActionProps}
    />
  </Box>
);
