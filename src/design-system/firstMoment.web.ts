const MOMENT = 300;
const MARK = 'data-first-moment';

const style = document.createElement('style');
// Wins over the styles of single elements.
style.textContent = `html[${MARK}] * { pointer-events: none !important }`;
document.head.append(style);

let timer: ReturnType<typeof setTimeout> | undefined;

/** In a browser, a press can reach its target in several ways. So for a moment no element can be hit. */
export const beginMoment = () => {
  clearTimeout(timer);
  document.documentElement.setAttribute(MARK, '');
  // The time counts from when the person sees the new view. On a busy phone, drawing it takes as long again.
  requestAnimationFrame(() => {
    clearTimeout(timer);
    timer = setTimeout(() => document.documentElement.removeAttribute(MARK), MOMENT);
  });
};

export const takesPress = () => false;
