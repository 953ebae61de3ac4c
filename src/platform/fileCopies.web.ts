import { toBase64 } from '@/utils/base64';

/** The browser keeps them in memory, until the page says that it is done with them. */
export const fileCopies = {
  readBase64: async (uri: string) => toBase64(new Uint8Array(await (await fetch(uri)).arrayBuffer())),

  remove: (uri: string) => URL.revokeObjectURL(uri),
};
