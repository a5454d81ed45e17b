import { memo, type ReactNode, useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import { createPortal, flushSync } from 'react-dom';
import { translate } from '@/core/model/text/translate';
import './Dialog.css';
import { IconButton } from '../controls/IconButton';
import { keepPrefixes } from '../keepPrefixes';
import { useModal } from './useModal';

const closeMs = 170;

interface DialogProps {
  title: ReactNode;
  description?: ReactNode;
  children?: ReactNode;
  /** At the end of the head: a switch, a mark. */
  actions?: ReactNode;
  /** Its buttons can close the dialog as the x does, with the question and the fading. */
  footer?: ReactNode | ((close: () => void) => ReactNode);
  /** Asked before anything moves, whichever way the dialog is closed: there may be unsaved changes. */
  mayClose?: () => boolean | Promise<boolean>;
  /** Called once the dialog has faded. */
  onClose: () => void;
  size?: 'narrow' | 'wide' | 'widest';
  /** Escape in a text field doesn't close it, for forms that are long to fill in. */
  typingKeepsOpen?: boolean;
  /** What the x is called, where "close" alone could mean something else. */
  closeLabel?: string;
}

/** A window over the page that holds the keyboard until it is closed. `data-autofocus` marks who has it first. */
export function Dialog({
  title,
  description,
  children,
  actions,
  footer,
  mayClose,
  onClose,
  size,
  typingKeepsOpen = false,
  closeLabel = translate('סגור'),
}: DialogProps) {
  const [closing, setClosing] = useState(false);
  const box = useRef<HTMLDivElement>(null);
  const titleId = useId();
  const descriptionId = useId();

  const latest = useRef({ mayClose, onClose });
  useLayoutEffect(() => {
    latest.current = { mayClose, onClose };
  });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const asking = useRef(false);
  const fade = () => {
    if (timer.current !== undefined || !box.current) return;
    setClosing(true);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      // An owner that keeps it sees it return.
      setClosing(false);
      latest.current.onClose();
    }, closeMs);
  };
  const close = async () => {
    if (asking.current) return;
    const { mayClose } = latest.current;
    if (mayClose) {
      asking.current = true;
      const may = await Promise.resolve(mayClose()).finally(() => {
        asking.current = false;
      });
      if (!may) return;
    }
    fade();
  };
  const closeIt = () => void close();
  useModal(box, closeIt, typingKeepsOpen);
  useEffect(() => () => clearTimeout(timer.current), []);

  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: the close button and Escape do the same by keyboard
    <div
      className={closing ? 'modal-backdrop closing' : 'modal-backdrop'}
      onMouseDown={event => {
        if (event.target !== event.currentTarget) return;
        // The keyboard stays in the window, which may remain: the page beneath would have it.
        event.preventDefault();
        // The second half of the double click that opened it lands here too.
        if (event.detail > 1) return;
        // A field that is being written in reports when it is left, and there may be unsaved changes only then.
        flushSync(() => box.current!.focus({ preventScroll: true }));
        closeIt();
      }}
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
        <Content
          {...{ title, titleId, description, descriptionId, children, actions, footer, closeLabel, closing }}
          close={closeIt}
        />
      </div>
    </div>,
    document.body,
  );
}

interface ContentProps
  extends Pick<DialogProps, 'title' | 'description' | 'children' | 'actions' | 'footer'> {
  titleId: string;
  descriptionId: string;
  closeLabel: string;
  closing: boolean;
  close: () => void;
}

/** While it fades it stays as it was: a new entry isn't one to be edited because it has just been saved. */
const Content = memo(
  ({
    title,
    titleId,
    description,
    descriptionId,
    children,
    actions,
    footer,
    closeLabel,
    close,
  }: ContentProps) => (
    <>
      <div className="modal-head">
        <div className="modal-head-text">
          <h2 id={titleId}>{title}</h2>
          {description && <p id={descriptionId}>{keepPrefixes(description)}</p>}
        </div>
        {actions && <div className="modal-actions">{actions}</div>}
        <IconButton className="modal-close" icon="x" label={closeLabel} onClick={close} />
      </div>
      {children && <div className="modal-body">{children}</div>}
      {footer && <div className="modal-foot">{typeof footer === 'function' ? footer(close) : footer}</div>}
    </>
  ),
  (_, { closing }) => closing,
);
