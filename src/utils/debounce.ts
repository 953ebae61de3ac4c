/** Runs once a burst of calls is over, with what the last of them gave. */
export const debounce = <Given extends unknown[]>(run: (...given: Given) => unknown, wait = 300) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...given: Given) => {
    clearTimeout(timer);
    timer = setTimeout(() => run(...given), wait);
  };
};
