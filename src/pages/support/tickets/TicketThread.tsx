/*
 * Shows the messages of one ticket with a field for a reply. The messages are read straight from
 * the ticket prop: a sent reply is not added here but appears when the parent passes a ticket that
 * contains it. While it is open, the thread marks the ticket as seen and scrolls to the newest
 * message.
 */
import { type FormEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { translate } from '@/core/model/text/translate';
import { useUnsavedText } from '@/core/saving/unsaved';
import {
  markTicketSeen,
  maxTicketText,
  replyToTicket,
  type SupportTicket,
} from '@/core/support/supportInbox';
import { supportTime, ticketKindLabel, ticketStatusLabel } from './labels';

interface TicketThreadProps {
  ticket: SupportTicket;
  onBack: () => void;
}

/** The conversation with the maker about one request. */
export function TicketThread({ ticket, onBack }: TicketThreadProps) {
  // The key contains the ticket id, so the unfinished reply to one ticket does not turn up under
  // another.
  const [text, setText] = useUnsavedText(`reply ${ticket.id}`);
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);
  // Set in the same moment as the submit, before busy can reach a render, so two quick submits
  // send one reply.
  const sending = useRef(false);
  const list = useRef<HTMLDivElement>(null);
  const { messages } = ticket;

  // Runs for each new ticket object and not just on opening, so an answer that arrives while the
  // thread is in view is marked as seen too.
  useEffect(() => markTicketSeen(ticket), [ticket]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: with every new message
  useLayoutEffect(() => {
    // The full height is more than can be scrolled, and the browser stops at the end. Being a
    // layout effect, it moves before the new message is painted. It depends on the number of
    // messages alone, so a refreshed ticket with the same messages does not pull down a reader who
    // has scrolled up.
    list.current?.scrollTo({ top: list.current.scrollHeight });
  }, [messages.length]);

  const reply = async (event: FormEvent) => {
    event.preventDefault();
    // The trimmed text is what gets sent, and a reply of nothing but spaces is ignored.
    const answer = text.trim();
    if (!answer || sending.current) return;
    sending.current = true;
    setBusy(true);
    const result = await replyToTicket(ticket.id, answer);
    sending.current = false;
    setBusy(false);
    // The field is emptied only after a success; after a failure the words stay there for another
    // try.
    if (result.ok) setText('');
    else setError(result.error);
  };

  // A message that is not from the user is marked 'bot', and only one from 'owner' carries the
  // name above it. The reply field gets its direction from the text once there is some; while
  // empty it follows the page, so the placeholder lies the right way.
  return (
    <div className="support-tab">
      <header className="support-thread-head">
        <IconButton icon="back" label={translate('חזרה לרשימה')} onClick={onBack} />
        <div className="grow">
          <bdi className="cut">{ticket.title}</bdi>
          <p className="muted small">
            {ticketKindLabel(ticket.kind)} · {ticketStatusLabel(ticket.status)}
          </p>
        </div>
      </header>
      <div className="support-messages" ref={list} role="log" aria-live="polite">
        {messages.map(({ from, text: words, at }, place) => (
          <div key={place} className="support-message" data-from={from === 'user' ? 'user' : 'bot'}>
            {from === 'owner' && <strong className="small">TAVRO</strong>}
            <p dir="auto">{words}</p>
            <time className="muted small">{supportTime(at)}</time>
          </div>
        ))}
      </div>
      {error && (
        <p className="support-error" role="alert">
          {error}
        </p>
      )}
      <form className="support-ask" onSubmit={event => void reply(event)}>
        <input
          className="input"
          dir={text ? 'auto' : undefined}
          value={text}
          onChange={event => {
            setText(event.target.value);
            setError('');
          }}
          maxLength={maxTicketText}
          placeholder={translate('כתוב תשובה…')}
          aria-label={translate('התשובה שלך')}
        />
        <IconButton
          type="submit"
          variant="primary"
          icon="onward"
          label={translate('שלח')}
          disabled={busy || !text.trim()}
        />
      </form>
    </div>
  );
}
