import { Platform } from 'react-native';

import { fileCopies } from '../fileCopies';
import { createHttpClient } from '../http';
import { randomUUID } from '../randomId';
import { canOpenPdf } from './canOpenPdf';
import { pdfFiles } from './pdfFiles';

/** A document may come from any host, so the request carries no headers of ours. */
const anyHost = createHttpClient('');

const LONGEST_WAIT = 60_000;

/**
 * Ignores copies of earlier answers. Phones know only the header. With that header, a browser would first ask a foreign
 * host for permission.
 */
const PAST_COPIES =
  Platform.OS === 'web' ? ({ cache: 'no-store' } as const) : { headers: { 'Cache-Control': 'no-cache' } };

/** The prefix that names a document on the device. */
const KEPT = 'kept:';

export const keptName = (source: string) => (source.startsWith(KEPT) ? source.slice(KEPT.length) : undefined);

/** A file that the person chose. */
const isCopy = (source: string) => /^(file|blob):/.test(source);

/**
 * The bytes of a PDF. `source` is a web address, a data address, or comes from `pickFile` or `keepPdf`. A fresh PDF is
 * never the copy of an earlier look.
 */
export const readPdf = async (source: string, isFresh?: boolean) => {
  const kept = keptName(source);
  if (kept) return pdfFiles.read(kept);
  if (isCopy(source)) return fileCopies.readBytes(source);
  if (!source.startsWith('data:')) {
    const options = { responseType: 'bytes', timeout: LONGEST_WAIT, ...(isFresh && PAST_COPIES) } as const;
    return (await anyHost.get<Uint8Array<ArrayBuffer>>(source, options)).data;
  }
  return toBytes(source.slice(source.indexOf(',') + 1));
};

const toBytes = (base64: string) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));

/**
 * Downloads a PDF and keeps it on the device until it is dropped or the person leaves. Returns the source that names it
 * from then on. If `former` is the same document, that is `former`.
 */
export const keepPdf = async (address: string, former?: string) => {
  const bytes = await readPdf(address);
  const known = former && (await readPdf(former).catch(() => undefined));
  if (known && isSame(known, bytes)) return former;
  if (!(await canOpenPdf(bytes))) throw new Error('O documento baixado não abre');
  const name = `${randomUUID()}.pdf`;
  await pdfFiles.write(name, bytes);
  return KEPT + name;
};

const isSame = (one: Uint8Array, other: Uint8Array) =>
  one.length === other.length && one.every((byte, index) => byte === other[index]);

/** Leaves any other source alone. */
export const dropPdf = async (source: string) => {
  const kept = keptName(source);
  if (kept) await pdfFiles.remove(kept);
};
