/** Waits until the phone has nothing better to do, though not for long. */
export const idle = () =>
  new Promise<void>((done) => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => done(), { timeout: LONGEST });
    else done();
  });

const LONGEST = 3000;
