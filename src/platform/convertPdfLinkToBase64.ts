import { readPdf } from './pdf/readPdf';

/** Downloads a PDF as a data address. */
export const convertPdfLinkToBase64 = async (address: string) =>
  `data:application/pdf;base64,${toBase64(await readPdf(address))}`;

/** Piece by piece: a call can't take a whole document's bytes as its arguments. */
const toBase64 = (bytes: Uint8Array) => {
  let text = '';
  for (let start = 0; start < bytes.length; start += PIECE) {
    text += String.fromCharCode(...bytes.subarray(start, start + PIECE));
  }
  return btoa(text);
};

const PIECE = 8192;
