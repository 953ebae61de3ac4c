import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { fetchFromBackend } from './backend';

type WebViewProps = {
  ref?: Ref<{ postMessage: (data: string) => void }>;
  source: { html?: string };
  onMessage?: (event: { nativeEvent: { data: string } }) => void;
};

/** Replaces a phone's web view. It shows nothing, but runs the scripts of the app's own pages that talk to the app. */
export const WebView = ({ ref, source: { html }, onMessage }: WebViewProps) => {
  const page = useRef<EventTarget>(null);
  useImperativeHandle(ref, () => ({
    postMessage: (data) => void page.current?.dispatchEvent(Object.assign(new Event('message'), { data })),
  }));

  const [first] = useState({ html, onMessage });
  useEffect(() => {
    if (!first.html || !first.onMessage) return undefined;
    const window = new EventTarget();
    page.current = window;
    // Messages from a page that has gone are lost.
    const postMessage = (data: string) => page.current === window && first.onMessage?.({ nativeEvent: { data } });
    void run(first.html, Object.assign(window, { ReactNativeWebView: { postMessage } }));
    return () => {
      page.current = null;
    };
  }, [first]);

  return <View testID="web-view" />;
};

/**
 * Runs a page's scripts, then those of the frame in it. Pages can only reach the outside through the messages of their
 * windows.
 */
export const run = async (html: string, window: EventTarget) => {
  const [srcdoc = '', frame] = / srcdoc="([^"]*)"/.exec(html) ?? [];
  const page = new EventTarget();
  const parent = { postMessage: (data: string) => tell(window, data, page) };
  Object.assign(page, { parent, postMessage: (data: string) => tell(page, data, parent) });
  Object.assign(window, { frames: [page] });

  for (const [, address, text = ''] of html.replace(srcdoc, '').matchAll(SCRIPTS)) {
    // oxlint-disable-next-line no-await-in-loop -- scripts run in their order
    const script = address ? await (await fetchFromBackend(address)).text() : text;
    new Function('window', 'document', script)(window, new EventTarget()); // oxlint-disable-line no-new-func, no-implied-eval
  }
  if (frame) await run(frame.replaceAll('&quot;', '"').replaceAll('&amp;', '&'), page);
  window.dispatchEvent(new Event('load'));
};

const SCRIPTS = /<script(?: src="([^"]+)")?>([\s\S]*?)<\/script>/g;

/** Sends a message from one window to another. */
export const tell = (window: EventTarget, data: string, source: unknown, origin = 'null') =>
  void window.dispatchEvent(Object.assign(new Event('message'), { data, source, origin }));
