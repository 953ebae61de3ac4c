import { useEffect, useEffectEvent, useRef } from 'react';

import type { CardFrameProps } from './CardFrame';

export const CardFrame = ({ html, onMessage }: CardFrameProps) => {
  const frame = useRef<HTMLIFrameElement>(null);

  const hear = useEffectEvent((event: MessageEvent) => {
    const page = frame.current?.contentWindow;
    if (!page || event.source !== page) return;
    // The page is in a sandbox, so it has no origin that could be used here.
    onMessage(String(event.data), (text) => page.postMessage(text, '*'));
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  return <iframe ref={frame} title="Cartão" srcDoc={html} sandbox="allow-scripts" hidden aria-hidden tabIndex={-1} />;
};
