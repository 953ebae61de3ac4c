import { File } from 'expo-file-system';

/** The app's copies of files that were chosen or taken, until they are sent. */
export const fileCopies = {
  readBase64: async (uri: string) => new File(uri).base64(),

  remove: (uri: string) => {
    const file = new File(uri);
    if (file.exists) file.delete();
  },
};
