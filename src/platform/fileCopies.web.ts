import { toBase64 } from '@/utils/base64';

const readBytes = async (uri: string) => new Uint8Array(await (await fetch(uri)).arrayBuffer());

/** The browser keeps the files in memory, until the page releases them or ends. */
export const fileCopies = {
  add: async (uri: string) => uri,

  readBytes,
  readBase64: async (uri: string) => toBase64(await readBytes(uri)),

  remove: (uri: string) => URL.revokeObjectURL(uri),
};
