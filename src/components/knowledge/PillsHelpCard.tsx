import { Box, colors, type IconName, ShapeIcon, Typography } from '@/design-system';

type PillsHelpCardProps = {
  title: string;
  description: string;
  icon?: IconName;
  /** The most important part, shown below the rest. */
  boldText?: string;
};

/** Explains one function of the app in a few words. */
export const PillsHelpCard = ({ title, description, icon = 'Acerto', boldText }: PillsHelpCardProps) => (
  <Box p="16px" borderRadius="8px" bg={colors.neutral_white} alignItems="flex-start">
    <ShapeIcon icon={icon} iconColor={colors.brand_primary_darkest} background={colors.brand_primary_lightest} />
    <Typography type="button" role="heading" mt="16px" mb="4px">
      {title}
    </Typography>
    <Typography type="body2" color="neutral_dark">
      {description}
    </Typography>
    {boldText ? (
      <Typography type="body2" color="neutral_dark" weight={700}>
        {boldText}
      </Typography>
    ) : null}
  </Box>
);
