import { Box, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';

type HeaderTextProps = {
  header: string;
  subheader?: string;
  bigTitle?: boolean;
  longText?: boolean;
  subHeaderColor?: string;
  subHeaderBold?: boolean;
  centerText?: boolean;
  marginVal?: string;
};

/** The title of the older form screens. */
export const HeaderText = ({
  header,
  subheader,
  bigTitle,
  longText,
  subHeaderColor = color.greyThree,
  subHeaderBold,
  centerText,
  marginVal = '24px',
}: HeaderTextProps) => (
  <Box w="100%" mb={marginVal}>
    <Typography
      role="heading"
      weight={700}
      size="21px"
      customColor={color.greyThree}
      width={bigTitle ? 410 : 272}
      mb={bigTitle ? '16px' : '8px'}
    >
      {header}
    </Typography>
    {subheader ? (
      <Typography
        type="body2"
        customColor={subHeaderColor}
        weight={subHeaderBold ? 700 : undefined}
        align={centerText ? 'center' : 'left'}
        width={longText ? 365 : undefined}
        opacity={0.7}
      >
        {subheader}
      </Typography>
    ) : null}
  </Box>
);
