import { shareAsync } from 'expo-sharing';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import { pdfFiles } from './pdf/pdfFiles';

/** Pictures of what the app has drawn, for other apps. */
export const picturesOfViews = {
  /** A JPEG of that name. One that was drawn out of sight shows, too. */
  take: async (view: ComponentRef<typeof View>, fileName: string) =>
    pdfFiles.addCopy(await captureRef(view, { fileName, format: 'jpg', quality: 0.9, useRenderInContext: true })),

  /** Its kind is told by its name. Where it is named, too, an iPhone shares a second copy, which outlives the first. */
  share: (address: string, title: string) => shareAsync(address, { dialogTitle: title }),
};
