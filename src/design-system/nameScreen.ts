/**
 * Calls a browser's screen by its heading, and the page too, until the returned function is called. The heading may come with
 * the screen's data, and changes with its tabs. One with `data-page` says there what the page is called, and goes before the
 * others.
 */
export const nameScreen = (screen: HTMLElement) => {
  const tell = () => {
    // It may lie in a flow that another screen covers.
    if (screen.getClientRects().length === 0) return;

    const headings = [...screen.querySelectorAll<HTMLElement>(HEADINGS)].filter(
      (node) => node.getClientRects().length > 0,
    );
    const heading = headings.find(({ dataset }) => dataset.page) ?? headings[0];
    const name = heading?.dataset.page ?? heading?.textContent.trim() ?? '';
    document.title = name ? `${name} – Tarvio` : 'Tarvio';

    // The heading may be that of a screen in a stack within this one.
    const owner = heading?.closest<HTMLElement>(`[role="${SCREEN_ROLE}"][tabindex]`) ?? screen;
    const former = owner.getAttribute('aria-label') ?? '';
    if (name !== former) owner.setAttribute('aria-label', name);
    if (name && !former) readAgain(owner);
  };

  let timer: ReturnType<typeof setTimeout>;
  const observer = new MutationObserver(() => {
    clearTimeout(timer);
    timer = setTimeout(tell, PAUSE_IN_CHANGES);
  });
  tell();
  observer.observe(screen, { subtree: true, childList: true, characterData: true, attributeFilter: ['class'] });
  return () => {
    clearTimeout(timer);
    observer.disconnect();
  };
};

/** What can have a name, but is no landmark: screens lie within each other. */
export const SCREEN_ROLE = 'group';

const HEADINGS = 'h1, h2, h3, [role="heading"]';

/** Drawing never waits for a name. */
const PAUSE_IN_CHANGES = 100;

/** It got the focus before its name was there, so nothing could be read. */
const readAgain = (screen: HTMLElement) => {
  if (document.activeElement !== screen) return;
  screen.blur();
  screen.focus({ preventScroll: true });
};
