/** A text for searching: in small letters, without accents. */
export const toPlainText = (text: string) =>
  text
    .normalize('NFD')
    .replaceAll(/[\u0300-\u036F]/g, '')
    .toLowerCase();
