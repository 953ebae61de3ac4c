/** Where a PDF's end stands, with some room for what hosts append. */
const END = 4096;

/** Whether a download is a whole PDF. No more can be told without showing it: the phone's viewer opens files only. */
export const canOpenPdf = async (bytes: Uint8Array) =>
  textOf(bytes.subarray(0, 5)) === '%PDF-' && textOf(bytes.subarray(-END)).includes('startxref');

const textOf = (bytes: Uint8Array) => String.fromCharCode(...bytes);
