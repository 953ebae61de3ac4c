/** The characters that each place of a pattern accepts. All other characters of a pattern are written as they are. */
const PLACES: Record<string, RegExp> = { 9: /\d/, A: /[a-z]/i, S: /[a-z\d]/i, '*': /[^]/ };

/** Writes a text into a pattern such as "(99) 99999-9999". Characters that don't fit their place are dropped. */
export const encodeByPattern = (value: string, pattern: string) => {
  if (pattern === 'no-mask') return value;
  let encoded = '';
  let next = 0;
  for (const place of pattern) {
    const fits = PLACES[place];
    if (fits) while (next < value.length && !fits.test(value.charAt(next))) next += 1;
    if (next === value.length) break;
    encoded += fits ? value.charAt(next) : place;
    if (fits || value.charAt(next) === place) next += 1;
  }
  return encoded;
};
