import { Platform } from 'react-native';

import { fileCopies } from '../fileCopies';
import { createHttpClient } from '../http';
import { randomUUID } from '../randomId';
import { canOpenPdf } from './canOpenPdf';
import { pdfFiles } from './pdfFiles';

/** The pages come from anybody's host, so the call carries nothing of ours. */
const anyHost = createHttpClient('');

const LONGEST_WAIT = 60_000;

/** A phone knows only the header. For that a browser would ask a foreign host's leave first. */
const PAST_COPIES =
  Platform.OS === 'web' ? ({ cache: 'no-store' } as const) : { headers: { 'Cache-Control': 'no-cache' } };

/** Names a document that the device holds. */
const KEPT = 'kept:';

export const keptName = (source: string) => (source.startsWith(KEPT) ? source.slice(KEPT.length) : undefined);

/** A file that somebody chose. */
const isCopy = (source: string) => /^(file|blob):/.test(source);

/**
 * The bytes of a PDF that a web address, a data address, `pickFile` or `keepPdf` names. A fresh one is never the copy of an earlier
 * look.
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
 * Downloads a PDF and keeps it on the device until it is dropped or the person leaves. The answer names it from then on: as
 * `former` does where that is the same document.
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

/** Any other source is left alone. */
export const dropPdf = async (source: string) => {
  const kept = keptName(source);
  if (kept) await pdfFiles.remove(kept);
};
