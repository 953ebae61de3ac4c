/** The answer didn't come in time, so nobody knows the result yet. */
export class TimeIsUp extends Error {}

/** Waits for a promise, but no longer than the given time. Then it fails. */
export const withinTime = <Result>(promise: Promise<Result>, milliseconds: number) => {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new TimeIsUp('Tempo esgotado')), milliseconds);
  });
  return Promise.race([promise, end]).finally(() => clearTimeout(timer));
};
