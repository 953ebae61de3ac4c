/** On some phones the keyboard covers the page without resizing it. This makes `frame` end where the keyboard begins. */
export const stayAboveKeyboard = (frame: HTMLElement) => {
  const view = window.visualViewport;
  const fit = () => {
    // If the person has zoomed in, they see a part of the page. The page must not shrink then.
    if (view && view.scale < 1.01) {
      Object.assign(frame.style, { top: `${view.offsetTop}px`, height: `${view.height}px` });
    }
  };
  view?.addEventListener('resize', fit);
  view?.addEventListener('scroll', fit);
  return () => {
    view?.removeEventListener('resize', fit);
    view?.removeEventListener('scroll', fit);
  };
};
