import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import { toBase64 } from '@/utils/base64';

import { shareFile } from './shareFile';

/**
 * The browser has no picture of its page. So the view is drawn again inside a vector picture, and that picture on a canvas.
 */
export const picturesOfViews = {
  take: async (view: ComponentRef<typeof View>, fileName: string) => {
    const element = view as unknown as HTMLElement;
    const { offsetWidth: width, offsetHeight: height } = element;
    const picture = new Image();
    picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(await vectorOf(element, width, height))}`;
    await picture.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: width * SCALE, height: height * SCALE });
    canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
    const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9));
    if (!jpeg) throw new Error('O navegador não desenhou a imagem');
    return new File([jpeg], `${fileName}.jpg`, { type: 'image/jpeg' });
  },

  share: (file: File, title: string) => shareFile(file, title),
};

/** Sharp on phones too. */
const SCALE = 2;

const vectorOf = async (element: HTMLElement, width: number, height: number) => {
  const body = document.createElement('div');
  const style = document.createElement('style');
  body.append(style, element.cloneNode(true));
  const rules = [...document.styleSheets].flatMap(({ cssRules }) => Array.from(cssRules, ({ cssText }) => cssText));
  const [css] = await Promise.all([
    Promise.all(rules.filter(isNeeded).map(withFiles)),
    ...[...body.querySelectorAll('img')].map(async (image) => (image.src = await toDataAddress(image.src))),
  ]);
  style.textContent = css.join('\n');
  // Outside its usual place, the view's position would still depend on what surrounded it.
  Object.assign((body.lastChild as HTMLElement).style, { position: 'static', width: `${width}px` });
  const content = new XMLSerializer().serializeToString(body);
  const size = `width="${width}" height="${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}><foreignObject ${size}>${content}</foreignObject></svg>`;
};

/** Of all fonts, only those that show somewhere. */
const isNeeded = (rule: string) => {
  const family = /^@font-face.*?font-family:\s*"?([^";]+)/s.exec(rule)?.[1];
  return !family || [...document.fonts].some((font) => font.status === 'loaded' && font.family.includes(family));
};

/** A picture may load nothing, so files that it needs from elsewhere must be part of it. */
const withFiles = async (rule: string) => {
  const address = /url\("?([^")]+)"?\)/.exec(rule)?.[1];
  return address ? rule.replace(address, await toDataAddress(address)) : rule;
};

const toDataAddress = async (address: string) => {
  const content = await (await fetch(address)).blob();
  return `data:${content.type};base64,${toBase64(new Uint8Array(await content.arrayBuffer()))}`;
};
