import { createBackend } from '../backend/app';
import { createBackendState } from '../backend/backend';

/** The local back end of the running test, in memory: its state, the calls it got, its faults. */
export const backend = createBackendState();

const app = createBackend(backend);

/** Stands in for the network. A dropped connection fails as it does on a phone. */
export const fetchFromBackend: typeof fetch = async (input, init) => {
  const answer = await app.request(String(input), init);
  if (answer.headers.has('x-dropped')) throw new TypeError('Network request failed');
  return answer;
};
