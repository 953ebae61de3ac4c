/** Waits until the phone has nothing else to do, but not for long. */
export const idle = () =>
  new Promise<void>((done) => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => done(), { timeout: LONGEST });
    else done();
  });

const LONGEST = 3000;
