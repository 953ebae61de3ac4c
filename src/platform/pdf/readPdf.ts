import { createHttpClient } from '../http';

/** The pages come from anybody's host, so the call carries nothing of ours. */
const anyHost = createHttpClient('');

/** The bytes of a PDF that a web address or a data address names. A fresh one is never the copy of an earlier look. */
export const readPdf = async (source: string, isFresh?: boolean) => {
  if (!source.startsWith('data:')) {
    const cache = isFresh ? 'no-store' : 'default';
    return (await anyHost.get<Uint8Array<ArrayBuffer>>(source, { responseType: 'bytes', cache })).data;
  }
  return Uint8Array.from(atob(source.slice(source.indexOf(',') + 1)), (letter) => letter.charCodeAt(0));
};
