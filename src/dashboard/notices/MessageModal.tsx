import { useEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import type { MakerMessage } from '@/core/model/cloudConfigSchema';
import { useDocumentHidden } from '@/core/useDocumentHidden';
import type { Route } from '../pageContract';
import { MessageCard, messageKindOf } from './MessageCard';
import './MessageModal.css';
import { sendMessageEvent } from './messageStore';

/** Where nothing may come between the streamer and the page. */
const modalFreeRoutes: readonly Route[] = ['studio'];

interface MessageModalProps {
  message: MakerMessage | null;
  waiting: number;
  route: Route;
}

/** Shows the maker's most important message over the page, one at a time. */
export function MessageModal({ message, waiting, route }: MessageModalProps) {
  const hidden = useDocumentHidden();
  if (!message || hidden || modalFreeRoutes.includes(route)) return null;
  return <OpenMessage key={message.id} message={message} waiting={waiting} />;
}

/** The message on screen, for the key that closes it. */
let shownId: string | null = null;

// Listening from the start comes before every dialog, so that the key closes the message alone.
window.addEventListener(
  'keydown',
  event => {
    if (event.key !== 'Escape' || !shownId) return;
    event.stopImmediatePropagation();
    event.preventDefault();
    void sendMessageEvent(shownId, 'dismissed');
  },
  true,
);

function OpenMessage({ message, waiting }: { message: MakerMessage; waiting: number }) {
  const box = useRef<HTMLDivElement>(null);
  const { id } = message;

  useEffect(() => {
    void sendMessageEvent(id, 'seen');
    shownId = id;
    const before = document.activeElement;
    const others = Array.from(document.body.children).filter(
      element => !element.contains(box.current) && !element.hasAttribute('inert'),
    );
    for (const element of others) element.setAttribute('inert', '');
    box.current!.querySelector<HTMLElement>('[data-autofocus]')?.focus();
    return () => {
      shownId = null;
      for (const element of others) element.removeAttribute('inert');
      if (before instanceof HTMLElement) before.focus();
    };
  }, [id]);

  return createPortal(
    <div className="message-backdrop">
      <div
        ref={box}
        className="message"
        role="dialog"
        aria-modal="true"
        aria-label={message.title || messageKindOf(message).label()}
      >
        <MessageCard message={message} waiting={waiting} />
      </div>
    </div>,
    document.body,
  );
}
