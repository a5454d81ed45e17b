import { useEffect, useLayoutEffect, useRef } from 'react';
import { Icon } from '../drawings/Icon';
import type { IconName } from '../drawings/iconNames';
import { usePageStore } from '../pageStore';
import './Toaster.css';
import { Button } from '../controls/Button';
import { dismissToast, type ToastKind, toasts } from './toast';

const kindIcons: Record<ToastKind, IconName> = { ok: 'check', err: 'warn', info: 'info' };

/** The stack of toasts; one a page. */
export function Toaster() {
  const shown = usePageStore(toasts);
  const stack = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new toast may stand before another bar
  useLayoutEffect(() => {
    // Many come at once when many automations fail, and each look at a long page takes its time.
    const frame = requestAnimationFrame(() => leaveButtonsFree(stack.current!));
    return () => cancelAnimationFrame(frame);
  }, [shown]);

  const isEmpty = shown.length === 0;
  useEffect(() => {
    if (isEmpty) return;
    // A window may open under a toast; each is a child of the body.
    const windows = new MutationObserver(() => leaveButtonsFree(stack.current!));
    windows.observe(document.body, { childList: true });
    return () => windows.disconnect();
  }, [isEmpty]);
  return (
    <div ref={stack} className="toaster" role="status" aria-live="polite" aria-atomic="false">
      {shown.map(({ id, text, kind, action, leaving }) => (
        <div key={id} className={`toast ${kind}${leaving ? ' leaving' : ''}`}>
          <span className="toast-icon">
            <Icon name={kindIcons[kind]} size={14} />
          </span>
          <span className="toast-text">{text}</span>
          {action && (
            <Button
              variant="ghost"
              size="sm"
              onClick={() => {
                action.run();
                dismissToast(id);
              }}
            >
              {action.label}
            </Button>
          )}
        </div>
      ))}
    </div>
  );
}

/** Bars with buttons at the window's end: what a toast covers there can't be pressed. */
const buttonBars = '.modal-foot, [data-toasts-above]';

function leaveButtonsFree(stack: HTMLElement): void {
  stack.style.removeProperty('margin-block-end');
  const place = stack.getBoundingClientRect();
  const tops = Array.from(document.querySelectorAll(buttonBars), bar => bar.getBoundingClientRect())
    .filter(bar => bar.left < place.right && bar.right > place.left)
    .filter(bar => bar.top < place.bottom && bar.bottom > place.top)
    .map(bar => place.bottom - bar.top);
  if (tops.length > 0) stack.style.marginBlockEnd = `${Math.max(...tops) + 8}px`;
}
