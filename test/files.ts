import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';

/** What lies in the phone's cache, in whatever folder. */
export const cachedFiles = () => new Directory(Paths.cache).list().flatMap((one) => ('list' in one ? one.list() : one));

/** The next time that the system's picker opens, the person chooses this file. The answer knows whether a copy of it is left. */
export const chooseFile = (name: string, size = 4, type = 'image/jpeg') => {
  const file = new File(Paths.cache, `${Math.random()} ${name}`);
  file.write('foto');
  const asset = { uri: file.uri, name, size, mimeType: type, lastModified: 0 };
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets: [asset] });
  return {
    get exists() {
      return cachedFiles().some((one) => one.name === file.name);
    },
  };
};
