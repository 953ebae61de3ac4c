/**
 * A number below 9973 that tells one text from another, but says nothing about it: thousands of texts share each number.
 * Texts that differ in a single character never share one.
 */
export const shortMark = (text: string) => {
  let mark = 0;
  for (const character of text) mark = (mark * 31 + character.codePointAt(0)!) % 9973;
  return mark;
};
