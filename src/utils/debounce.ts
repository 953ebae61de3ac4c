/** Runs once after a burst of calls, with the arguments of the last call. */
export const debounce = <Given extends unknown[]>(run: (...given: Given) => unknown, wait = 300) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...given: Given) => {
    clearTimeout(timer);
    timer = setTimeout(() => run(...given), wait);
  };
};
