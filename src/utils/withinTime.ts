/** Nobody knows yet what has been asked for. */
export class TimeIsUp extends Error {}

/** Waits for a promise, but no longer than that: then it fails. */
export const withinTime = <Result>(promise: Promise<Result>, milliseconds: number) => {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new TimeIsUp('Tempo esgotado')), milliseconds);
  });
  return Promise.race([promise, end]).finally(() => clearTimeout(timer));
};
