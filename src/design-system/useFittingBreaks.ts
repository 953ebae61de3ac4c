import { useTextRoom } from './useAppWidth';

/** The narrowest phones in use. The texts' line breaks were made for these, at the usual size of letters. */
const ROOM = 360;

/** Gives a text its own line breaks where its lines fit. Elsewhere they would leave single words on a line. */
export const useFittingBreaks = (room = ROOM) => {
  const hasRoom = useTextRoom() >= room;
  return (text: string) => (hasRoom ? text : text.replaceAll(/(?<!\n)\n(?!\n)/g, ' '));
};
