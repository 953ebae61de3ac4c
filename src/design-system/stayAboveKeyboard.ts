/** Some phones' keyboards cover the page without resizing it. What is fitted so ends where the keyboard begins. */
export const stayAboveKeyboard = (frame: HTMLElement) => {
  const view = window.visualViewport;
  const fit = () => {
    // Who has zoomed in sees a part of the page, not a smaller one.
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
