import type { ReactNode } from 'react';

import { Box, Card, colors, type IconName, Row, ShapeIcon, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

type SummaryCardProps = {
  icon: IconName;
  /** The most important part. */
  title?: string;
  lines: (string | undefined)[];
  children?: ReactNode;
};

/** A part of the data for a lender, for a last check: the person, the vehicle, an address or an account. */
export const SummaryCard = ({ icon, title, lines, children }: SummaryCardProps) => (
  <Card y="16px">
    <Row alignItems="center" style={{ gap: 16 }}>
      {!useHasLittleRoom() && (
        <ShapeIcon
          icon={icon}
          iconSize={24}
          iconColor={colors.brand_primary_darkest}
          background={colors.brand_primary_lightest}
        />
      )}
      <Box flex={1} style={{ gap: 4 }}>
        {title ? <Typography weight={700}>{title}</Typography> : null}
        {lines.map((line) =>
          line ? (
            <Typography key={line} type="body2" color="neutral_dark">
              {line}
            </Typography>
          ) : null,
        )}
      </Box>
    </Row>
    {children}
  </Card>
);
