import { Directory, File, Paths } from 'expo-file-system';

import { moveFile } from './moveFile';
import { whenUserLeaves } from './personState';

const folder = () => new Directory(Paths.cache, 'attached');

/** The app's copies of files that were chosen or taken, until they are sent. They are people's documents: none outlives the app. */
export const fileCopies = {
  /** Takes a file that the phone has just made in among them, and gives its new address. */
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
