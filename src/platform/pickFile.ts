import { getDocumentAsync } from 'expo-document-picker';

import { afterSheet } from './afterSheet';
import { fileCopies } from './fileCopies';

/** A file that the person chose, or a photo that they took. It is the app's own copy. */
export type PickedFile = { uri: string; name?: string; type?: string; size?: number };

/** Lets the person choose one of their files. `undefined` if they choose none. */
export const pickFile = async (types: string[]): Promise<PickedFile | undefined> => {
  const { assets } = await afterSheet(getDocumentAsync({ type: types, copyToCacheDirectory: true, base64: false }));
  const [file] = assets ?? [];
  return file && { uri: await fileCopies.add(file.uri), name: file.name, type: file.mimeType, size: file.size };
};
