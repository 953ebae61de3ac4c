import { type CSSProperties, type SyntheticEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';

import { closeOnBack } from './modalHistory';
import type { ModalLayerProps } from './ModalLayer';
import { fadeAway, move } from './modalMotion';
import { addLayer } from './openLayers';
import { OverLayer } from './OverLayer';
import { stayAboveKeyboard } from './stayAboveKeyboard';
import { WIDEST_IN_BROWSER } from './useAppWidth';

/** The browser's own dialog keeps the focus inside, the page behind still, and knows Android's back gesture. */
export const ModalLayer = ({
  children,
  onClose,
  onPressOutside,
  transparent,
  'aria-label': label,
}: ModalLayerProps) => {
  const layer = useRef<HTMLDialogElement>(null);
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  const close = useEffectEvent(() => onClose?.());

  useLayoutEffect(() => {
    const dialog = layer.current;
    if (!dialog) return;
    const field = dialog.contains(document.activeElement) ? (document.activeElement as HTMLElement) : dialog;
    if (!dialog.ariaLabel) dialog.ariaLabel = firstText(dialog);
    dialog.showModal();
    field.focus();
    void move(dialog, { opacity: [0, 1] });
    const forgetBack = closeOnBack(close);
    const forgetKeyboard = stayAboveKeyboard(dialog);
    const forgetLayer = addLayer(() => close());

    return () => {
      // A button that was off meanwhile can't take the focus before it is drawn anew. The page would take it just after.
      queueMicrotask(() => {
        if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
      });
      forgetLayer();
      forgetBack();
      forgetKeyboard();
      fadeAway(dialog);
      dialog.close();
      giveFocusBack(opener);
    };
  }, [opener]);

  // Escape, and going back on Android.
  const onCancel = (event: SyntheticEvent) => {
    event.preventDefault();
    onClose?.();
  };

  // A browser may shut the dialog without asking first. Whether it closes is still the app's to say.
  const onShut = (event: SyntheticEvent<HTMLDialogElement>) => {
    event.currentTarget.showModal();
    onClose?.();
  };

  return createPortal(
    <dialog
      ref={layer}
      aria-modal
      aria-label={label}
      tabIndex={-1}
      onClick={keepInside}
      onKeyDown={keepInside}
      onCancel={(event) => isOwn(event) && onCancel(event)}
      onClose={(event) => isOwn(event) && onShut(event)}
      style={styles.layer}
    >
      <style>{'dialog::backdrop { background: none }'}</style>
      <div
        data-testid="modal-backdrop"
        onClick={onPressOutside}
        style={transparent ? styles.backdrop : { ...styles.backdrop, ...styles.dimmed }}
      />
      <div style={styles.over}>
        <OverLayer />
      </div>
      {children}
    </dialog>,
    document.body,
  );
};

/** The browser gives a field its focus back without the caret, and React hears of none while it takes a layer away. */
const giveFocusBack = (opener: HTMLElement | null) => {
  opener?.focus({ preventScroll: true });
  const field = document.activeElement as HTMLElement | null;
  field?.blur();
  field?.focus({ preventScroll: true });
  queueMicrotask(() => {
    if (field === document.activeElement) field?.dispatchEvent(new FocusEvent('focusin', { bubbles: true }));
  });
};

/** React tells a press to what the layer was opened from as well, which may be a button. */
const keepInside = (event: SyntheticEvent) => event.stopPropagation();

/** File pickers and layers further in tell theirs too. */
const isOwn = ({ target, currentTarget }: SyntheticEvent) => target === currentTarget;

const firstText = (dialog: Element) => {
  const texts = document.createTreeWalker(dialog, NodeFilter.SHOW_TEXT, ({ parentElement }) =>
    parentElement?.tagName === 'STYLE' ? NodeFilter.FILTER_REJECT : NodeFilter.FILTER_ACCEPT,
  );
  return texts.nextNode()?.textContent || 'Aviso';
};

const styles = {
  layer: {
    position: 'fixed',
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    width: '100%',
    height: '100%',
    maxWidth: WIDEST_IN_BROWSER,
    maxHeight: 'none',
    display: 'flex',
    flexDirection: 'column',
    justifyContent: 'flex-end',
    margin: '0 auto',
    padding: 0,
    border: 0,
    background: 'none',
    outline: 'none',
    // What can scroll, if only by the app, would go after the focus to where a sheet begins, and show it there at once.
    overflow: 'clip',
    overscrollBehavior: 'none',
  },
  backdrop: { position: 'fixed', inset: 0 },
  over: { position: 'absolute', inset: '0 0 auto', zIndex: 1 },
  dimmed: { backgroundColor: 'rgba(19, 20, 22, 0.64)' },
} satisfies Record<string, CSSProperties>;
