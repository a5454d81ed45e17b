import { useSyncExternalStore } from 'react';
import { browserStore } from '../browser/storage';
import { hostFetch } from '../host/hostFetch';
import { isRecord } from '../model/data/parseRecord';
import { type NewTicket, type SupportTicket, ticketSchema } from '../model/service/supportTicket';
import { translate } from '../model/text/translate';
import { keepUnsaved, readUnsaved } from '../saving/unsaved';

export { maxTicketText, type SupportTicket, ticketFormSchema } from '../model/service/supportTicket';

/**
 * The streamer's conversations with the maker, one list for the whole page. The host carries them to the maker's web
 * service and back. Nothing here throws: a failure is a text to show.
 */

/** How often the dashboard looks for answers. */
export const inboxPollMs = 15 * 60 * 1000;

const seenKey = 'tavro.support.seen';
const hasKey = 'tavro.support.has';

/** Which of the maker's answers the streamer has seen: the time of the latest one, by ticket. */
export type SeenAnswers = Readonly<Record<string, number>>;

export interface SupportInbox {
  /** Most recently updated first; null until they were loaded. */
  tickets: SupportTicket[] | null;
  error: string;
  loading: boolean;
  seen: SeenAnswers;
}

export type TicketResult = { ok: true; ticket: SupportTicket } | { ok: false; error: string };

const errorTexts: Record<string, string> = {
  offline: 'אין חיבור לשרת התמיכה. בדוק את האינטרנט ונסה שוב, מה שכתבת נשמר.',
  'rate-limited': 'נשלחו הרבה הודעות בזמן קצר. נסה שוב בעוד שעה, מה שכתבת נשמר.',
  full: 'השיחה הזו הגיעה לאורך המרבי. פתח פנייה חדשה כדי להמשיך.',
  'not-configured': 'שליחת פניות לא זמינה בגרסה הזו של TAVRO.',
  starting: 'TAVRO עדיין עולה. נסה שוב בעוד כמה שניות.',
  'bad-request': 'משהו בטופס לא תקין. בדוק את הכתובת ואת אורך הטקסט.',
  app: 'האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.',
};

export const supportErrorText = (code: unknown): string =>
  translate(
    (typeof code === 'string' && Object.hasOwn(errorTexts, code) && errorTexts[code]) ||
      'השליחה נכשלה. מה שכתבת נשמר, נסה שוב בעוד רגע.',
  );

let inbox: SupportInbox = { tickets: null, error: '', loading: false, seen: readSeen() };
const subscribers = new Set<() => void>();

function change(part: Partial<SupportInbox>): void {
  inbox = { ...inbox, ...part };
  for (const subscriber of [...subscribers]) subscriber();
}

const subscribe = (subscriber: () => void) => {
  subscribers.add(subscriber);
  return () => subscribers.delete(subscriber);
};

export const isTicketUnseen = (ticket: SupportTicket, seen: SeenAnswers): boolean =>
  ticket.lastOwnerAt > (seen[ticket.id] ?? 0);

/** The inbox, with the number of tickets that hold an answer not seen yet. */
export function useSupportInbox(): SupportInbox & { unseen: number } {
  const current = useSyncExternalStore(subscribe, () => inbox);
  const unseen = current.tickets?.filter(ticket => isTicketUnseen(ticket, current.seen)).length ?? 0;
  return { ...current, unseen };
}

export async function loadTickets(): Promise<void> {
  if (inbox.loading) return;
  change({ loading: true });
  const before = inbox.tickets;
  const answer = await ask('');
  const tickets = answer.ok ? ticketSchema.array().safeParse(answer.record.tickets).data : undefined;
  if (!tickets) {
    change({ loading: false, error: supportErrorText(answer.error) });
    return;
  }
  if (tickets.length) rememberTickets();
  // What was sent while the list was on its way is newer than the list.
  const sentMeanwhile = (inbox.tickets ?? []).filter(ticket => !before?.includes(ticket));
  change({ loading: false, error: '', tickets: sentMeanwhile.reduce(withTicket, newestFirst(tickets)) });
}

export async function createTicket(ticket: NewTicket): Promise<TicketResult> {
  const result = await send('', ticket);
  if (result.ok) rememberTickets();
  return result;
}

export const replyToTicket = (id: string, text: string): Promise<TicketResult> =>
  send(`/${encodeURIComponent(id)}/reply`, { text });

export function markTicketSeen(ticket: SupportTicket): void {
  if (!isTicketUnseen(ticket, inbox.seen)) return;
  const seen = { ...inbox.seen, [ticket.id]: ticket.lastOwnerAt };
  browserStore.writeJson(seenKey, seen);
  change({ seen });
}

/** Whether the streamer ever had a ticket; without one nothing needs to be asked. */
export const hasTickets = (): boolean => browserStore.read(hasKey) === '1';

const rememberTickets = () => browserStore.write(hasKey, '1');

/** What was typed into the form for a new ticket; it outlives the support window. */
export type TicketDraft = Omit<NewTicket, 'screen'>;

export function ticketDraft(): TicketDraft {
  const kept = readUnsaved('ticket');
  return { kind: 'idea', title: '', text: '', email: '', ...(isRecord(kept) && kept) };
}

export const setTicketDraft = (draft: TicketDraft): void => keepUnsaved('ticket', draft);

async function send(path: string, body: unknown): Promise<TicketResult> {
  const answer = await ask(path, body);
  const ticket = answer.ok ? ticketSchema.safeParse(answer.record.ticket).data : undefined;
  if (!ticket) return { ok: false, error: supportErrorText(answer.error) };
  change({ tickets: withTicket(inbox.tickets ?? [], ticket) });
  return { ok: true, ticket };
}

const newestFirst = (tickets: SupportTicket[]) => [...tickets].sort((a, b) => b.updated - a.updated);

const withTicket = (tickets: SupportTicket[], ticket: SupportTicket) =>
  newestFirst([ticket, ...tickets.filter(({ id }) => id !== ticket.id)]);

/** Asks the host, with a body by POST. Success needs both a good status and the answer's word for it. */
async function ask(path: string, body?: unknown) {
  const options: RequestInit | undefined =
    body === undefined
      ? undefined
      : { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) };
  let response: Response;
  try {
    response = await hostFetch(`/api/support/tickets${path}`, options);
  } catch {
    return { ok: false, record: {}, error: 'app' };
  }
  const answer: unknown = await response.json().catch(() => null);
  const record = isRecord(answer) ? answer : {};
  return { ok: response.ok && record.ok === true, record, error: record.error };
}

function readSeen(): SeenAnswers {
  const seen = Object.entries(browserStore.readRecord(seenKey) ?? {});
  return Object.fromEntries(seen.filter((entry): entry is [string, number] => typeof entry[1] === 'number'));
}
