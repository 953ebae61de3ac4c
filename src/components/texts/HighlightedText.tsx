import { Fragment } from 'react';

import { type ColorName, colors, Typography, type TypographyProps } from '@/design-system';

type HighlightedTextProps = TypographyProps & {
  text: string;
  /** The place of the highlighted words in the text. */
  marker: string;
  /** Without a highlight, the marker is only removed. */
  highlight?: string;
  /**
   * The highlight's colour. Without it, the words have a light background, because orange letters would be hard to read.
   */
  highlightColor?: ColorName;
};

/** A text of a service with highlighted words in it. Nothing of the text is lost. */
export const HighlightedText = ({ text, marker, highlight, highlightColor, ...typography }: HighlightedTextProps) => (
  <Typography type="body2" {...typography}>
    {text.split(marker).map((piece, index) => (
      <Fragment key={index}>
        {index > 0 && highlight ? (
          <Typography
            type="body2"
            {...typography}
            weight={700}
            color={highlightColor}
            style={highlightColor ? undefined : { backgroundColor: colors.status_alert_light }}
          >
            {highlight}
          </Typography>
        ) : null}
        {piece}
      </Fragment>
    ))}
  </Typography>
);
