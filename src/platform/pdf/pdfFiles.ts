import { Directory, File, Paths } from 'expo-file-system';

const folder = () => new Directory(Paths.document, 'pdf');
/** The copies of who reads files only: the phone's viewer, and other apps, perhaps after ours has been closed. */
const copies = () => new Directory(Paths.cache, 'pdf');

const write = (into: Directory, name: string, bytes: Uint8Array) => {
  if (!into.exists) into.create({ intermediates: true });
  const file = new File(into, name);
  file.write(bytes);
  return file;
};

const remove = (from: Directory, name: string) => {
  const file = new File(from, name);
  if (file.exists) file.delete();
};

/** The PDFs that stay on the device: too large for its small stores. */
export const pdfFiles = {
  write: async (name: string, bytes: Uint8Array) => void write(folder(), name, bytes),

  read: async (name: string) => new File(folder(), name).bytes(),

  remove: async (name: string) => remove(folder(), name),

  writeCopy: (name: string, bytes: Uint8Array) => write(copies(), name, bytes).uri,
  removeCopy: (name: string) => remove(copies(), name),

  clear: async () => {
    for (const one of [folder(), copies()]) if (one.exists) one.delete();
  },
};
