const MOMENT = 300;
const MARK = 'data-first-moment';

const style = document.createElement('style');
// Stronger than what single pieces say of themselves.
style.textContent = `html[${MARK}] * { pointer-events: none !important }`;
document.head.append(style);

let timer: ReturnType<typeof setTimeout> | undefined;

/** In a browser a press would reach its target in other ways too, so there is none to be hit. */
export const beginMoment = () => {
  clearTimeout(timer);
  document.documentElement.setAttribute(MARK, '');
  // It counts from when the person sees what has opened: on a busy phone drawing that takes as long again.
  requestAnimationFrame(() => {
    clearTimeout(timer);
    timer = setTimeout(() => document.documentElement.removeAttribute(MARK), MOMENT);
  });
};

export const takesPress = () => false;
