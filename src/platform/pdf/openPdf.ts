import { getDocument, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs';

type Bundler = { unstable_resolveWorker: (module: string) => string };

// The legacy build. The other one needs the newest browsers, and fails in most that people have. The usual `new URL('…',
// import.meta.url)` doesn't survive the optimised build.
const WORKER = (require as unknown as Bundler).unstable_resolveWorker('pdfjs-dist/legacy/build/pdf.worker.mjs');

/** All documents share this worker. A document that is closed leaves it to the others. */
const worker = PDFWorker.create({ port: new Worker(WORKER) });

/**
 * The reader is larger than the app's first screen, so it loads with the first document. It takes the bytes away from the
 * caller.
 */
export const openPdf = (bytes: Uint8Array) => getDocument({ data: bytes, worker }).promise;
