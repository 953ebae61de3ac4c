/** Converted in pieces, because a call can't take all bytes of a document as its arguments. */
export const toBase64 = (bytes: Uint8Array) => {
  let text = '';
  for (let start = 0; start < bytes.length; start += PIECE) {
    text += String.fromCharCode(...bytes.subarray(start, start + PIECE));
  }
  return btoa(text);
};

const PIECE = 8192;
