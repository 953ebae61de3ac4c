/** A text as people type it to find something: in small letters, without accents. */
export const toPlainText = (text: string) =>
  text
    .normalize('NFD')
    .replaceAll(/[\u0300-\u036F]/g, '')
    .toLowerCase();
