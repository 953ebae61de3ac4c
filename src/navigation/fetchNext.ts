/** On a phone all the code is there already, but reading it takes a moment. */
export { fetchPaidOrder as fetchNext } from './fetchPaidOrder';
