import { type PDFDocumentProxy, type PDFPageProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { PdfPagesProps } from './PdfPages';
import { readPdf } from './readPdf';

/** Draws a document's pages one under the other. The browser zooms by itself. */
export const PdfPages = ({ source, isFresh, singlePage, onReady, onError }: PdfPagesProps) => {
  const list = useRef<HTMLDivElement>(null);
  const tellReady = useEffectEvent(onReady);
  const tellError = useEffectEvent(onError);

  useEffect(() => {
    let isOver = false;
    let pdf: PDFDocumentProxy | undefined;

    const draw = async () => {
      const [bytes, { openPdf }] = await Promise.all([readPdf(source, isFresh), import('./openPdf')]);
      pdf = await openPdf(bytes);
      for (let number = 1; number <= (singlePage ? 1 : pdf.numPages); number++) {
        const page = await drawPage(await pdf.getPage(number)); // oxlint-disable-line no-await-in-loop
        if (isOver) return;
        list.current?.append(page);
        if (number === 1) tellReady();
      }
    };

    draw().catch((error) => !isOver && tellError(error));
    const pages = list.current;
    return () => {
      isOver = true;
      pages?.replaceChildren();
      void pdf?.loadingTask.destroy();
    };
  }, [source, isFresh, singlePage]);

  return <div ref={list} style={{ overflow: singlePage ? 'hidden' : 'auto', height: '100%' }} />;
};

/** Sharp enough to read after zooming in. */
const PIXELS_PER_POINT = 3;

const drawPage = async (page: PDFPageProxy) => {
  const canvas = document.createElement('canvas');
  const viewport = page.getViewport({ scale: PIXELS_PER_POINT });
  Object.assign(canvas, { width: viewport.width, height: viewport.height });
  Object.assign(canvas.style, { width: '100%', display: 'block' });
  await page.render({ canvas, viewport }).promise;

  // A screen reader can't read a page's picture, so its text is added. If the text can't be read, the page still shows.
  readText(page).then(
    (text) => (canvas.textContent = text),
    () => undefined,
  );
  return canvas;
};

type Text = Awaited<ReturnType<PDFPageProxy['getTextContent']>>;

/** Reads the text piece by piece. The library's own function loops over the stream, and many browsers can't do that. */
const readText = async (page: PDFPageProxy) => {
  const reader = page.streamTextContent().getReader() as ReadableStreamDefaultReader<Text>;
  let text = '';
  for (;;) {
    const { done, value } = await reader.read(); // oxlint-disable-line no-await-in-loop
    if (done) return text;
    text += value.items.map((item) => ('str' in item ? item.str + (item.hasEOL ? '\n' : '') : '')).join('');
  }
};
