import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Icon } from '../drawings/Icon';
import type { IconName } from '../drawings/iconNames';
import { keepPrefixes } from '../keepPrefixes';
import { usePageStore } from '../pageStore';
import './Toaster.css';
import { Button } from '../controls/Button';
import { isTypingTarget } from './isTypingTarget';
import { dismissToast, holdToast, type ToastAction, type ToastEntry, type ToastKind, toasts } from './toast';

const kindIcons: Record<ToastKind, IconName> = { ok: 'check', err: 'warn', info: 'info' };

/** The stack of toasts; one a page. */
export function Toaster() {
  const shown = usePageStore(toasts);
  const stack = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new toast may stand before another bar
  useLayoutEffect(() => beforeNextPicture(() => leaveButtonsFree(stack.current!)), [shown]);

  const isEmpty = shown.length === 0;
  useEffect(() => {
    if (isEmpty) return;
    let forget = () => {};
    // A window may open under a toast, and a bar appear on the page.
    const bars = new MutationObserver(changes => {
      if (!changes.some(({ addedNodes, removedNodes }) => [...addedNodes, ...removedNodes].some(holdsBar)))
        return;
      forget();
      forget = beforeNextPicture(() => leaveButtonsFree(stack.current!));
    });
    bars.observe(document.body, { childList: true, subtree: true });
    return () => {
      bars.disconnect();
      forget();
    };
  }, [isEmpty]);

  useUndoKey(shown);
  return (
    <div ref={stack} className="toaster" role="status" aria-live="polite" aria-atomic="false">
      {shown.map(toast => (
        <Toast key={toast.id} {...toast} />
      ))}
    </div>
  );
}

function Toast({ id, text, kind, action, leaving }: ToastEntry) {
  const [pointed, setPointed] = useState(false);
  const [focused, setFocused] = useState(false);
  const held = pointed || focused;
  // Nobody loses the button on the way to it.
  useEffect(() => (held ? holdToast(id) : undefined), [held, id]);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only waits for whoever is at it
    <div
      className={`toast ${kind}${leaving ? ' leaving' : ''}`}
      onPointerEnter={() => setPointed(true)}
      onPointerLeave={() => setPointed(false)}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
    >
      <span className="toast-icon">
        <Icon name={kindIcons[kind]} size={14} />
      </span>
      <span className="toast-text">{keepPrefixes(text)}</span>
      {action && (
        <Button
          variant="ghost"
          size="sm"
          title={action.undoes ? 'Ctrl+Z' : undefined}
          aria-keyshortcuts={action.undoes ? 'Control+Z' : undefined}
          onClick={() => act(id, action)}
        >
          {action.label}
        </Button>
      )}
    </div>
  );
}

function act(id: number, action: ToastAction): void {
  action.run();
  dismissToast(id);
}

/** The button is far from where the keyboard is: Ctrl+Z takes back what the newest toast tells of. */
function useUndoKey(shown: readonly ToastEntry[]): void {
  const undo = useEffectEvent((event: KeyboardEvent) => {
    const isUndo =
      event.code === 'KeyZ' && (event.ctrlKey || event.metaKey) && !event.shiftKey && !event.altKey;
    if (!isUndo || event.defaultPrevented || event.repeat || isTypingTarget(event.target)) return;
    const newest = shown.findLast(({ action, leaving }) => action?.undoes && !leaving);
    if (!newest) return;
    event.preventDefault();
    act(newest.id, newest.action!);
  });
  useEffect(() => {
    const listen = (event: KeyboardEvent) => undo(event);
    window.addEventListener('keydown', listen);
    return () => window.removeEventListener('keydown', listen);
  }, []);
}

/** Many toasts come at once when many automations fail, and each look at a long page takes its time. */
function beforeNextPicture(look: () => void): () => void {
  const frame = requestAnimationFrame(look);
  return () => cancelAnimationFrame(frame);
}

/** Bars with buttons at the window's end: what a toast covers there can't be pressed. */
const buttonBars = '.modal-foot, [data-toasts-above]';

const holdsBar = (node: Node): boolean =>
  node instanceof Element && (node.matches(buttonBars) || node.querySelector(buttonBars) !== null);

function leaveButtonsFree(stack: HTMLElement): void {
  stack.style.removeProperty('margin-block-end');
  const place = stack.getBoundingClientRect();
  const tops = Array.from(document.querySelectorAll(buttonBars), bar => bar.getBoundingClientRect())
    .filter(bar => bar.left < place.right && bar.right > place.left)
    .filter(bar => bar.top < place.bottom && bar.bottom > place.top)
    .map(bar => place.bottom - bar.top);
  if (tops.length > 0) stack.style.marginBlockEnd = `${Math.max(...tops) + 8}px`;
}
