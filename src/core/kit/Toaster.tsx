/*
 * Draws the toasts held in a store outside React, so code anywhere on the page can add one. The
 * same store marks a toast as leaving before it is gone, which leaves time for a closing style.
 */
import { Icon } from './Icon';
import type { IconName } from './iconNames';
import { usePageStore } from './pageStore';
import './Toaster.css';
import { Button } from './Button';
import { dismissToast, type ToastKind, toasts } from './toast';

/**
 * Typed as a full record, so a new kind needs an icon here to compile.
 */
const kindIcons: Record<ToastKind, IconName> = { ok: 'check', err: 'warn', info: 'info' };

/** The stack of toasts; one a page. */
export function Toaster() {
  return (
    <div className="toaster" role="status" aria-live="polite" aria-atomic="false">
      {usePageStore(toasts).map(({ id, text, kind, action, leaving }) => (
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
                // Follows the action, so the toast stays if the action throws.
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
