// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';

const host = vi.fn<typeof fetch>();
/**
 * A response body can be read only once, so every request gets a fresh `Response`.
 */
const answers = (body: unknown, status = 200) =>
  host.mockImplementation(async () => new Response(JSON.stringify(body), { status }));

/**
 * With `lastOwnerAt` at 0 a ticket holds nothing unseen, unless `more` says otherwise.
 */
const ticket = (id: string, updated: number, more = {}) => ({
  id,
  kind: 'bug',
  title: id,
  status: 'open',
  created: 1,
  updated,
  messages: [{ from: 'user', text: 'hello', at: 1 }],
  lastOwnerAt: 0,
  ...more,
});

function Probe({ use }: { use: () => void }) {
  use();
  return null;
}

/** The inbox lives as long as its page, so each test opens a new one. */
async function openPage() {
  // The inbox and the seen answers are read when the module loads, so whatever a test puts into
  // storage must be there before this. React is imported after the reset too, so that the hook and
  // the renderer share one copy.
  vi.resetModules();
  const inbox = await import('./supportInbox');
  const { createRoot } = await import('react-dom/client');
  const { act, createElement } = await import('react');
  const read = () => {
    let state!: ReturnType<typeof inbox.useSupportInbox>;
    const root = createRoot(document.createElement('div'));
    // A hook runs only inside a component, so `Probe` is drawn once to catch the state and then
    // removed. What comes back is a snapshot that later changes don't touch.
    act(() => root.render(createElement(Probe, { use: () => (state = inbox.useSupportInbox()) })));
    act(() => root.unmount());
    return state;
  };
  return { ...inbox, read };
}

beforeEach(() => {
  vi.stubGlobal('fetch', host);
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  localStorage.clear();
});

const draft = { kind: 'bug', title: 'a', text: 'b', email: '', screen: 'home' } as const;

it('keeps the newest conversation on top, also one sent while the list was loading', async () => {
  const page = await openPage();
  expect(page.hasTickets()).toBe(false);
  let deliver = (_: Response) => {};
  // Only the first request, the one for the list, hangs until `deliver` is called; the requests
  // after it get the usual answer.
  host.mockImplementationOnce(() => new Promise(resolve => (deliver = resolve)));
  const loading = page.loadTickets();
  answers({ ok: true, ticket: ticket('new', 30) });
  expect(await page.createTicket(draft)).toMatchObject({ ok: true, ticket: { id: 'new' } });
  // This list doesn't know `new`. `loadTickets` finds it among the tickets that weren't there when
  // it began, and merges it in by time: 30, 20, 10.
  deliver(new Response(JSON.stringify({ ok: true, tickets: [ticket('a', 10), ticket('b', 20)] })));
  await loading;
  expect(page.read().tickets?.map(({ id }) => id)).toEqual(['new', 'b', 'a']);
  expect(page.hasTickets()).toBe(true);

  // The reply moves `a` from 10 to 40. The old record is replaced, so there are still three
  // tickets.
  answers({ ok: true, ticket: ticket('a', 40) });
  await page.replyToTicket('a', 'more');
  expect(page.read().tickets?.map(({ id }) => id)).toEqual(['a', 'new', 'b']);
});

it('tells each failure in its own words and keeps the list', async () => {
  const page = await openPage();
  answers({ ok: true, tickets: [ticket('a', 10)] });
  await page.loadTickets();

  const errorOf = async () => {
    const result = await page.createTicket(draft);
    return result.ok ? '' : result.error;
  };
  answers({ ok: false, error: 'rate-limited' });
  const limited = await errorOf();
  expect(limited).toBe(page.supportErrorText('rate-limited'));
  // The answer reports success, but `ticketSchema` refuses a ticket with 61 messages. No error
  // code came with it, so the general text is shown.
  answers({ ok: true, ticket: ticket('long', 1, { messages: Array(61).fill(ticket('a', 1).messages[0]) }) });
  const other = await errorOf();
  // HTML can't be parsed as JSON, which leaves an empty record without a code and leads to the
  // general text again.
  host.mockImplementation(async () => new Response('<html>', { status: 500 }));
  expect(await errorOf()).toBe(other);
  // Every object inherits `constructor`, so a lookup that didn't check for own keys would find a
  // function here and not a text.
  expect(other).toBe(page.supportErrorText('constructor'));
  host.mockRejectedValue(new TypeError('refused'));
  const away = await errorOf();
  expect(new Set([limited, other, away]).size).toBe(3);

  // A failed load sets the error only, and the tickets loaded before stay.
  await page.loadTickets();
  expect(page.read()).toMatchObject({ error: away, loading: false, tickets: [{ id: 'a' }] });
});

it('remembers which answers were seen', async () => {
  // This has to be stored before the page opens. The text under `b` is no number and is dropped,
  // so `b` counts as never seen.
  localStorage.setItem('tavro.support.seen', '{"a":5,"b":"yesterday"}');
  let page = await openPage();
  // For `a` the answer at 5 was seen at 5, for `b` 6 is later than 0, and `c` has no answer: one
  // is unseen.
  const tickets = [ticket('a', 3, { lastOwnerAt: 5 }), ticket('b', 2, { lastOwnerAt: 6 }), ticket('c', 1)];
  answers({ ok: true, tickets });
  await page.loadTickets();
  expect(page.read().unseen).toBe(1);
  // The list is sorted by `updated`, 3, 2, 1, so place 1 is `b`.
  page.markTicketSeen(page.read().tickets![1]!);
  expect(page.read().unseen).toBe(0);

  // A new page starts without the old one's memory, so the zero can only come from storage.
  page = await openPage();
  await page.loadTickets();
  expect(page.read().unseen).toBe(0);
});
