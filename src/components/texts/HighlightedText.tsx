import { Fragment } from 'react';

import { type ColorName, colors, Typography, type TypographyProps } from '@/design-system';

type HighlightedTextProps = TypographyProps & {
  text: string;
  /** Stands in the text for what is highlighted there. */
  marker: string;
  /** Without one the marker just goes. */
  highlight?: string;
  /** The highlight's colour. Without it the words stand on a light ground: orange letters would be hard to read. */
  highlightColor?: ColorName;
};

/** A text of the services with something in it that stands out. Every piece of it is kept. */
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
