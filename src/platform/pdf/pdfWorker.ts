// The legacy build. The other one needs the newest browsers, and fails in most that people have.
import 'pdfjs-dist/legacy/build/pdf.worker.mjs';

// The decoders read `import.meta`. The bundler puts this name in its place, but defines it only for pages.
Object.assign(globalThis, { __ExpoImportMetaRegistry: { url: location.href } });
