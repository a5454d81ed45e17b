/*
 * Shows the tickets of the support inbox, or the conversation of one of them in place of the list.
 * The tickets come from the shared useSupportInbox state, which loadTickets is called to fill,
 * while the parent holds the open id and changes it through onOpen. Before there are tickets it
 * shows a loading line or an error with a retry button.
 */
import { useEffect } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { isTicketUnseen, loadTickets, useSupportInbox } from '@/core/support/supportInbox';
import { supportTime, ticketKindLabel, ticketStatusLabel } from './labels';
import { TicketThread } from './TicketThread';

interface TicketListProps {
  /** The ticket whose conversation is shown in place of the list. */
  openId: string | null;
  /**
   * Called with null to return from a conversation to the list.
   */
  onOpen: (id: string | null) => void;
  onNew: () => void;
}

export function TicketList({ openId, onOpen, onNew }: TicketListProps) {
  const { tickets, error, seen } = useSupportInbox();
  // Runs once for each mounting. The void drops the promise, since an effect may return nothing
  // but a cleanup function.
  useEffect(() => void loadTickets(), []);

  // The ticket is looked up anew in each render, so an open conversation follows the inbox when it
  // changes. An id that is not among the tickets simply leaves the list in view.
  const open = tickets?.find(({ id }) => id === openId);
  if (open) return <TicketThread ticket={open} onBack={() => onOpen(null)} />;
  // No tickets value means nothing has been loaded yet, unlike the empty array below. An error is
  // shown only in this state; a list that is already there stays.
  if (!tickets) {
    return (
      <div className="support-tab support-thanks" role="status">
        <p className="muted">{error || translate('טוען…')}</p>
        {error && (
          <Button size="sm" icon="refresh" onClick={() => void loadTickets()}>
            {translate('נסה שוב')}
          </Button>
        )}
      </div>
    );
  }
  if (tickets.length === 0) {
    return (
      <div className="support-tab support-thanks">
        <p className="muted">{translate('עוד לא שלחת פניות. הצעה, באג או כל דבר אחר: נשמח לשמוע.')}</p>
        <Button size="sm" variant="primary" icon="plus" onClick={onNew}>
          {translate('פנייה חדשה')}
        </Button>
      </div>
    );
  }
  return (
    <div className="support-tab support-tickets">
      {tickets.map(ticket => (
        <button key={ticket.id} type="button" onClick={() => onOpen(ticket.id)}>
          <span className="row">
            <span className="badge">{ticketKindLabel(ticket.kind)}</span>
            <bdi className="cut grow">{ticket.title}</bdi>
            {isTicketUnseen(ticket, seen) && (
              <span className="support-dot own-colors" role="img" aria-label={translate('תשובה חדשה')} />
            )}
          </span>
          <span className="muted small">
            {ticketStatusLabel(ticket.status)} · {supportTime(ticket.updated)}
          </span>
        </button>
      ))}
    </div>
  );
}
