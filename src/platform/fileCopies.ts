import { Directory, File, Paths } from 'expo-file-system';

import { moveFile } from './moveFile';
import { whenUserLeaves } from './personState';

const folder = () => new Directory(Paths.cache, 'attached');

/** The app's own copies of files and photos, until they are sent. They are people's documents, so none outlives the app. */
export const fileCopies = {
  /** Moves a file that the phone has just made to these copies, and returns its new address. */
  add: (uri: string) => moveFile(uri, folder()),

  readBytes: (uri: string) => new File(uri).bytes(),
  readBase64: (uri: string) => new File(uri).base64(),

  remove: (uri: string) => {
    const file = new File(uri);
    if (file.exists) file.delete();
  },
  clear: async () => {
    if (folder().exists) folder().delete();
  },
};

whenUserLeaves(fileCopies.clear);
