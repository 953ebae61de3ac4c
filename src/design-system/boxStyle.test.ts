import { type BoxStyleProps, boxUtilsStyle } from './boxStyle';

it.each<[string, BoxStyleProps, object]>([
  ['reads pixels, numbers and percentages', { h: '16px', top: 16, w: '50%' }, { height: 16, top: 16, width: '50%' }],
  ['counts zero and drops what is empty', { right: 0, bg: '', mt: undefined }, { right: 0 }],
  [
    'lets one side win over the whole, in any order',
    { pt: '4px', px: '8px', p: '16px' },
    { paddingTop: 4, paddingRight: 8, paddingBottom: 16, paddingLeft: 8 },
  ],
])('%s', (_, props, style) => expect(boxUtilsStyle(props)).toEqual(style));
