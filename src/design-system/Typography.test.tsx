import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { colors } from './theme';
import { Typography, type TypographyProps } from './Typography';
import { TypographyEnhanced } from './TypographyEnhanced';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

it.each<[TypographyProps, object]>([
  [{}, { fontFamily: 'Roboto-Regular', fontSize: 16, lineHeight: 24, color: colors.neutral_darkest, maxWidth: '100%' }],
  [
    { type: 'subtitle1', size: '14px' },
    { fontFamily: 'Roboto-Black', fontSize: 14, lineHeight: 28.8 },
  ],
  [{ type: 'subtitle1', weight: 700 }, { fontFamily: 'Roboto-Black' }],
  [{ type: 'body2', weight: 700 }, { fontFamily: 'Roboto-Bold' }],
  [{ color: 'status_error', customColor: '#FFFFFF' }, { color: '#FFFFFF' }],
  [
    { margin: '16px', mt: '8px' },
    { marginTop: 8, marginRight: 16, marginBottom: 16, marginLeft: 16 },
  ],
])('draws %j', async (props, style) => {
  await render(<Typography {...props}>Débitos</Typography>);
  expect(styleOf('Débitos')).toMatchObject(style);
});

it('makes bold what stands between <b> and </b>, and nothing else', async () => {
  const email = 'ana@exemplo.com';
  await render(
    <TypographyEnhanced type="caption">
      {'Enviamos para <b>'}
      {email}
      {'</b>. Confira <i>hoje</i>'}
    </TypographyEnhanced>,
  );

  expect(screen.getByText('Enviamos para ana@exemplo.com. Confira <i>hoje</i>')).toBeTruthy();
  expect(styleOf(email)).toEqual({ fontFamily: 'Roboto-Bold' });
});
