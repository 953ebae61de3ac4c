/**
 * Where the caret belongs once a mask has rewritten a text: behind the same character as in the typed one. `caret` is
 * its place in the typed text.
 */
export const caretInMask = (typed: string, caret: number, masked: string) => {
  if (caret === typed.length) return masked.length;
  let place = 0;
  for (const character of typed.slice(0, caret)) {
    if (isPunctuation(character)) continue;
    const next = behindSeparators(masked, place);
    // A character that the mask dropped moves nothing.
    if (masked.charAt(next).toLowerCase() === character.toLowerCase()) place = next + 1;
  }
  return place;
};

const MONEY_PREFIX = 'R$ ';

/** The same for money. It grows from its end, so the caret keeps the digits behind it. */
export const caretInMoney = (typed: string, caret: number, masked: string) => {
  let digitsBehind = typed.slice(caret).replaceAll(/\D/g, '').length;
  let place = masked.length;
  while (digitsBehind > 0 && place > MONEY_PREFIX.length) {
    place -= 1;
    if (!isPunctuation(masked.charAt(place))) digitsBehind -= 1;
  }
  // Before a separator, not after it: there the next backspace would meet no digit.
  while (place > MONEY_PREFIX.length && isPunctuation(masked.charAt(place - 1))) place -= 1;
  return place;
};

/** The Delete key goes on behind a separator, or it would meet the same one for ever. */
export const behindSeparators = (masked: string, place: number) => {
  let next = place;
  while (next < masked.length && isPunctuation(masked.charAt(next))) next += 1;
  return next;
};

const isPunctuation = (character: string) => /[\s.,\-/()$]/.test(character);
