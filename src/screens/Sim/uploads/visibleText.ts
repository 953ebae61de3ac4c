/** No text of a page, though it may stand between its tags. */
const HIDDEN = /<!--.*?-->|<(head|script|style|template)\b.*?<\/\1>/gis;

/** As in "14:35", "14:35:07.120" and "14h35". */
const TIMES_OF_DAY = /(?<!\d)([01]?\d|2[0-3])(h[0-5]\d|(:[0-5]\d){1,2}(\.\d+)?)(?!\d)/g;

const SPACES = /\s|&nbsp;|&#160;/g;

/** What a page tells whoever reads it. When it was made and how it is laid out says nothing. */
export const visibleText = (html: string) =>
  html
    .replace(HIDDEN, ' ')
    .replace(/<[^>]*>/g, ' ')
    .replace(TIMES_OF_DAY, ' ')
    .replace(SPACES, '');
