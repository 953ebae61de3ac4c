const EASING = 'cubic-bezier(0.2, 0, 0, 1)';

/** Moves something in the browser, at once for those who asked for less motion. */
export const move = (node: Element, frames: PropertyIndexedKeyframes, duration = 240) =>
  node.animate(frames, {
    duration: matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : duration,
    easing: EASING,
    fill: 'backwards',
  }).finished;

/** What React takes away is gone at once; a copy of the picture fades in its place. */
export const fadeAway = (dialog: HTMLElement) => {
  const picture = dialog.cloneNode(true) as HTMLElement;
  picture.inert = true;
  picture.ariaHidden = 'true';
  document.body.append(picture);
  const copies = picture.querySelectorAll('*');
  for (const [index, node] of dialog.querySelectorAll('*').entries()) {
    if (node.scrollTop) copies[index]!.scrollTop = node.scrollTop;
  }
  const sheet = picture.lastElementChild;
  if (sheet) void move(sheet, { translate: ['0 0', '0 24px'] }, 160);
  void move(picture, { opacity: [1, 0] }, 160).finally(() => picture.remove());
};
