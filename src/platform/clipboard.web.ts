/** Returns whether the text was copied. A browser may refuse both ways, and only secure pages have the newer one. */
export const copyText = async (text: string) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copySelected(text);
  }
};

/** The older way copies the selected text. No element takes the focus for it, because an open drawer would take it back. */
const copySelected = (text: string) => {
  const element = document.createElement('pre');
  element.textContent = text;
  element.style.cssText = 'position: fixed; opacity: 0; user-select: text; -webkit-user-select: text';
  document.body.append(element);
  const selection = document.getSelection();
  selection?.selectAllChildren(element);
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    selection?.removeAllRanges();
    element.remove();
  }
};
