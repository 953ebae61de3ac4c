import type { CodeCameraProps } from './CodeCamera';

/** In a browser, people type the data of their licence. */
export const CodeCamera: (props: CodeCameraProps) => null = () => null;
