import { setStringAsync } from 'expo-clipboard';

/** Returns whether the text was copied. */
export const copyText = (text: string) =>
  setStringAsync(text).then(
    (isCopied) => isCopied,
    () => false,
  );
