import { Fragment } from 'react';

import { colors, Typography, type TypographyProps } from '@/design-system';

/** Stands in a communication's texts for what is highlighted there. */
export const HIGHLIGHT = 'HIGHLIGHT_TEXT';

type HighlightedTextProps = TypographyProps & { text: string; highlight?: string };

export const HighlightedText = ({ text, highlight, ...typography }: HighlightedTextProps) => (
  <Typography type="body2" {...typography}>
    {text.split(HIGHLIGHT).map((piece, index) => (
      <Fragment key={index}>
        {index > 0 && (
          // Orange letters this small would be hard to read.
          <Typography type="body2" weight={700} style={{ backgroundColor: colors.status_alert_light }}>
            {highlight}
          </Typography>
        )}
        {piece}
      </Fragment>
    ))}
  </Typography>
);
