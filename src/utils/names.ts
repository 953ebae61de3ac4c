export const getFirstName = (fullName = '') => fullName.trim().split(/\s+/)[0] ?? '';

/** The two names that payment services ask for. They take no empty one. */
export const getFirstAndLastNameByCompleteName = (fullName: string) => {
  const names = fullName.trim().split(/\s+/);
  return { firstName: names[0] || 'FirstNameNotprovided', lastName: names.at(-1) || 'LastNameNotprovided' };
};

export const capitalize = (text = '') => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Each word with a capital letter. */
export const toTitleCase = (text = '') => text.trim().split(' ').map(capitalize).join(' ');

const LETTER = 'a-zÀ-ÿ';
/** Phones write a curved apostrophe by themselves. */
const APOSTROPHES = "'’‘ʼ´`";

/**
 * A first name and at least one more, both of two letters or more, with initials between them or not. What comes after them
 * doesn't matter.
 */
export const validateName = (name: string) => WHOLE_NAME.test(name);

const WORD = `[${LETTER}][${LETTER}${APOSTROPHES}-]+`;
const WHOLE_NAME = new RegExp(`^\\s*${WORD}\\s+([${LETTER}](\\.\\s*|\\s+))*${WORD}`, 'i');

/** A whole name, of letters alone. */
export const isFullName = (name: string) =>
  validateName(name) && !new RegExp(`[^\\p{L}\\s${APOSTROPHES}.-]`, 'u').test(name);

/** Cards shorten names: "J P SILVA". One of them has to be written out. */
export const validateHolderName = (name: string) =>
  new RegExp(`^\\s*[${LETTER}]\\S*\\s+[${LETTER}]`, 'i').test(name) && new RegExp(`[${LETTER}]{2}`, 'i').test(name);

/** A typed name as services take it: one blank between its words, and the plain apostrophe. */
export const tidyName = (name: string) =>
  name
    .trim()
    .replaceAll(/\s+/g, ' ')
    .replaceAll(new RegExp(`[${APOSTROPHES}]`, 'g'), "'");
