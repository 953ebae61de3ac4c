import { useTextRoom } from './useAppWidth';

/** The narrowest phones in use. The line breaks in the texts were made for them, at the normal text size. */
const ROOM = 360;

/**
 * Keeps a text's own line breaks if its lines fit. If not, it removes them, because they would leave single words on a
 * line.
 */
export const useFittingBreaks = (room = ROOM) => {
  const hasRoom = useTextRoom() >= room;
  return (text: string) => (hasRoom ? text : text.replaceAll(/(?<!\n)\n(?!\n)/g, ' '));
};
