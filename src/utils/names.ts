export const getFirstName = (fullName = '') => fullName.trim().split(/\s+/)[0] ?? '';

/** The first and the last name for payment services. They accept no empty name. */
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
 * A first name and at least one more, each with two letters or more. Initials may stand between them. The rest of the text
 * isn't checked.
 */
export const validateName = (name: string) => WHOLE_NAME.test(name);

const WORD = `[${LETTER}][${LETTER}${APOSTROPHES}-]+`;
const WHOLE_NAME = new RegExp(`^\\s*${WORD}\\s+([${LETTER}](\\.\\s*|\\s+))*${WORD}`, 'i');

/** A whole name of letters. Apostrophes, dots and hyphens may stand in it. */
export const isFullName = (name: string) =>
  validateName(name) && !new RegExp(`[^\\p{L}\\s${APOSTROPHES}.-]`, 'u').test(name);

/** Cards shorten names, such as "J P SILVA". At least one of them must be written out. */
export const validateHolderName = (name: string) =>
  new RegExp(`^\\s*[${LETTER}]\\S*\\s+[${LETTER}]`, 'i').test(name) && new RegExp(`[${LETTER}]{2}`, 'i').test(name);

/** A typed name as services accept it: one space between its words, and the plain apostrophe. */
export const tidyName = (name: string) =>
  name
    .trim()
    .replaceAll(/\s+/g, ' ')
    .replaceAll(new RegExp(`[${APOSTROPHES}]`, 'g'), "'");
