import { toBase64 } from '@/utils/base64';

import { readPdf } from './pdf/readPdf';

/** Downloads a PDF as a data address. */
export const convertPdfLinkToBase64 = async (address: string) =>
  `data:application/pdf;base64,${toBase64(await readPdf(address))}`;
