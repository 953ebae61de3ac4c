import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';

/** All files in the phone's cache, in any folder. */
export const cachedFiles = () => new Directory(Paths.cache).list().flatMap((one) => ('list' in one ? one.list() : one));

/** The next time the system's picker opens, the person chooses this file. `exists` tells whether a copy of it is left. */
export const chooseFile = (name: string, size = 4, type = 'image/jpeg') => {
  const file = new File(Paths.cache, `${Math.random()} ${name}`);
  file.writeSync('foto');
  const asset = { uri: file.uri, name, size, mimeType: type, lastModified: 0 };
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets: [asset] });
  return {
    get exists() {
      return cachedFiles().some((one) => one.name === file.name);
    },
  };
};
