/**
 * Names a browser's screen and its page after the screen's heading, until the returned function is called. The heading may
 * come later, with the data, and may change with the tabs. A heading with `data-page` goes before the others, and its
 * `data-page` is the page's name.
 */
export const nameScreen = (screen: HTMLElement) => {
  const tell = () => {
    // The screen may lie in a flow that another screen covers.
    if (screen.getClientRects().length === 0) return;

    const headings = [...screen.querySelectorAll<HTMLElement>(HEADINGS)].filter(
      (node) => node.getClientRects().length > 0,
    );
    const heading = headings.find(({ dataset }) => dataset.page) ?? headings[0];
    const name = heading?.dataset.page ?? heading?.textContent.trim() ?? '';
    document.title = name ? `${name} – Tarvio` : 'Tarvio';

    // The heading may belong to a screen of a stack inside this one.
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

/** A role that can have a name but is no landmark, because screens lie inside each other. */
export const SCREEN_ROLE = 'group';

const HEADINGS = 'h1, h2, h3, [role="heading"]';

/** The name follows after a pause, so that drawing never waits for it. */
const PAUSE_IN_CHANGES = 100;

/** The screen took the focus before it had a name, so screen readers had nothing to read. */
const readAgain = (screen: HTMLElement) => {
  if (document.activeElement !== screen) return;
  screen.blur();
  screen.focus({ preventScroll: true });
};
