import { HttpError, httpStatus, isTimeout } from '@/platform/http';

/**
 * Something was sent, but its result is unknown. It may have been done. So the person is told that, and isn't asked to send
 * it again.
 */
export class NotKnownYet extends Error {
  constructor(cause?: unknown) {
    super('O serviço não respondeu se foi feito', { cause });
    this.name = 'NotKnownYet';
  }
}

/**
 * Sends something that changes a service's data. A refusal is thrown as it is. If there is no answer, or a useless one, it
 * checks whether the change was made, and fails only after that.
 *
 * `find` returns the thing as the service has it now, or nothing if it isn't there. It must throw if it can't tell, and
 * must not return an older thing.
 *
 * `pauses` are the waiting times before each check, after any kind of error. Without them, there is only one check, at
 * once, if the service itself reported a failure: it has finished with the request, and the person is waiting.
 */
export const sendOrFind = async <Done>(
  send: () => Promise<Done>,
  find: () => Promise<Done | undefined>,
  pauses?: number[],
) => {
  try {
    return await send();
  } catch (error) {
    if (!isAnswerLost(error)) throw error;
    return look(find, error, pauses ?? (hasFailed(error) ? [0] : PAUSES_BEFORE_LOOKS));
  }
};

/**
 * The same for data that may be saved twice without harm. If the result is unknown, it throws the original error, and the
 * person can try again.
 */
export const saveOrFind = async <Done>(...saving: Parameters<typeof sendOrFind<Done>>) => {
  try {
    return await sendOrFind(...saving);
  } catch (error) {
    throw error instanceof NotKnownYet ? error.cause : error;
  }
};

/**
 * The same for something that may have changed since the person saw it, such as an order that was just paid. The service then
 * refuses, and its list may tell the reason only a moment later. `find` returns what has become of the thing.
 */
export const changeOrFind = async <Done>(...change: Parameters<typeof sendOrFind<Done>>) => {
  const [, find] = change;
  try {
    return await sendOrFind(...change);
  } catch (error) {
    if (!MAY_HAVE_CHANGED.includes(httpStatus(error) ?? 0)) throw error;
    const found = await look(find, error, PAUSES_BEFORE_LOOKS).catch(() => undefined);
    if (found === undefined) throw error;
    return found;
  }
};

const MAY_HAVE_CHANGED = [400, 404, 409, 410, 422];

/**
 * True if the error is neither a success nor a refusal. Errors without a request, for example because the person has signed
 * out, don't count.
 */
export const isAnswerLost = (error: unknown) => {
  const status = httpStatus(error);
  return error instanceof HttpError && (status === undefined || status === 408 || status >= 500);
};

/** True if the service has finished with an error. A service that hasn't answered may still be working. */
const hasFailed = (error: unknown) => [500, 501, 503].includes(httpStatus(error) ?? 0);

/** A change may appear in the list only after a moment. */
export const PAUSES_BEFORE_LOOKS = [0, 3000, 6000];

const look = async <Done>(find: () => Promise<Done | undefined>, error: unknown, pauses: number[]) => {
  let isThere: boolean | undefined;
  for (const pause of pauses) {
    // oxlint-disable-next-line no-await-in-loop -- one look after another is the point
    await new Promise((resolve) => setTimeout(resolve, pause));
    try {
      // oxlint-disable-next-line no-await-in-loop
      const found = await find();
      if (found !== undefined) return found;
      isThere = false;
    } catch (failure) {
      isThere = undefined;
      // The person is waiting, and the next check would take as long.
      if (isTimeout(failure)) break;
    }
  }
  if (isThere === false && hasFailed(error)) throw error;
  throw new NotKnownYet(error);
};
