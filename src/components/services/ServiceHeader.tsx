import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, type ColorName, colors, type IconName, Icons, Typography } from '@/design-system';
import { iconLabel } from '@/design-system/iconLabel';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom, useTextRoom } from '@/design-system/useAppWidth';
import { useGoBack } from '@/design-system/useGoBack';

import { RemotePicture } from '../media/RemotePicture';

/** The older first pages give these short names for brand colours. */
const BACKGROUNDS: Record<string, ColorName> = {
  lightest: 'brand_primary_lightest',
  light: 'brand_primary_light',
  dark: 'brand_primary_dark',
  darkest: 'brand_primary_darkest',
  primary: 'brand_primary',
  secondary: 'brand_secondary',
};

type ServiceHeaderProps = {
  title?: string;
  /** Replaces the text title. */
  Title?: ReactNode;
  description?: string;
  /** Without it, the button goes back one screen. */
  onPressBack?: () => void;
  customIcon?: IconName;
  /** In the lower right corner: a picture's path on the asset host, or the caller's own drawing. */
  featureImg?: string;
  featureSvgComponent?: ReactNode;
  partnerLogoImg?: string;
  /** The text above the logo. */
  textStatusPartner?: string;
  isService?: boolean;
  /** A short name, a colour of the theme, or any other colour. */
  bgColor?: string;
  textColor?: ColorName;
};

/** The coloured header of a service's first page. */
export const ServiceHeader = ({
  title,
  Title,
  description,
  onPressBack,
  customIcon = 'SetaEsquerda',
  featureImg,
  featureSvgComponent,
  partnerLogoImg,
  isService,
  textStatusPartner = isService ? 'Serviço prestado por' : 'Parceria com',
  bgColor = 'lightest',
  textColor = 'neutral_darkest',
}: ServiceHeaderProps) => {
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack();
  // Large texts need the picture's room.
  const hasRoom = !useHasLittleRoom();
  // On a phone of 390 px the title just fits beside it.
  const scale = Math.min(1, useTextRoom() / 195 - 1);
  return (
    <Box px="24px" pb="16px" bg={backgroundOf(bgColor)} style={{ paddingTop: top + 22 }}>
      {hasRoom && (
        <Box position="absolute" right={0} bottom={0}>
          {featureImg ? (
            <RemotePicture path={featureImg} width={257 * scale} height={172 * scale} />
          ) : (
            featureSvgComponent
          )}
        </Box>
      )}
      {/* The button is in the same place as on all other screens. */}
      <TouchArea
        testID="back-button"
        aria-label={iconLabel(customIcon)}
        onPress={onPressBack ?? goBack}
        style={{ width: 44, height: 44, marginLeft: -18, alignItems: 'center', justifyContent: 'center' }}
      >
        <Icons icon={customIcon} fill={colors[textColor]} />
      </TouchArea>
      {title ? (
        <Box maxWidth={hasRoom ? '70%' : undefined} mt="16px">
          <Typography type="h2" color={textColor} role="heading">
            {title}
          </Typography>
        </Box>
      ) : (
        Title
      )}
      {description ? (
        <Box maxWidth={hasRoom ? '65%' : undefined} mt="8px" mb="16px">
          <Typography color={textColor}>{description}</Typography>
        </Box>
      ) : null}
      {partnerLogoImg ? (
        <Box alignItems="flex-start">
          <Typography type="caption" color={textColor}>
            {textStatusPartner}
          </Typography>
          <RemotePicture path={partnerLogoImg} width={96} height={40} />
        </Box>
      ) : null}
    </Box>
  );
};

const backgroundOf = (name: string) => colors[BACKGROUNDS[name] ?? (name as ColorName)] ?? name;
