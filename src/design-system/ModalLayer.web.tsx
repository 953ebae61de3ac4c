import { type CSSProperties, type SyntheticEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';

import { closeOnBack } from './modalHistory';
import type { ModalLayerProps } from './ModalLayer';
import { fadeAway, move } from './modalMotion';
import { addLayer } from './openLayers';
import { OverLayer } from './OverLayer';
import { stayAboveKeyboard } from './stayAboveKeyboard';
import { WIDEST_IN_BROWSER } from './useAppWidth';

/** The browser's own dialog keeps the focus inside and the page behind still. It also knows Android's back gesture. */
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
      // If the opener was disabled meanwhile, it can't take the focus until it is drawn again. Just after that, the page
      // would take the focus.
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

  // A browser may close the dialog without asking first. The app still decides whether it closes.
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

/** The browser returns the focus to a field without the caret. And React misses focus events while it removes a layer. */
const giveFocusBack = (opener: HTMLElement | null) => {
  opener?.focus({ preventScroll: true });
  const field = document.activeElement as HTMLElement | null;
  field?.blur();
  field?.focus({ preventScroll: true });
  queueMicrotask(() => {
    if (field === document.activeElement) field?.dispatchEvent(new FocusEvent('focusin', { bubbles: true }));
  });
};

/** React also passes a press in the layer on to the component that opened the layer. That may be a button. */
const keepInside = (event: SyntheticEvent) => event.stopPropagation();

/** Events of file pickers and of inner layers arrive here too. */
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
    // With `hidden`, the browser could still scroll to the focus, where a sheet begins. The sheet would then show at once.
    overflow: 'clip',
    overscrollBehavior: 'none',
  },
  backdrop: { position: 'fixed', inset: 0 },
  over: { position: 'absolute', inset: '0 0 auto', zIndex: 1 },
  dimmed: { backgroundColor: 'rgba(19, 20, 22, 0.64)' },
} satisfies Record<string, CSSProperties>;
