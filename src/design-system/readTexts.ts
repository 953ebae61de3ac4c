import type { ComponentRef } from 'react';
import type { View } from 'react-native';

type Drawn = ComponentRef<typeof View>;

/** All texts in a view on a phone, with a pause after each. */
export const readTexts = (view: Drawn) => textsIn(view).join('\n');

const textsIn = (node: Drawn | Drawn['childNodes'][number]): string[] =>
  node.nodeName === 'RN:Paragraph' ? [node.textContent] : [...node.childNodes].flatMap(textsIn);
