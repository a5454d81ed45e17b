// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { FeedItem, LiveEvent } from '@/core/model/events/events';
import type { ConnState, LiveState } from '@/core/model/live/live';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { connectionHelp } from './connection/connectionHelp';
import { HomeConnectionCard } from './connection/HomeConnectionCard';
import { LiveFeedCard } from './feed/LiveFeedCard';
import { increments } from './numbers/trends';
import { smallGift } from './quickTests/homeTestEvents';
import { sendTestEvent } from './quickTests/sendTestEvent';
import { FirstSteps } from './steps/FirstSteps';

let root: Root;
let place: HTMLElement;
/**
 * Stands in for fetch in all the tests, so they check the paths and bodies that would go to the
 * host.
 */
const host = vi.fn<typeof fetch>();

// Toasts and localStorage outlive a test, so they are emptied here. The act flag tells React that
// updates will be wrapped in act, without which it warns.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', host);
  vi.useFakeTimers();
  localStorage.clear();
  toasts.set([]);
  place = document.body.appendChild(document.createElement('div'));
  root = createRoot(place);
});
afterEach(() => {
  // Unmounting comes first, while the fake timers are still in place, so that the components'
  // cleanup meets the same timers they started with.
  act(() => root.unmount());
  place.remove();
  // Drops recorded calls and answers left unused; several tests read the first call by its index.
  host.mockReset();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const show = (element: ReactNode) => act(() => root.render(element));
/**
 * Good for one request, and used up in the order of queueing, so it must be called before the
 * click that sends the request.
 */
const answer = (record: unknown) => host.mockResolvedValueOnce(new Response(JSON.stringify(record)));
const button = (text: string) =>
  [...place.querySelectorAll('button')].find(each => each.textContent?.includes(text));
/**
 * The async act also waits for the promises that the click starts, so the toast and the new state
 * are there when it returns.
 */
const click = (text: string) => act(async () => button(text)!.click());
const lastToast = () => toasts.get().at(-1);

const user = { id: 'noa', name: 'Noa' };
/**
 * The time comes from the fake clock, so an item counts as today's unless a test overrides it.
 */
const item = (id: number, event: LiveEvent, fired: Partial<FeedItem['fired']> = {}): FeedItem => ({
  id,
  at: Date.now(),
  event,
  fired: { automations: [], vips: [], ...fired },
});

test('the feed waits for the reader: paused by hand or by scrolling down, and never lost', () => {
  let feed = [2, 1].map(id => item(id, { type: 'follow', user }));
  const draw = () => show(<LiveFeedCard feed={feed} onTest={() => {}} testBusy={false} />);
  const arrive = (count: number) => {
    // Takes the next id and goes in front, which keeps the two rules the card counts by: newest
    // first, ids rising.
    for (let i = 0; i < count; i++) feed = [item(feed[0]!.id + 1, { type: 'share', user }), ...feed];
    draw();
  };
  const rows = () => place.querySelectorAll('ol > li').length;
  const scroll = (top: number) =>
    act(() => {
      // The card reads the position from the list and not from the event, so scrollTop has to be
      // set before the event is sent.
      const list = place.querySelector('ol')!;
      list.scrollTop = top;
      list.dispatchEvent(new Event('scroll', { bubbles: true }));
    });
  draw();

  // 24 is the limit itself and doesn't pause, so the new event joins the two others. One pixel
  // more stops the list: three rows stay while three events wait, and at 2 all six appear.
  scroll(24);
  arrive(1);
  expect(rows()).toBe(3);
  scroll(25);
  arrive(3);
  expect([rows(), button('המשך')!.textContent]).toEqual([3, 'המשך · 3 חדשים']);
  scroll(2);
  expect([rows(), button('המשך')]).toEqual([6, undefined]);

  // Scrolling down and back to 0 would have ended a scroll pause. This one holds, and the seventh
  // row appears only after the button.
  act(() => button('השהה')!.click());
  scroll(40);
  scroll(0);
  arrive(1);
  expect(rows()).toBe(6);
  act(() => button('המשך')!.click());
  expect(rows()).toBe(7);

  scroll(40);
  expect(button('השהה')).toBeUndefined();
  // No event is a subscription, so the list disappears and with it the way to scroll back. The
  // pause button's return shows that the pause was ended.
  act(() => button('מנויים')!.click());
  expect(button('השהה')).toBeDefined();
});

test('events of other days are told apart from those of today', () => {
  vi.setSystemTime(new Date(2026, 4, 7, 12));
  const at = (hour: number) => new Date(2026, 4, 7, hour).getTime();
  // Hours below zero reach back past midnight: -1 and -2 are yesterday at 23:00 and 22:00, and -50
  // is 22:00 three days ago.
  const feed = [11, 10, -1, -2, -50].map((hour, place) => ({
    ...item(9 - place, { type: 'follow', user }),
    at: at(hour),
  }));
  show(<LiveFeedCard feed={feed} onTest={() => {}} testBusy={false} />);
  // An event's row becomes true and a heading becomes its text, so one array shows where the
  // headings stand.
  const rows = [...place.querySelectorAll('ol > li')].map(
    row => row.className === 'home-row' || row.textContent,
  );
  expect(rows).toEqual([true, true, 'אתמול', true, true, 'יום שני, 4 במאי', true]);
});

test('a row shows what the event set off, and is shown again where there is something to show', async () => {
  const automations = ['a', 'b', 'b', 'c', 'd', 'e'];
  const feed = [
    item(4, { type: 'gift', user, gift: 'Rose', coins: 5, count: 300 }, { automations, vips: ['Noa!'] }),
    item(3, { type: 'like', user, count: 9 }, { vips: ['Noa!'] }),
    item(2, { type: 'chat', user, text: 'היי' }, { vips: ['Noa!'] }),
    item(1, { type: 'chat', user, text: 'היי' }, { automations }),
  ];
  show(<LiveFeedCard feed={feed} onTest={() => {}} testBusy={false} />);
  const rows = [...place.querySelectorAll('ol > li')];
  const badges = [...rows[0]!.querySelectorAll('.badge')].map(badge => badge.textContent);
  // The gift's worth comes first, 5 × 300, then the entrance before the automations. The two b's
  // share a badge whose factor is wrapped in direction isolates, and d and e are left for the +2.
  expect(badges).toEqual(['1,500', 'Noa!', 'a', 'b \u2066×2\u2069', 'c', '+2']);
  // The gift can be replayed, the like can't despite its entrance, and of the two chat messages
  // the one with an entrance can.
  expect(rows.map(row => row.querySelectorAll('button').length)).toEqual([1, 0, 1, 0]);

  answer({ ok: false });
  await act(async () => rows[0]!.querySelector('button')!.click());
  expect(host.mock.calls[0]![0]).toBe('/api/replay/4');
  expect(lastToast()).toMatchObject({ kind: 'err', text: 'האירוע כבר לא זמין להצגה חוזרת' });
});

test('the connection card does what its state calls for', async () => {
  const data = defaultAppData();
  data.settings.tiktokUsername = 'noa';
  const input = { current: null };
  const stream = { id: '1', username: 'noa', startedAt: 1, endedAt: 2, coins: 480 } as StreamSession;
  // Newer and richer than the real stream but without a user name, so the card must pass over it
  // and show 480 coins.
  const tests = { ...stream, id: '2', username: '', coins: 30_000 };
  const draw = (status: ConnState['status'], message = '') =>
    show(
      <HomeConnectionCard
        live={{ ...initialLiveState, online: true, conn: { status, username: 'noa', message } }}
        data={data}
        sessions={[tests, stream]}
        inputRef={input}
      />,
    );
  const sent = () => host.mock.calls.map(([path]) => path);

  draw('waiting');
  expect(place.querySelector('.home-previous')!.textContent).toContain('480 מטבעות');
  expect(place.querySelector('input')!.readOnly).toBe(true);
  answer({ ok: true });
  await click('בדוק עכשיו');
  answer({ ok: true });
  await click('הפסק להמתין');
  // A detail of 2 marks the second click of a double click. No third request may follow, so the
  // list of paths stays at two.
  await act(async () =>
    button('בדוק עכשיו')!.dispatchEvent(new MouseEvent('click', { detail: 2, bubbles: true })),
  );
  expect(sent()).toEqual(['/api/connect', '/api/disconnect']);
  expect(lastToast()!.text).toBe('הפסקנו להמתין לשידור');

  draw('connected');
  // The request itself fails here, instead of being answered with a refusal, and this too must end
  // in an error toast.
  host.mockRejectedValueOnce(new TypeError('away'));
  await click('התנתק');
  expect(lastToast()).toMatchObject({ kind: 'err', text: 'הניתוק נכשל. נסה שוב.' });

  // The prefix and both spaces after it are cut from the reason, and the Room ID phrase brings its
  // two steps. The field still holds noa, the name that failed, so the button offers another try.
  draw('error', 'החיבור נכשל:  TikTok לא מסר את ה-Room ID של השידור.');
  expect(place.querySelector('strong')!.textContent).toBe('TikTok לא מסר את ה-Room ID של השידור.');
  expect(place.querySelectorAll('.notice li')).toHaveLength(2);
  expect(button('נסה שוב')!.disabled).toBe(false);

  const field = place.querySelector('input')!;
  const write = (name: string) =>
    act(() => {
      // React notes values assigned through the element itself and would then see no change in the
      // event. The prototype's setter goes round that, so the input event reaches onChange.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field, name);
      field.dispatchEvent(new Event('input', { bubbles: true }));
    });
  // Another name than the one that failed turns the button back to a plain connect, and the typed
  // name must survive a failed attempt.
  write('dan');
  expect(button('התחבר')).toBeDefined();
  draw('connecting');
  draw('error');
  expect(field.value).toBe('dan');
  // Joined by the bar above: the name was never meant to come back.
  for (const joined of ['waiting', 'connected'] as const) {
    write('dan');
    draw(joined);
    draw('idle');
    expect(field.value).toBe('noa');
  }

  write('dan');
  // Takes the whole card away and puts it up again: the typed name has to come back though the
  // component's own state is gone.
  show(null);
  draw('idle');
  expect(place.querySelector('input')!.value).toBe('dan');
});

test('help goes by the first phrase that fits the message', () => {
  const first = (message: string) => [
    connectionHelp(message).steps[0]!.slice(0, 12),
    connectionHelp(message).settings ?? false,
  ];
  // This message holds two known phrases, and the earlier entry in the table must win. The last
  // case, an empty message, fits none and gets the general help.
  expect(first('לא בשידור, ואין Room ID')).toEqual(['התחל שידור ב', false]);
  expect(first('שרת החתימה עמוס')).toEqual(['חכה דקה ולחץ', true]);
  expect(first('החיבור לשידור נותק.')).toEqual(['ודא שהשידור ', false]);
  expect(first('')).toEqual(['בדוק את החיב', true]);
});

test('a test event tells what it set off, or leads to why nothing happened', async () => {
  // Fills in a result in which nothing happened, so each case names just what differs.
  const send = (result: object) => {
    answer({ ok: true, result: { automations: [], vips: [], alert: false, ...result } });
    return sendTestEvent(smallGift);
  };
  await send({ automations: ['a', 'b'], alert: true });
  expect(lastToast()!.text).toBe('נשלחה מתנה לבדיקה: הופעלו 2 אוטומציות, הוצגה התראה');
  expect(JSON.parse(String(host.mock.calls[0]![1]!.body))).toEqual({
    type: 'gift',
    gift: 'Rose',
    coins: 1,
    count: 1,
    user: { id: 'test_viewer', name: 'צופה לבדיקה', follower: true },
  });
  // With nothing set off, the toast is informative and carries an action, which is run by hand
  // here to see where it leads.
  await send({});
  expect(lastToast()).toMatchObject({ kind: 'info', text: 'נשלחה מתנה לבדיקה. שום דבר לא הופעל.' });
  lastToast()!.action!.run();
  expect(location.hash).toBe('#/simulator');
  // An answer that says ok but has no result counts as a failure.
  answer({ ok: true });
  await sendTestEvent(smallGift);
  expect(lastToast()!.kind).toBe('err');
});

test('a first step that was done once stays done, and a closed list stays closed', () => {
  const draw = (live: Partial<LiveState>) =>
    show(
      <FirstSteps
        key={Math.random()}
        live={{ ...initialLiveState, ...live }}
        feed={live.feed ?? []}
        copied={false}
        onCopy={() => {}}
        onTest={() => {}}
        testBusy={false}
        onFocusUser={() => {}}
      />,
    );
  const done = () => [...place.querySelectorAll('li')].map(step => step.hasAttribute('data-done'));
  draw({ presence: { portrait: 1, landscape: 0, links: {} } });
  expect(done()).toEqual([true, true, false, false]);
  // The presence is gone from this drawing, yet the first two steps stay done, and the follow
  // event adds the third.
  draw({ feed: [item(1, { type: 'follow', user })] });
  expect(done()).toEqual([true, true, true, false]);
  act(() => place.querySelector<HTMLElement>('[aria-label="הסתר את הצעדים"]')!.click());
  draw({});
  expect(place.textContent).toBe('');
});

test('a count that falls, as after a reset, rises by nothing', () => {
  // 5 to 9 gives 4, the fall to 0 gives 0 instead of -9, and counting goes on from there with 2.
  // The result is one shorter than the input, so a single count gives an empty list.
  expect(increments([5, 9, 0, 2])).toEqual([4, 0, 2]);
  expect(increments([5])).toEqual([]);
});
