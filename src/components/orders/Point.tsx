import { Box, colors, type IconName, Row, ShapeIcon, Typography } from '@/design-system';

export type PointProps = {
  icon: IconName;
  title: string;
  text: string;
  /** The most important part, shown below the rest. */
  boldText?: string;
};

/** One point in an explanation of orders. */
export const Point = ({ icon, title, text, boldText }: PointProps) => (
  <Row>
    <ShapeIcon icon={icon} background={colors.neutral_darkest} iconColor={colors.neutral_white} />
    <Box flex={1} ml="16px" style={{ gap: 8 }}>
      <Typography type="button" role="heading">
        {title}
      </Typography>
      <Typography type="body2">{text}</Typography>
      {boldText ? (
        <Typography type="body2" weight={700}>
          {boldText}
        </Typography>
      ) : null}
    </Box>
  </Row>
);
