import { Directory, File, Paths } from 'expo-file-system';

import { moveFile } from '../moveFile';

const folder = () => new Directory(Paths.document, 'pdf');
/** Copies for programs that read only files: the phone's viewer, and other apps, perhaps after ours has been closed. */
const copies = () => new Directory(Paths.cache, 'pdf');

const write = async (into: Directory, name: string, bytes: Uint8Array) => {
  if (!into.exists) into.create({ intermediates: true });
  const file = new File(into, name);
  try {
    await file.write(bytes);
    // A phone with little room left may store only the beginning, without an error.
    if ((await file.bytes()).length < bytes.length) throw new Error('O documento não coube no aparelho');
  } catch (error) {
    if (file.exists) file.delete();
    throw error;
  }
  return file;
};

const remove = (from: Directory, name: string) => {
  const file = new File(from, name);
  if (file.exists) file.delete();
};

/** The PDFs that stay on the device. They are too large for its small stores. */
export const pdfFiles = {
  write: async (name: string, bytes: Uint8Array) => void (await write(folder(), name, bytes)),

  read: async (name: string) => new File(folder(), name).bytes(),
  addressOf: (name: string) => new File(folder(), name).uri,

  remove: async (name: string) => remove(folder(), name),

  /** Other apps may read a picture too, for as long as they like. */
  addCopy: (address: string) => moveFile(address, copies()),
  writeCopy: async (name: string, bytes: Uint8Array) => (await write(copies(), name, bytes)).uri,
  removeCopy: (name: string) => remove(copies(), name),

  clear: async () => {
    for (const one of [folder(), copies()]) if (one.exists) one.delete();
  },
};
