/** On a phone everything is there from the start. */
export { Navigation as Entrance } from './Navigation';
