import { Box, type ColorName, colors, type IconName, Icons, Row, Typography } from '@/design-system';

type ContentFeatureProps = {
  title: string;
  description: string;
  icon: IconName;
  iconColor?: ColorName;
  titleColor?: ColorName;
};

/** One advantage of a service. */
export const ContentFeature = ({
  title,
  description,
  icon,
  iconColor = 'brand_primary',
  titleColor = 'neutral_darkest',
}: ContentFeatureProps) => (
  <Row alignItems="center">
    <Box p="8px" mr="16px">
      <Icons icon={icon} fill={colors[iconColor]} />
    </Box>
    <Box flex={1}>
      <Typography type="subtitle2" color={titleColor}>
        {title}
      </Typography>
      <Typography type="body2" color="neutral_dark">
        {description}
      </Typography>
    </Box>
  </Row>
);
