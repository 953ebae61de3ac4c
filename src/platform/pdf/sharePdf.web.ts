import { shareFile } from '../shareFile';
import { readPdf } from './readPdf';

/** Hands a document to another app as a PDF of that name. A browser that can't do that saves it. */
export const sharePdf = async (source: string, name: string) =>
  shareFile(new File([await readPdf(source)], `${name}.pdf`, { type: 'application/pdf' }));
