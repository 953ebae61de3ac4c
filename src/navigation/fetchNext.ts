/** On a phone all code is already there, but reading it takes a moment. */
export { fetchPaidOrder as fetchNext } from './fetchPaidOrder';
