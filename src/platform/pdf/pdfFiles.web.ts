const CACHE = 'pdf';

const addressOf = (name: string) => `/pdf/${name}`;

/** The browser's store for whole answers, which takes documents of any size. Only secure pages have it. */
export const pdfFiles = {
  write: async (name: string, bytes: Uint8Array<ArrayBuffer>) =>
    (await caches.open(CACHE)).put(addressOf(name), new Response(bytes)),

  read: async (name: string) => {
    const kept = await (await caches.open(CACHE)).match(addressOf(name));
    if (!kept) throw new Error('O documento não está mais guardado');
    return new Uint8Array(await kept.arrayBuffer());
  },

  remove: async (name: string) => void (await (await caches.open(CACHE)).delete(addressOf(name))),

  clear: async () => void (await globalThis.caches?.delete(CACHE)),
};
