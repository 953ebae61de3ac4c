import { shareAsync } from 'expo-sharing';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import { pdfFiles } from './pdf/pdfFiles';

/** Pictures of what the app has drawn, for other apps. */
export const picturesOfViews = {
  /** A JPEG with that name. A view that was drawn out of sight shows too. */
  take: async (view: ComponentRef<typeof View>, fileName: string) =>
    pdfFiles.addCopy(await captureRef(view, { fileName, format: 'jpg', quality: 0.9, useRenderInContext: true })),

  /**
   * The file's name already tells its type. If the type were passed too, an iPhone would share a second copy, which
   * outlives the first.
   */
  share: (address: string, title: string) => shareAsync(address, { dialogTitle: title }),
};
