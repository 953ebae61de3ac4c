/** Parts of a page between tags that aren't visible text. */
const HIDDEN = /<!--.*?-->|<(head|script|style|template)\b.*?<\/\1>/gis;

/** Times such as "14:35", "14:35:07.120" or "14h35". */
const TIMES_OF_DAY = /(?<!\d)([01]?\d|2[0-3])(h[0-5]\d|(:[0-5]\d){1,2}(\.\d+)?)(?!\d)/g;

const SPACES = /\s|&nbsp;|&#160;/g;

/**
 * The text that a person reads on the page, without times and spaces. So two versions can be compared, whatever their
 * layout and time.
 */
export const visibleText = (html: string) =>
  html
    .replace(HIDDEN, ' ')
    .replace(/<[^>]*>/g, ' ')
    .replace(TIMES_OF_DAY, ' ')
    .replace(SPACES, '');
