import { getDocumentAsync } from 'expo-document-picker';

import { afterSheet } from './afterSheet';
import { fileCopies } from './fileCopies';

/** A file that somebody chose, or a photo that they took: a copy of the app's own. */
export type PickedFile = { uri: string; name?: string; type?: string; size?: number };

/** Lets the person choose one of their files; nothing where they leave it at that. */
export const pickFile = async (types: string[]): Promise<PickedFile | undefined> => {
  const { assets } = await afterSheet(getDocumentAsync({ type: types, copyToCacheDirectory: true, base64: false }));
  const [file] = assets ?? [];
  return file && { uri: await fileCopies.add(file.uri), name: file.name, type: file.mimeType, size: file.size };
};
