/** Hands a file to another app. A browser that can't do that saves it. */
export const shareFile = async (file: File, title?: string) => {
  if (!navigator.canShare?.({ files: [file] })) return save(file);
  try {
    await navigator.share({ files: [file], title });
  } catch (error) {
    // If the person closes the choice of apps, they want nothing else. If reading the file took long, the browser refuses
    // to share, and the file is saved.
    if ((error as Error).name !== 'AbortError') save(file);
  }
};

const save = (file: File) => {
  const address = URL.createObjectURL(file);
  Object.assign(document.createElement('a'), { href: address, download: file.name }).click();
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
};
