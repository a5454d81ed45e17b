import { type ReactNode, useCallback, useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { translate } from '../model/translate';
import './Dialog.css';
import { IconButton } from './IconButton';

const closeMs = 170;
const reachable = ['button', 'a[href]', 'input', 'select', 'textarea', '[tabindex]:not([tabindex="-1"])']
  .map(kind => `${kind}:not([disabled], [tabindex="-1"])`)
  .join();

/** Dialogs on the page, the topmost last: keys belong to that one alone. */
const openDialogs: symbol[] = [];

interface DialogProps {
  title: ReactNode;
  description?: ReactNode;
  children?: ReactNode;
  footer?: ReactNode;
  /** Called once the dialog has faded. An owner that keeps it (a question was answered "stay") sees it return. */
  onClose: () => void;
  size?: 'narrow' | 'wide';
}

/** A window over the page that holds the keyboard until it is closed. `data-autofocus` marks who has it first. */
export function Dialog({ title, description, children, footer, onClose, size }: DialogProps) {
  const [closing, setClosing] = useState(false);
  const box = useRef<HTMLDivElement>(null);
  const titleId = useId();
  const descriptionId = useId();

  const latestClose = useRef(onClose);
  useLayoutEffect(() => {
    latestClose.current = onClose;
  });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const close = useCallback(() => {
    if (timer.current !== undefined) return;
    setClosing(true);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setClosing(false);
      latestClose.current();
    }, closeMs);
  }, []);

  const [before] = useState(() => document.activeElement);
  useEffect(() => {
    const inside = box.current!;
    const first =
      inside.querySelector<HTMLElement>('[data-autofocus]') ??
      inside.querySelector<HTMLElement>(
        ['input', 'select', 'textarea', 'button'].map(kind => `${kind}:not([disabled], .modal-close)`).join(),
      );
    first?.focus();
    // None, or one that can't be seen, such as the input behind an upload button.
    if (!inside.contains(document.activeElement)) inside.focus();
    return () => {
      if (before instanceof HTMLElement) before.focus();
    };
  }, [before]);

  useEffect(() => {
    const self = Symbol('dialog');
    openDialogs.push(self);
    const onKey = (event: KeyboardEvent) => {
      if (openDialogs.at(-1) !== self) return;
      if (event.key === 'Escape') {
        // An open list or menu inside closes before the dialog does, by its own hand.
        if ((event.target as Element).closest?.('[data-keeps-escape]')) return;
        event.stopPropagation();
        close();
      } else if (event.key === 'Tab') {
        keepInside(box.current!, event);
      }
    };
    window.addEventListener('keydown', onKey, true);
    return () => {
      window.removeEventListener('keydown', onKey, true);
      openDialogs.splice(openDialogs.indexOf(self), 1);
    };
  }, [close]);

  useEffect(() => () => clearTimeout(timer.current), []);

  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: the close button and Escape do the same by keyboard
    <div
      className={closing ? 'modal-backdrop closing' : 'modal-backdrop'}
      onMouseDown={event => event.target === event.currentTarget && close()}
    >
      <div
        ref={box}
        className={size ? `modal ${size}` : 'modal'}
        role="dialog"
        aria-modal="true"
        aria-labelledby={titleId}
        aria-describedby={description ? descriptionId : undefined}
        tabIndex={-1}
      >
        <header className="modal-head">
          <div className="modal-head-text">
            <h2 id={titleId}>{title}</h2>
            {description && <p id={descriptionId}>{description}</p>}
          </div>
          <IconButton className="modal-close" icon="x" label={translate('סגור')} onClick={close} />
        </header>
        {children && <div className="modal-body">{children}</div>}
        {footer && <footer className="modal-foot">{footer}</footer>}
      </div>
    </div>,
    document.body,
  );
}

const isVisible = (element: HTMLElement): boolean => element.checkVisibility?.() ?? true;

/** Tab goes round inside the box. */
function keepInside(box: HTMLElement, event: KeyboardEvent): void {
  const stops = Array.from(box.querySelectorAll<HTMLElement>(reachable)).filter(isVisible);
  const first = stops[0];
  const last = stops.at(-1);
  if (!first || !last) return;
  const at = document.activeElement;
  const outside = at === box || !box.contains(at);
  const to = event.shiftKey ? (outside || at === first) && last : (outside || at === last) && first;
  if (!to) return;
  event.preventDefault();
  to.focus();
}
