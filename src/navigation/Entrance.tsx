/** On a phone, all code is there from the start. */
export { Navigation as Entrance } from './Navigation';
