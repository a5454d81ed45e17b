import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import '@/core/forms/MenuButton.css';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import '@/core/forms/popup.css';
import { useDismiss } from '@/core/studio/useDismiss';

interface StudioContextMenuProps {
  label: string;
  /** Where the mouse was, in the window. */
  x: number;
  y: number;
  onClose: () => void;
  children: ReactNode;
}

/** From the window's edges, in pixels. */
const edge = 8;

/** A menu where the mouse is: it opens towards the left, as the page reads, unless there is no room. */
export function StudioContextMenu({ label, x, y, onClose, children }: StudioContextMenuProps) {
  const menu = useRef<HTMLDivElement>(null);
  const [place, setPlace] = useState({ left: x, top: y });
  useDismiss(menu, true, onClose);

  useLayoutEffect(() => {
    const box = menu.current!;
    // OBS up to 30 doesn't know it, as a dock: there the menu lies over the page without it.
    if (box.showPopover && !box.matches(':popover-open')) box.showPopover();
    const { offsetWidth: w, offsetHeight: h } = box;
    setPlace({
      left: x - w >= edge ? x - w : Math.min(x, window.innerWidth - w - edge),
      top: Math.max(edge, Math.min(y, window.innerHeight - h - edge)),
    });
  }, [x, y]);

  useLayoutEffect(() => {
    const box = menu.current!;
    const before = document.activeElement;
    box.querySelector('button')?.focus();
    return () => {
      if (box.contains(document.activeElement) && before instanceof HTMLElement) before.focus();
    };
  }, []);

  const onKey = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key === 'Tab') onClose();
    else moveRovingFocus(event, '[role^="menuitem"]:not(:disabled)');
  };
  return (
    <div
      ref={menu}
      popover="manual"
      className="form-popup menu"
      role="menu"
      aria-label={label}
      style={place}
      onKeyDown={onKey}
      onContextMenu={event => event.preventDefault()}
    >
      {children}
    </div>
  );
}
