/*
 * Puts the message that selectMessages picked into a dialog under the document body and reports it
 * as seen once it is open. MessageModal decides whether anything may show, and OpenMessage carries
 * the dialog's hooks, so they run only while it is up. Closing is indirect: a dismissal marks the
 * id as done in the store, and the next render gets another message or null.
 */
import { useEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { useModal } from '@/core/kit/windows/useModal';
import type { MakerMessage } from '@/core/model/service/cloudConfigSchema';
import type { Route } from '@/core/routes';
import { useDocumentHidden } from '@/core/time/useDocumentHidden';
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
  // Returning before OpenMessage mounts keeps a message from counting as seen while the page is
  // hidden or the studio is open.
  if (!message || hidden || modalFreeRoutes.includes(route)) return null;
  return <OpenMessage key={message.id} message={message} waiting={waiting} />;
}

function OpenMessage({ message, waiting }: { message: MakerMessage; waiting: number }) {
  const box = useRef<HTMLDivElement>(null);
  const { id } = message;
  useModal(box, () => void sendMessageEvent(id, 'dismissed'));
  // Coming back from the studio mounts the dialog again; the store's sent set keeps a report that
  // got through from going out twice.
  useEffect(() => void sendMessageEvent(id, 'seen'), [id]);

  return createPortal(
    <div className="frame-message-backdrop">
      <div
        ref={box}
        className="frame-message"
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
