import { Directory, File, Paths } from 'expo-file-system';

const folder = () => new Directory(Paths.document, 'pdf');
/** Other apps read their copies from here, perhaps after ours has been closed. */
const sharedFolder = () => new Directory(Paths.cache, 'pdf');

const write = (into: Directory, name: string, bytes: Uint8Array) => {
  if (!into.exists) into.create({ intermediates: true });
  const file = new File(into, name);
  file.write(bytes);
  return file;
};

/** The PDFs that stay on the device: too large for its small stores. */
export const pdfFiles = {
  write: async (name: string, bytes: Uint8Array) => void write(folder(), name, bytes),

  read: async (name: string) => new File(folder(), name).bytes(),

  remove: async (name: string) => {
    const file = new File(folder(), name);
    if (file.exists) file.delete();
  },

  writeShared: (name: string, bytes: Uint8Array) => write(sharedFolder(), name, bytes).uri,

  clear: async () => {
    for (const one of [folder(), sharedFolder()]) if (one.exists) one.delete();
  },
};
