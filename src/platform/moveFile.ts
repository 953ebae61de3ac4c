import { type Directory, File } from 'expo-file-system';

/** Moves a file that the phone has made for the app into one of the app's folders, and returns its new address. */
export const moveFile = async (address: string, folder: Directory) => {
  if (!folder.exists) folder.create({ intermediates: true });
  const file = new File(address);
  await file.move(folder, { overwrite: true });
  return file.uri;
};
