/*
 * Turns the kind, status and time of a ticket into the words that the list, the thread and the
 * form show.
 */
import type { TicketKind } from '@/core/model/service/supportTicket';
import { dateFormat } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import type { SupportTicket } from '@/core/support/supportInbox';

export function ticketKindLabel(kind: TicketKind): string {
  if (kind === 'idea') return translate('הצעה');
  return kind === 'bug' ? translate('באג') : translate('אחר');
}

/**
 * A status other than the three compared here reads as closed.
 */
export function ticketStatusLabel(status: SupportTicket['status']): string {
  if (status === 'new') return translate('נשלחה');
  if (status === 'open') return translate('בטיפול');
  return status === 'waiting' ? translate('יש תשובה') : translate('סגורה');
}

/**
 * What dateFormat gives back is called at each use to get the formatter, not kept as a ready one.
 */
const times = dateFormat({ day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit' });

export const supportTime = (at: number): string => times().format(at);
