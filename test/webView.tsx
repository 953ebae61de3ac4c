import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { fetchFromBackend } from './backend';

type WebViewProps = {
  ref?: Ref<{ postMessage: (data: string) => void }>;
  source: { html?: string };
  onMessage?: (event: { nativeEvent: { data: string } }) => void;
};

/** Stands in for a phone's web view: shows nothing, but runs the scripts of a page of the app's own that talks to it. */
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
    // What the page says after it has gone is lost.
    const postMessage = (data: string) => page.current === window && first.onMessage?.({ nativeEvent: { data } });
    void run(first.html, Object.assign(window, { ReactNativeWebView: { postMessage } }));
    return () => {
      page.current = null;
    };
  }, [first]);

  return <View testID="web-view" />;
};

const run = async (html: string, window: EventTarget) => {
  const scripts = [...html.matchAll(/<script(?: src="([^"]+)")?>([\s\S]*?)<\/script>/g)];
  for (const [, address, text = ''] of scripts) {
    // oxlint-disable-next-line no-await-in-loop -- scripts run in their order
    const script = address ? await (await fetchFromBackend(address)).text() : text;
    // A page has no way to the test around it but its window.
    new Function('window', 'document', script)(window, new EventTarget()); // oxlint-disable-line no-new-func, no-implied-eval
  }
  window.dispatchEvent(new Event('load'));
};
