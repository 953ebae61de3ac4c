import { getDocument, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs';

type Bundler = { unstable_resolveWorker: (module: string) => string };

// The build for the newest browsers alone opens nothing in most of those that people have. The usual
// `new URL('…', import.meta.url)` doesn't outlive the optimised build.
const WORKER = (require as unknown as Bundler).unstable_resolveWorker('pdfjs-dist/legacy/build/pdf.worker.mjs');

/** All documents share it: one that is closed leaves it to the others. */
const worker = PDFWorker.create({ port: new Worker(WORKER) });

/** The reader weighs more than the app's first screen: it is fetched with the first document. It takes the bytes away. */
export const openPdf = (bytes: Uint8Array) => getDocument({ data: bytes, worker }).promise;
