/** The functions of React's own renderer that the browser's build uses. Their types aren't among the app's packages. */
declare module 'react-dom' {
  import type { ReactNode, ReactPortal } from 'react';

  export const createPortal: (children: ReactNode, container: Element) => ReactPortal;
  export const flushSync: <Result>(update: () => Result) => Result;
}

declare module 'react-dom/client' {
  import type { ReactNode } from 'react';

  export const createRoot: (container: Element) => { render: (children: ReactNode) => void; unmount: () => void };
}
