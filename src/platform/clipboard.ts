import { setStringAsync } from 'expo-clipboard';

/** Says whether the text was copied: a browser may refuse it. */
export const copyText = (text: string) =>
  setStringAsync(text).then(
    (isCopied) => isCopied,
    () => false,
  );
