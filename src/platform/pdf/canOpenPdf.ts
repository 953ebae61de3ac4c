/** A PDF's end mark stands in these last bytes. There is some room for what hosts append. */
const END = 4096;

/**
 * Whether a download is a whole PDF. The app can't check more without showing it, because the phone's viewer opens only
 * files.
 */
export const canOpenPdf = async (bytes: Uint8Array) =>
  textOf(bytes.subarray(0, 5)) === '%PDF-' && textOf(bytes.subarray(-END)).includes('startxref');

const textOf = (bytes: Uint8Array) => String.fromCharCode(...bytes);
