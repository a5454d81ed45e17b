// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import type { AutomationRule } from '@/core/model/automations/automations';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { newAutomation, newVip } from '@/core/model/data/newRecords';
import type { EventOutcome } from '@/core/model/events/events';
import { forgetAllUnsaved } from '@/core/saving/unsaved';
import Simulator from './page';

let root: Root;
let place: HTMLElement;
/** The events that the host got. */
let sent: { type: string; user: { id: string } }[];
/**
 * Laid over an outcome in which nothing fired; null makes the host answer that it failed.
 */
let outcome: Partial<EventOutcome> | null;
/**
 * The fake host waits for this before it answers an event, so a test can hold a request open.
 */
let answered: Promise<void>;

/**
 * Prices fall from 60 for Gift 0 to 1 for Gift 59, so cheapest first is the reverse of the order
 * in which the host lists them.
 */
const gifts = Array.from({ length: 60 }, (_, at) => ({
  id: at,
  name: `Gift ${at}`,
  coins: 60 - at,
  image: '',
}));
const command = (value: string, more: Partial<AutomationRule> = {}): AutomationRule => ({
  ...newAutomation(),
  trigger: 'command',
  value,
  ...more,
});

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  sent = [];
  outcome = {};
  answered = Promise.resolve();
  // Toasts and unsaved edits live outside the component and would otherwise reach the next test,
  // the draft of the page among them.
  toasts.set([]);
  forgetAllUnsaved();
  // Gifts and data are answered at once. Whatever goes to another path is taken for a sent event
  // and recorded before the wait, so a request that is still open already counts.
  vi.stubGlobal('fetch', async (path: string, options?: { body: string }) => {
    if (path === '/api/gifts') return Response.json({ gifts, fromTikTok: true });
    if (path === '/api/data') return Response.json({ ...defaultAppData(), automations: [command('!read')] });
    sent.push(JSON.parse(options!.body));
    await answered;
    const nothing = { automations: [], vips: [], games: [], alert: false, points: 0 };
    return Response.json(outcome ? { ok: true, result: { ...nothing, ...outcome } } : { ok: false });
  });
  place = document.body.appendChild(document.createElement('div'));
  root = createRoot(place);
});
afterEach(async () => {
  // Unmounting runs the effect cleanups, which take the page's listeners off the window. A page
  // left behind would answer the next test's shortcut too.
  await act(async () => root.unmount());
  place.remove();
  vi.unstubAllGlobals();
});

/**
 * Opening again while the page is mounted only changes its props, so the draft and the log stay.
 */
const open = (automations: AutomationRule[] = [], vips = [newVip()]) =>
  act(async () =>
    root.render(<Simulator live={initialLiveState} data={{ ...defaultAppData(), automations, vips }} />),
  );
const buttons = (text: string) =>
  [...place.querySelectorAll('button')].filter(each => each.textContent?.startsWith(text));
/**
 * Here place is an index among the matching buttons and hides the outer container of that name.
 */
const click = (text: string, place = 0) => act(async () => buttons(text)[place]!.click());
/**
 * Dispatched on an input, the key bubbles up to the listener on the window, which shows that the
 * shortcut works from inside a field.
 */
const shortcut = (more: KeyboardEventInit = {}) =>
  act(async () => {
    const key = { key: 'Enter', ctrlKey: true, bubbles: true, cancelable: true, ...more };
    place.querySelector('input')!.dispatchEvent(new KeyboardEvent('keydown', key));
  });
const entries = () => [...place.querySelectorAll('.sim-entry')].map(({ textContent }) => textContent);

test('one event goes out at a time, and the log keeps the newest thirty', async () => {
  await open();
  let answer = () => {};
  answered = new Promise(resolve => {
    answer = resolve;
  });
  // The first press stays unanswered, the second is dropped because the log is busy, and the third
  // has neither Ctrl nor Meta.
  await shortcut();
  await shortcut();
  await shortcut({ ctrlKey: false });
  expect(sent).toHaveLength(1);
  expect(buttons('שלח את האירוע')[0]!.disabled).toBe(true);
  await act(async () => answer());
  // The page is free again, so it is the repeat flag alone that stops this one.
  await shortcut({ repeat: true });
  expect(sent).toHaveLength(1);

  await click('הודעה בצ׳אט');
  // With the gift from before this makes 31 entries. The limit of 30 drops the oldest, so only
  // messages with the fallback text are left.
  for (let more = 0; more < 30; more++) await shortcut({ ctrlKey: false, metaKey: true });
  expect(entries()).toHaveLength(30);
  expect(entries().every(text => text!.startsWith('היי'))).toBe(true);
});

test('an entry tells what was set off, or why nothing was, and sends the same once more', async () => {
  await open([command('!dance', { name: 'ריקוד' })]);
  outcome = { automations: ['א', 'ב', 'א'], vips: ['נועה'], games: ['גלגל'], alert: true, points: 0.25 };
  await click('שלח את האירוע');
  const badges = () => [...place.querySelectorAll('.sim-fired li')].map(({ textContent }) => textContent);
  // U+2068 and U+2066 open a bidirectional isolate and U+2069 closes it; they keep names, factors
  // and numbers in order within Hebrew text.
  expect(badges()).toEqual([
    'התראה על המסך',
    'כניסת VIP: \u2068נועה\u2069',
    'א \u2066×2\u2069',
    'ב',
    'גלגל',
    '\u2066+0.3\u2069 נקודות',
  ]);
  expect(place.querySelector('.sim-reasons')).toBeNull();

  // An alert alone counts as nothing set off, and the only rule answers a command, so a follow
  // gets its reason listed.
  outcome = { alert: true };
  await click('עוקב חדש');
  await click('שלח את האירוע');
  expect(entries()[0]).toContain('הוצגה התראה, אבל שום אוטומציה או כניסת VIP לא הופעלו.');
  expect(place.querySelector('.sim-reasons li')!.textContent).toContain('אין אוטומציה שמגיבה לעוקבים חדשים');

  // The viewer is changed first, so equality with the first event shows that the entry's own event
  // is sent and not the present draft. Index 1 is the older entry, as the newest comes first.
  await click('צופה חדש');
  await click('שלח שוב', 1);
  expect(sent[2]).toEqual(sent[0]);

  outcome = null;
  await click('שלח את האירוע');
  expect(toasts.get().at(-1)!.text).toBe('השליחה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.');
  expect(entries()).toHaveLength(3);
  expect(buttons('שלח את האירוע')[0]!.disabled).toBe(false);
});

test('quick lists set up the page, and send at once where that is wanted', async () => {
  // The disabled rule comes first in the data, yet is expected last in the list.
  const rules = [command('!off', { enabled: false }), ...[...'abcdef'].map(letter => command(`!${letter}`))];
  const vip = { ...newVip(), handle: '@Noa', trigger: 'first_activity' as const };
  await open(rules.slice(0, 6), [vip]);
  expect(buttons('@Noa')).toHaveLength(1);
  await click('הודעה בצ׳אט');
  expect(buttons('@Noa')).toHaveLength(0);
  expect([...place.querySelectorAll('.quick strong')].map(each => each.textContent)).toEqual([
    '!a',
    '!b',
    '!c',
    '!d',
    '!e',
    '!off',
  ]);
  expect(place.querySelector('[type=search]')).toBeNull();
  // The seventh rule is what brings up the search field; six go without it.
  await open(rules, [vip]);
  expect(place.querySelector('[type=search]')).not.toBeNull();

  // A click on the rule itself only fills the draft, while the button beside it fills and sends at
  // once.
  await click('!b');
  expect(sent).toHaveLength(0);
  await act(async () => place.querySelectorAll<HTMLElement>('.quick .btn')[2]!.click());
  expect(sent).toMatchObject([{ type: 'chat', text: '!c' }]);
  await click('לייקים');
  await act(async () => place.querySelector<HTMLElement>('.quick .btn')!.click());
  // The 15 likes come from the first draft, and the follower role from the viewer made for the
  // VIP.
  expect(sent[1]).toMatchObject({ type: 'like', count: 15, user: { id: 'noa', follower: true } });
});

test('the viewer and the event are there again after a look at another page', async () => {
  await open();
  await click('צופה חדש');
  await click('שיתוף');
  // Takes the page down completely, so what returns must come from the edits kept under its key.
  // Only the name is compared below, as the handle is random.
  await act(async () => root.render(null));
  await open();
  await shortcut();
  expect(sent).toMatchObject([{ type: 'share', user: { name: 'צופה חדש' } }]);
});

test('gifts come cheapest first, and one that no list knows can be sent as well', async () => {
  await open([{ ...newAutomation(), trigger: 'gift_named', value: 'gift 3' }]);
  const tiles = () => [...place.querySelectorAll<HTMLElement>('.gifts-grid > button')];
  // 48 of the 60 gifts are shown. The first is Gift 59 with its price of 1 right behind the name.
  expect([tiles().length, tiles()[0]!.textContent]).toEqual([48, 'Gift 591']);
  await click('gift 3');
  await shortcut();
  const search = place.querySelector<HTMLInputElement>('[type=search]')!;
  await act(async () => {
    // React tracks the value set on the element itself and would ignore the event; the prototype's
    // setter goes round that, so the change is noticed.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(search, ' Unheard of ');
    search.dispatchEvent(new Event('input', { bubbles: true }));
  });
  expect(tiles().map(({ textContent }) => textContent)).toEqual(['שלח Unheard of']);
  await act(async () => tiles()[0]!.click());
  await shortcut();
  // Gift 3 costs 60 - 3 = 57. The unknown gift has no price of its own and keeps the 57 that was
  // in the draft.
  expect(sent).toMatchObject([
    { gift: 'Gift 3', coins: 57 },
    { gift: 'Unheard of', coins: 57 },
  ]);
});

test('without data of its own the page asks the host, each time that the streamer comes back', async () => {
  await act(async () => root.render(<Simulator />));
  await click('הודעה בצ׳אט');
  expect(buttons('!read')).toHaveLength(1);
  // Nothing tells that the overlays are closed.
  expect(buttons('העתק את הלינק לאורך')).toHaveLength(0);
  // The host now answers with another rule, and the focus event makes the page read again without
  // a new mount.
  vi.stubGlobal('fetch', async () => Response.json({ ...defaultAppData(), automations: [command('!new')] }));
  await act(async () => window.dispatchEvent(new Event('focus')));
  expect(buttons('!new')).toHaveLength(1);
});
