import { getDocumentAsync } from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';

/** The next time that the system's picker opens, the person chooses this file. */
export const chooseFile = (name: string, size = 4, type = 'image/jpeg') => {
  const file = new File(Paths.cache, name);
  file.write('foto');
  const asset = { uri: file.uri, name, size, mimeType: type, lastModified: 0 };
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets: [asset] });
  return file;
};
