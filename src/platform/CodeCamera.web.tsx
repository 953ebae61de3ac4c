import type { CodeCameraProps } from './CodeCamera';

/** People in a browser type their licence's data. */
export const CodeCamera: (props: CodeCameraProps) => null = () => null;
