const EASING = 'cubic-bezier(0.2, 0, 0, 1)';

/** Moves an element in the browser. If the person asked for less motion, it is there at once. */
export const move = (node: Element, frames: PropertyIndexedKeyframes, duration = 240) =>
  node.animate(frames, {
    duration: matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : duration,
    easing: EASING,
    fill: 'backwards',
  }).finished;

/** React removes the dialog at once, so a copy of it fades out in its place. */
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
