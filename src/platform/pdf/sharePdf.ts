import { shareAsync } from 'expo-sharing';

import { pdfFiles } from './pdfFiles';
import { readPdf } from './readPdf';

/** Hands a document to another app, or to the phone's files, as a PDF of that name. */
export const sharePdf = async (source: string, name: string) => {
  const address = await pdfFiles.writeCopy(`${name}.pdf`, await readPdf(source));
  await shareAsync(address, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf' });
};
