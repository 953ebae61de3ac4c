import { appConfig } from '@/config/appConfig';

export type LoaderStep = {
  text: string;
  /** The picture's address. */
  image: string;
  /** The picture's size. */
  extraStyle?: { width: number; height: number };
};

const PICTURES = [
  { path: 'img/CNH_DOCUMENT.png', width: 62, height: 36 },
  { path: 'img/Kombi.png', width: 84, height: 42 },
  { path: 'img/CRLV_DOCUMENT.png', width: 51, height: 62 },
  { path: 'img/Lojinha.png', width: 63, height: 50 },
];

/** Gives each text one of the pictures, in order. Steps that already have a picture stay as they are. */
export const defaultStepsConstructor = (list: readonly (LoaderStep | string)[]) =>
  list.every((step) => typeof step === 'string')
    ? list.map((text, index): LoaderStep => {
        const { path, ...size } = PICTURES[index % PICTURES.length]!;
        return { text, image: appConfig.cdnUrl + path, extraStyle: size };
      })
    : (list as LoaderStep[]);
