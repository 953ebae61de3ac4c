import type { ComponentProps, ReactElement, ReactNode } from 'react';

import { Box, type ColorName, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

import { ServicesLayout } from '../layout/ServicesLayout';
import { RemotePicture } from '../media/RemotePicture';

type LayoutProps = Omit<ComponentProps<typeof ServicesLayout>, 'title' | 'subtitle' | 'buttonTitle'>;

type ResultScreenProps = LayoutProps & {
  /** A path on the asset host, or an element. */
  picture: string | ReactElement;
  /** What happened. */
  title: string;
  titleColor?: ColorName;
  /** The reason, and what comes next. */
  text?: ReactNode;
  children?: ReactNode;
  action: string;
  onPress: () => void;
  /** There is no page to go back to. The header's icon closes the page, as the button does. */
  isEnd?: boolean;
};

/** The result of an action: a picture, what happened, what comes next, and one button. */
export const ResultScreen = ({
  picture,
  title,
  titleColor,
  text,
  children,
  action,
  onPress,
  isEnd,
  ...layout
}: ResultScreenProps) => (
  <ServicesLayout
    fixedButton
    buttonTitle={action}
    onPressFixedButton={onPress}
    {...(isEnd && { customIcon: 'Fechar', canGoBack: false, onPressBackButton: onPress })}
    {...layout}
  >
    <Box flexGrow={1} alignItems="center" justifyContent="center" py="24px" style={{ gap: 24 }}>
      {!useHasLittleRoom() &&
        (typeof picture === 'string' ? <RemotePicture path={picture} width={127} height={127} /> : picture)}
      <Box w="100%" alignItems="center" role="status" style={{ gap: 16 }}>
        <Typography type="subtitle1" role="heading" align="center" color={titleColor}>
          {title}
        </Typography>
        {typeof text === 'string' ? <Typography align="center">{text}</Typography> : text}
      </Box>
      {children}
    </Box>
  </ServicesLayout>
);
