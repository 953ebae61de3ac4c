import { File, Paths } from 'expo-file-system';
import { useEffect, useEffectEvent, useState } from 'react';
import PdfRendererView from 'react-native-pdf-renderer';

import { randomUUID } from '../randomId';
import { readPdf } from './readPdf';

export type PdfPagesProps = {
  /** A web address or a data address. */
  source: string;
  isFresh?: boolean;
  maxZoom: number;
  /** The first page alone, without scrolling. */
  singlePage?: boolean;
  onReady: () => void;
  onError: (error?: unknown) => void;
};

/** Draws a document's pages. The phone's own viewer reads files only, so a copy lies in the cache while it shows. */
export const PdfPages = ({ source, isFresh, maxZoom, singlePage, onReady, onError }: PdfPagesProps) => {
  const [path, setPath] = useState<string>();
  const tellReady = useEffectEvent(onReady);
  const tellError = useEffectEvent(onError);

  useEffect(() => {
    const copy = new File(Paths.cache, `${randomUUID()}.pdf`);
    let isOver = false;
    readPdf(source, isFresh)
      .then((bytes) => {
        if (isOver) return;
        copy.write(bytes);
        setPath(copy.uri);
        tellReady();
      })
      .catch((error) => !isOver && tellError(error));

    return () => {
      isOver = true;
      if (copy.exists) copy.delete();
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
