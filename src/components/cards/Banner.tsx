import { CommonActions, useLinkTo, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { Box, colors, Row, spacings, theme, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import type { MainRoute } from '@/navigation/routes';
import { reportError } from '@/platform/crashReporter';

import { ArrowBadge } from './ArrowBadge';

type BannerProps = {
  title: string;
  description?: string;
  icon?: ReactNode;
  iconBg?: string;
  /** A path in the app, or a route. */
  link?: string | { screen: MainRoute; params?: object };
  /** Puts a button under the content, instead of the arrow beside it. */
  ctaText?: string;
  variant?: 'row' | 'column';
  /** Runs before the link opens. The link waits for it. */
  onPress?: () => unknown;
  noPadding?: boolean;
};

/** A card that opens a place in the app. */
export const Banner = ({ link, ctaText, variant = 'row', onPress, noPadding, ...content }: BannerProps) => {
  const navigation = useNavigation();
  const linkTo = useLinkTo();
  const isRow = variant === 'row' && !ctaText;

  const press = async () => {
    try {
      await onPress?.();
      if (typeof link === 'string') linkTo(link.startsWith('/') ? link : `/${link}`);
      else if (link) navigation.dispatch(CommonActions.navigate(link.screen, link.params));
    } catch (error) {
      reportError(`Erro ao abrir ${content.title}`, error);
    }
  };

  return (
    <TouchArea onPress={link || onPress ? press : undefined}>
      <Box
        flexDirection={isRow ? 'row' : 'column'}
        alignItems={isRow ? 'center' : undefined}
        justifyContent="space-between"
        bg={colors.neutral_white}
        borderRadius={theme.radius.border_radius_xs}
        p={noPadding ? undefined : spacings.vertical.spacing_ver_sm}
      >
        <Content {...content} isRow={isRow} />
        {link && !ctaText && <ArrowBadge />}
        {link && ctaText && (
          <Box mt="16px" py="8px" px="24px" bg={colors.neutral_darkest} borderRadius={theme.radius.border_radius_xl}>
            <Typography type="button" color="neutral_white" align="center" testID="adoption-cta-text">
              {ctaText}
            </Typography>
          </Box>
        )}
      </Box>
    </TouchArea>
  );
};

type ContentProps = Pick<BannerProps, 'title' | 'description' | 'icon' | 'iconBg'> & { isRow: boolean };

const Content = ({ title, description, icon, iconBg = colors.neutral_darkest, isRow }: ContentProps) => (
  <Box flexShrink={1} pr={isRow ? '8px' : undefined}>
    <Row alignItems="center" mb="8px">
      {icon && (
        <Box
          w={32}
          h={32}
          mr="8px"
          alignItems="center"
          justifyContent="center"
          bg={iconBg}
          borderRadius={theme.radius.border_radius_xl}
        >
          {icon}
        </Box>
      )}
      <Typography type="button" flexShrink={1}>
        {title}
      </Typography>
    </Row>
    {description ? (
      <Typography type="caption" testID="adoption-cta-text">
        {description}
      </Typography>
    ) : null}
  </Box>
);
