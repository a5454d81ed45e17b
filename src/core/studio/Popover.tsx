import {
  type FocusEvent,
  type KeyboardEvent,
  type ReactNode,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { moveRovingFocus } from '../forms/moveRovingFocus';
import { type PopupAlign, usePopup } from '../forms/usePopup';
import '../forms/MenuButton.css';
import '../forms/popup.css';
import { useDismiss } from './useDismiss';

interface PopoverProps {
  /** Draws what opens it. */
  trigger: (state: { open: boolean; toggle: () => void }) => ReactNode;
  /** Drawn only while it is open. */
  children: (close: () => void) => ReactNode;
  align?: PopupAlign;
  className?: string;
  /** A panel of the class `menu` is a list of `menuitem`s, any other a small window. */
  panelClass?: string;
  label: string;
}

/** A panel that opens at its button, and closes by Escape or a press elsewhere. */
export function Popover({
  trigger,
  children,
  align = 'start',
  className,
  panelClass = 'menu',
  label,
}: PopoverProps) {
  const [open, setOpen] = useState(false);
  const whole = useRef<HTMLSpanElement>(null);
  const panel = useRef<HTMLDivElement>(null);
  const close = () => setOpen(false);
  const isMenu = panelClass === 'menu';
  usePopup(open, whole, panel, align);
  useDismiss(whole, open, close);

  useLayoutEffect(() => {
    if (!open) return;
    const before = document.activeElement;
    panel.current?.querySelector<HTMLElement>('button:not(:disabled), input:not(:disabled)')?.focus();
    return () => {
      // The panel is gone, and the focus with it unless it has moved on.
      if (document.activeElement === document.body && before instanceof HTMLElement) before.focus();
    };
  }, [open]);

  const onMenuKey = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key === 'Tab') close();
    else moveRovingFocus(event, '[role^="menuitem"]:not(:disabled)');
  };

  const onMenuBlur = ({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) => {
    if (relatedTarget && !whole.current?.contains(relatedTarget) && !currentTarget.contains(relatedTarget)) {
      close();
    }
  };

  const spoken = {
    'aria-label': label,
    ...(isMenu ? { role: 'menu', onKeyDown: onMenuKey, onBlur: onMenuBlur } : { role: 'dialog' }),
  };

  return (
    <span ref={whole} className={className}>
      {trigger({ open, toggle: () => setOpen(!open) })}
      {open && (
        <div
          ref={panel}
          popover="manual"
          className={`form-popup ${panelClass}`}
          data-align={align}
          {...spoken}
        >
          {children(close)}
        </div>
      )}
    </span>
  );
}
