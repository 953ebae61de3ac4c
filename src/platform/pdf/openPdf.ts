import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist';

type Bundler = { unstable_resolveWorker: (module: string) => string };

// The usual `new URL('…', import.meta.url)` doesn't outlive the optimised build.
const WORKER = (require as unknown as Bundler).unstable_resolveWorker('pdfjs-dist/build/pdf.worker.mjs');

GlobalWorkerOptions.workerPort = new Worker(WORKER);

/** The reader weighs more than the app's first screen: it is fetched with the first document. */
export const openPdf = (bytes: Uint8Array) => getDocument({ data: bytes }).promise;
