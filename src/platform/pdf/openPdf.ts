import { getDocument, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs';

type Bundler = { unstable_resolveWorker: (module: string) => string };

// The usual `new URL('…', import.meta.url)` doesn't survive the optimised build.
const WORKER = (require as unknown as Bundler).unstable_resolveWorker('./pdfWorker');

/** All documents share this worker. A document that is closed leaves it to the others. */
const worker = PDFWorker.create({ port: new Worker(WORKER) });

/** Without these, the pictures of many scanners stay white. Each loads when a document first needs it. */
const DECODERS: Record<string, string> = {
  'jbig2.wasm': require('pdfjs-dist/wasm/jbig2.wasm'),
  'openjpeg.wasm': require('pdfjs-dist/wasm/openjpeg.wasm'),
};

/** The reader asks for its files by name. If there is none, such as a font, it takes what the browser has. */
class Files {
  async fetch({ filename }: { filename: string }) {
    const address = DECODERS[filename];
    if (!address) throw new Error(`${filename} não vem com o app`);
    return new Uint8Array(await (await fetch(address)).arrayBuffer());
  }
}

/**
 * The reader is larger than the app's first screen, so it loads with the first document. It takes the bytes away from the
 * caller.
 */
export const openPdf = (bytes: Uint8Array) => getDocument({ data: bytes, worker, BinaryDataFactory: Files }).promise;
