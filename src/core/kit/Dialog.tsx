import { type ReactNode, useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { translate } from '../model/text/translate';
import './Dialog.css';
import { IconButton } from './IconButton';
import { useModal } from './useModal';

const closeMs = 170;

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
  const close = () => {
    if (timer.current !== undefined) return;
    setClosing(true);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setClosing(false);
      latestClose.current();
    }, closeMs);
  };
  useModal(box, close);
  useEffect(() => () => clearTimeout(timer.current), []);

  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: the close button and Escape do the same by keyboard
    <div
      className={closing ? 'modal-backdrop closing' : 'modal-backdrop'}
      // The second half of the double click that opened it lands here too.
      onMouseDown={event => event.target === event.currentTarget && event.detail < 2 && close()}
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
