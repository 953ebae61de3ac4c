import { useEffect, useEffectEvent, useState } from 'react';
import PdfRendererView from 'react-native-pdf-renderer';

import { randomUUID } from '../randomId';
import { pdfFiles } from './pdfFiles';
import { keptName, readPdf } from './readPdf';

export type PdfPagesProps = {
  /** A web address, a data address, a file that was chosen, or a document from `keepPdf`. */
  source: string;
  isFresh?: boolean;
  maxZoom: number;
  /** Only the first page, without scrolling. */
  singlePage?: boolean;
  onReady: () => void;
  onError: (error?: unknown) => void;
};

/**
 * Draws a document's pages. The phone's own viewer reads only files, so any other source is copied to the cache while it
 * shows. If the app ends before the copy is removed, it stays until the person leaves.
 */
export const PdfPages = ({ source, isFresh, maxZoom, singlePage, onReady, onError }: PdfPagesProps) => {
  const [path, setPath] = useState<string>();
  const tellReady = useEffectEvent(onReady);
  const tellError = useEffectEvent(onError);

  useEffect(() => {
    const copy = `${randomUUID()}.pdf`;
    let isOver = false;
    const toFile = async () => {
      // A file on the phone is read where it lies. It may be very large, and a full phone has no room for a copy.
      if (source.startsWith('file:')) return source;
      const kept = keptName(source);
      if (kept) return pdfFiles.addressOf(kept);
      const bytes = await readPdf(source, isFresh);
      return isOver ? undefined : pdfFiles.writeCopy(copy, bytes);
    };
    const show = (address?: string) => {
      if (isOver) return;
      setPath(address);
      tellReady();
    };
    const shown = toFile()
      .then(show)
      .catch((error) => !isOver && tellError(error));

    return () => {
      isOver = true;
      // The copy may still be on its way to the disk.
      void shown.then(() => pdfFiles.removeCopy(copy));
    };
  }, [source, isFresh]);

  return path ? (
    <PdfRendererView
      source={path}
      distanceBetweenPages={0}
      maxZoom={maxZoom}
      singlePage={singlePage}
      onError={onError}
      style={{ backgroundColor: 'white' }}
    />
  ) : null;
};
