import { createHttpClient } from './http';

/** Downloads a PDF as a data address. Its host may be anybody's, so the call carries nothing of ours. */
export const convertPdfLinkToBase64 = async (address: string) => {
  const bytes = (await createHttpClient('', () => ({})).get<Uint8Array>(address, { responseType: 'bytes' })).data;
  return `data:application/pdf;base64,${toBase64(bytes)}`;
};

/** Piece by piece: a call can't take a whole document's bytes as its arguments. */
const toBase64 = (bytes: Uint8Array) => {
  let text = '';
  for (let start = 0; start < bytes.length; start += PIECE) {
    text += String.fromCharCode(...bytes.subarray(start, start + PIECE));
  }
  return btoa(text);
};

const PIECE = 8192;
