import type { ReactNode } from 'react';

import { Row, Typography } from '@/design-system';
import { TextOrElement } from '@/design-system/TextOrElement';

/** One amount of the order, with its name. */
export const SummaryLine = ({ name, value }: { name: ReactNode; value: string }) => (
  <Row alignItems="center" justifyContent="space-between" py="8px" style={{ gap: 16 }}>
    <TextOrElement type="body2" flexShrink={1}>
      {name}
    </TextOrElement>
    <Typography type="body2" weight={700} flexShrink={0}>
      {value}
    </Typography>
  </Row>
);
