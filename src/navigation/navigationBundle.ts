/** What a browser fetches once the first screen stands, or at once for somebody who is signed in. */
export { openingState, preloadScreen } from './MainStack';
export { Navigation } from './Navigation';
