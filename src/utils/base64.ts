/** Piece by piece: a call can't take a whole document's bytes as its arguments. */
export const toBase64 = (bytes: Uint8Array) => {
  let text = '';
  for (let start = 0; start < bytes.length; start += PIECE) {
    text += String.fromCharCode(...bytes.subarray(start, start + PIECE));
  }
  return btoa(text);
};

const PIECE = 8192;
