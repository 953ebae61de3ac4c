import { Text } from 'react-native';

import { keepAmounts, Typography, type TypographyProps } from './Typography';
import { faceOfWeight, TypographyStyles } from './typographyStyles';

type Words = string | number | false | null | undefined | Words[];

/** A text in which the words between `<b>` and `</b>` are bold. Everything else is shown as it is, other tags too. */
export const TypographyEnhanced = ({ children, ...props }: TypographyProps & { children?: Words }) => {
  const { fontFamily } = TypographyStyles[props.type ?? 'body'];
  const pieces = keepAmounts(joined(children)).split(/<b>(.*?)<\/b>/s);
  return (
    <Typography {...props}>
      {pieces.map((piece, index) =>
        index % 2 ? (
          <Text key={index} style={{ fontFamily: faceOfWeight(700, fontFamily) }}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Typography>
  );
};

const joined = (words: Words): string =>
  Array.isArray(words) ? words.map(joined).join('') : words || words === 0 ? String(words) : '';
