import type { ReactNode } from 'react';

const SIGNS = new RegExp(
  [
    // Licence plates: "ABC1D23" in a text, "ABC 1D23" by itself.
    /\b[A-Z]{3}\d[A-Z\d]\d{2}\b|^[A-Z]{3} \d[A-Z\d]\d{2}$/,
    // Phone numbers, with the marks that keep them on one line.
    /\(\d{2}\)\s?\d{4,5}-?\u2060?\d{4}\b/,
    // CPF, CNPJ, and the numbers of a Renavam or a licence.
    /\b\d{3}\.\d{3}\.\d{3}-\d{2}\b|\b\d{2}\.\d{3}\.\d{3}\/\d{4}-\d{2}\b|\b\d{9,11}\b/,
  ]
    .map(({ source }) => source)
    .join('|'),
  'g',
);

/** What a screen reader says for a text with such codes: it reads them sign by sign, not as a word or as millions. */
export const spellOut = (words: ReactNode) => {
  const pieces = Array.isArray(words) ? words : [words];
  if (pieces.some((piece) => typeof piece === 'object')) return undefined;
  const text = pieces.join('');
  const said = text.replace(SIGNS, (signs) => [...signs.replaceAll(/[^A-Z\d]/g, '')].join(' '));
  return said === text ? undefined : said;
};
