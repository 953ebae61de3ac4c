import { HttpError, httpStatus, isTimeout } from '@/platform/http';

/**
 * Something was sent, and nobody can tell what became of it. It may have been done: who reads this is told so, and isn't
 * invited to send it again.
 */
export class NotKnownYet extends Error {
  constructor(cause?: unknown) {
    super('O serviço não respondeu se foi feito', { cause });
    this.name = 'NotKnownYet';
  }
}

/**
 * Sends something that changes what a service holds. A refusal stays one. Where no answer came, or one that is of no use, it
 * looks whether the thing was done, and only then fails.
 *
 * `find` gives the thing as the service has it now, or nothing where it isn't there. It fails where it can't tell, and takes
 * nothing older for the new thing.
 *
 * `pauses` are those before each look, whatever went wrong. Without them a service that says it failed is looked at once:
 * it is done with the thing, and somebody is waiting.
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

/** The same for what may as well be saved twice: who doesn't know yet is told what went wrong, and tries again. */
export const saveOrFind = async <Done>(...saving: Parameters<typeof sendOrFind<Done>>) => {
  try {
    return await sendOrFind(...saving);
  } catch (error) {
    throw error instanceof NotKnownYet ? error.cause : error;
  }
};

/** Neither a yes nor a no. What isn't about a request, such as a person who has left meanwhile, isn't looked into. */
export const isAnswerLost = (error: unknown) => {
  const status = httpStatus(error);
  return error instanceof HttpError && (status === undefined || status === 408 || status >= 500);
};

/** One that hasn't answered may still be at work. */
const hasFailed = (error: unknown) => [500, 501, 503].includes(httpStatus(error) ?? 0);

/** What was done may take a moment to be listed. */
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
      // Somebody is waiting, and the next look would take as long.
      if (isTimeout(failure)) break;
    }
  }
  if (isThere === false && hasFailed(error)) throw error;
  throw new NotKnownYet(error);
};
