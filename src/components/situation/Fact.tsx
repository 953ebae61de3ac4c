import type { ReactNode } from 'react';

import { Row, Typography, type TypographyProps } from '@/design-system';

type FactProps = {
  label: string;
  children: ReactNode;
  flexWrap?: 'wrap';
  /** It can only be read: a phone says it in one go. */
  accessible?: boolean;
};

/** One line of the card: what it is about, and how that stands. */
export const Fact = ({ label, children, ...row }: FactProps) => (
  <Row alignItems="center" justifyContent="space-between" minHeight={32} {...row}>
    <Typography type="caption" flexShrink={1} mr="16px">
      {label}
    </Typography>
    {children}
  </Row>
);

export const FactValue = (props: TypographyProps) => (
  <Typography type="caption" weight={700} align="right" {...props} />
);
