/**
 * The caret's place after a mask has rewritten a text: behind the same character as before. `caret` is its place in the
 * typed text.
 */
export const caretInMask = (typed: string, caret: number, masked: string) => {
  if (caret === typed.length) return masked.length;
  let place = 0;
  for (const character of typed.slice(0, caret)) {
    if (isPunctuation(character)) continue;
    const next = behindSeparators(masked, place);
    // A character that the mask dropped doesn't move the caret.
    if (masked.charAt(next).toLowerCase() === character.toLowerCase()) place = next + 1;
  }
  return place;
};

const MONEY_PREFIX = 'R$ ';

/** The same for money. Money grows from its end, so the caret keeps the same digits behind it. */
export const caretInMoney = (typed: string, caret: number, masked: string) => {
  let digitsBehind = typed.slice(caret).replaceAll(/\D/g, '').length;
  let place = masked.length;
  while (digitsBehind > 0 && place > MONEY_PREFIX.length) {
    place -= 1;
    if (!isPunctuation(masked.charAt(place))) digitsBehind -= 1;
  }
  // The caret goes before a separator. Behind it, the next backspace would delete no digit.
  while (place > MONEY_PREFIX.length && isPunctuation(masked.charAt(place - 1))) place -= 1;
  return place;
};

/** Moves the caret behind the separators. Otherwise the Delete key would meet the same one for ever. */
export const behindSeparators = (masked: string, place: number) => {
  let next = place;
  while (next < masked.length && isPunctuation(masked.charAt(next))) next += 1;
  return next;
};

const isPunctuation = (character: string) => /[\s.,\-/()$]/.test(character);
