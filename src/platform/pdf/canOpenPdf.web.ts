/** Whether a download is a PDF whose first page can be shown. */
export const canOpenPdf = async (bytes: Uint8Array) => {
  const { openPdf } = await import('./openPdf');
  try {
    const pdf = await openPdf(bytes.slice());
    await pdf.getPage(1);
    await pdf.loadingTask.destroy();
    return true;
  } catch {
    return false;
  }
};
