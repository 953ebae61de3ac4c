import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist';

GlobalWorkerOptions.workerPort = new Worker(new URL('pdfjs-dist/build/pdf.worker.mjs', import.meta.url));

/** The reader weighs more than the app's first screen: it is fetched with the first document. */
export const openPdf = (bytes: Uint8Array) => getDocument({ data: bytes }).promise;
