/*
 * Draws a button and, while it is open, a popup menu that exists in the page only for that time.
 * Opening moves the focus to the first entry, and from there the keys are handled by the menu. It
 * closes on Escape, on Tab, when an entry is picked, on a press outside, or when the focus moves
 * elsewhere. The refs to the button and the menu are shared by these paths.
 */
import {
  type KeyboardEvent,
  type ReactNode,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Button, type ButtonSize, type ButtonVariant } from '../kit/controls/Button';
import { Icon } from '../kit/drawings/Icon';
import type { IconName } from '../kit/drawings/iconNames';
import './MenuButton.css';
import { moveRovingFocus } from './moveRovingFocus';
import './popup.css';
import { usePopup } from './usePopup';

export interface MenuItem {
  icon: IconName;
  /**
   * Also the React key of the entry, so it must be unique within one menu.
   */
  label: string;
  hint?: string;
  danger?: boolean;
  run: () => void;
}

interface MenuButtonProps {
  /** Names the menu, and a button that shows only an icon. */
  label: string;
  items: readonly MenuItem[];
  /** What the button shows. */
  children: ReactNode;
  variant?: ButtonVariant;
  size?: ButtonSize;
  /** The items stand in two columns. */
  grid?: boolean;
  iconOnly?: boolean;
  tip?: string;
}

/** A button that opens a list of things to do. */
export function MenuButton({
  label,
  items,
  children,
  variant,
  size,
  grid = false,
  iconOnly = false,
  tip,
}: MenuButtonProps) {
  const [open, setOpen] = useState(false);
  const button = useRef<HTMLButtonElement>(null);
  const menu = useRef<HTMLDivElement>(null);
  const menuId = useId();
  usePopup(open, button, menu);

  // Effects of one kind run in the order of their hooks, so those of `usePopup` come before this
  // one. The order matters: a popover that isn't shown yet can't take the focus.
  useLayoutEffect(() => {
    if (open) menu.current!.querySelector<HTMLElement>('[role="menuitem"]')?.focus();
  }, [open]);

  // Listens in the capture phase, so a press is noticed even when something below stops the event.
  // The button counts as inside, which leaves presses on it to its own handlers.
  useEffect(() => {
    if (!open) return;
    const closeOutside = ({ target }: PointerEvent) => {
      const inside = [button, menu].some(part => part.current?.contains(target as Node));
      if (!inside) setOpen(false);
    };
    document.addEventListener('pointerdown', closeOutside, true);
    return () => document.removeEventListener('pointerdown', closeOutside, true);
  }, [open]);

  const onMenuKey = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key === 'Escape') {
      // The window around the menu would take it as its own.
      event.preventDefault();
      event.stopPropagation();
      setOpen(false);
      button.current?.focus();
    } else if (event.key === 'Tab') {
      // The key goes on from the button: the entry that has the focus is about to go.
      button.current?.focus();
      setOpen(false);
    } else {
      moveRovingFocus(event, '[role="menuitem"]');
    }
  };

  return (
    <>
      <Button
        ref={button}
        variant={variant}
        size={size}
        className={iconOnly ? 'btn-icon' : undefined}
        aria-label={iconOnly ? label : undefined}
        aria-haspopup="menu"
        aria-expanded={open}
        aria-controls={open ? menuId : undefined}
        title={open ? undefined : tip}
        onClick={() => setOpen(!open)}
        onKeyDown={event => {
          // Enter and Space already arrive as a click, so only the arrow needs handling.
          // Preventing its default keeps the page from scrolling.
          if (open || event.key !== 'ArrowDown') return;
          event.preventDefault();
          setOpen(true);
        }}
      >
        {children}
      </Button>
      {open && (
        <div
          ref={menu}
          id={menuId}
          popover="manual"
          className={grid ? 'form-popup menu menu-grid' : 'form-popup menu'}
          role="menu"
          aria-label={label}
          data-keeps-escape
          onKeyDown={onMenuKey}
          onBlur={({ currentTarget, relatedTarget }) => {
            // `relatedTarget` is null when the focus goes to nothing, for example to another
            // window; the menu then stays open.
            if (relatedTarget && !currentTarget.contains(relatedTarget)) setOpen(false);
          }}
        >
          {items.map(item => (
            <button
              key={item.label}
              type="button"
              role="menuitem"
              tabIndex={-1}
              className={item.danger ? 'menu-danger' : undefined}
              onClick={() => {
                // A window that the entry opens gives the focus back there.
                button.current?.focus();
                // Closing is requested before `run`, so the menu goes away even if the action
                // throws.
                setOpen(false);
                item.run();
              }}
            >
              <Icon name={item.icon} size={17} />
              <b>{item.label}</b>
              {item.hint && <small>{item.hint}</small>}
            </button>
          ))}
        </div>
      )}
    </>
  );
}
