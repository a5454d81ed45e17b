// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import Announcements from './Announcements';
import AnnouncementsSettings from './AnnouncementsSettings';

// Replaces the stage with nothing, for these tests look only at the widget's own elements.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

/** The first message has its turn. */
const start = 1_800_000_000_000 - (1_800_000_000_000 % 27_000);
// Turns follow from the time of day, so the clock has to start at a known point of the round.
beforeEach(() => {
  vi.useFakeTimers({ now: start });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Goes in steps of at most 50 ms, each in its own `act`, so that React can render and set the next
 * timer before time moves on. 120 ms become 50, 50 and 20.
 */
const pass = (ms: number) => {
  for (let left = ms; left > 0; left -= 50) act(() => vi.advanceTimersByTime(Math.min(50, left)));
};
/**
 * Three messages of 9000 ms each make a round of 27,000 ms. The third needs a figure, which
 * `gifter` supplies.
 */
const settings = { theme: 'glass', m1: 'One', m2: 'Two', m3: 'Three {top_gifter}' };
/**
 * Gives undefined when no card is in the page, which is how the tests see a pause.
 */
const words = (page: HTMLElement) => page.querySelector('.an-words')?.textContent;
const barOf = (page: HTMLElement) =>
  page.querySelector<HTMLElement>('.time-bar')?.style.getPropertyValue('--tb-ms');
const gifter = { topGifters: [{ user: { id: 'noa', name: 'Noa', avatar: '' }, coins: 5 }] };

// The second overlay opens 12,000 ms into the round, which is 3000 ms into the second turn. Of the
// 8000 ms that a message is held 5000 are left, and its bar must start with those.
test('overlays that were opened at different times show the same message for the same rest of its time', () => {
  const first = hostView(Announcements, 'announcements', { settings, stats: gifter });
  pass(9000 + 3000);
  const second = hostView(Announcements, 'announcements', { settings, stats: gifter });
  expect([words(first.page), words(second.page), barOf(second.page)]).toEqual(['Two', 'Two', '5000ms']);
  // Now 17,900 ms into the round: the hold ended at 17,000, the way out is over too, and the third
  // turn starts only at 18,000.
  pass(5900);
  expect([words(first.page), words(second.page)]).toEqual([undefined, undefined]);
  // A glow would shine around an empty place.
  expect(first.page.querySelector('.an')).toBeNull();
  pass(200);
  expect([words(first.page), words(second.page)]).toEqual(Array(2).fill('Three Noa'));
});

test('nothing moves on while nobody can see the page, and then the message has its turn that others show', () => {
  const { page } = hostView(Announcements, 'announcements', { settings, stats: gifter });
  // happy-dom doesn't hide a page by itself, so both the property and the event that tells of its
  // change are imitated.
  const hide = (hidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden);
    act(() => document.dispatchEvent(new Event('visibilitychange')));
  };
  pass(1000);
  hide(true);
  // A hidden page must keep no timer at all, not merely ignore the ones that fire.
  expect(vi.getTimerCount()).toBe(0);
  pass(9000 + 2000);
  // By the clock it is the second message's turn, 12,000 ms into the round, but the page still
  // stands where it was hidden.
  expect(words(page)).toBe('One');
  hide(false);
  pass(1000);
  expect(words(page)).toBe('Two');
  // Gives `document.hidden` back, or later tests could find the page hidden.
  vi.restoreAllMocks();
});

test('a call shows its message at once', () => {
  const { page, show } = hostView(Announcements, 'announcements', { settings });
  expect(words(page)).toBe('One');
  pass(2000);
  // `slot` is the number in the setting's key and not a place in the list, so 2 means `m2`.
  const call = { slot: 2, at: Date.now() };
  // Whatever the widget's id is.
  const calls = new Proxy({}, { get: () => call });
  show({ games: { ...initialLiveState.games, feeds: { announcements: { calls } } } });
  // The called message gets its full 8000 ms, although the first one was 2000 ms into its turn.
  expect([words(page), barOf(page)]).toEqual(['Two', '8000ms']);
  // The stop carries the same time as the call, and a call counts only if it is later than the
  // stop. The regular turn comes back, which is still that of the first message.
  show({ stopAt: Date.now() });
  expect(words(page)).toBe('One');
});

// Without a top gifter the first message steps back, and the second is then alone, so it has no
// bar either.
test('a message waits for its figure, unless it is the only one', () => {
  const { page, show } = hostView(Announcements, 'announcements', {
    settings: { theme: 'glass', m1: '{top_gifter}!', m2: 'Two' },
  });
  expect([words(page), barOf(page)]).toEqual(['Two', undefined]);
  show({ settings: { theme: 'glass', m1: '{top_gifter}!' } });
  // With nothing else to show the message comes anyway, with a dash in place of the figure.
  expect(words(page)).toBe('—!');
  show({ settings: { theme: 'glass' } });
  expect(page.textContent).toBe('');
  // Only the preview tells the streamer to write a message; a live overlay without messages stays
  // empty.
  show({ preview: true });
  expect(words(page)).toContain('כתבו הודעה בהגדרות');
});

// Checks both sides of the limit: 120 letters are split, 121 are drawn as one text.
test('letters turn over one by one in a message that isn’t too long', () => {
  const { page, show } = hostView(Announcements, 'announcements', {
    settings: { theme: 'led', m1: 'a'.repeat(120) },
  });
  expect(page.querySelectorAll('.an-letter')).toHaveLength(120);
  show({ settings: { theme: 'led', m1: 'a'.repeat(121) } });
  expect(page.querySelectorAll('.an-letter')).toHaveLength(0);
});

test('only what is stored can be shown now', async () => {
  vi.useRealTimers();
  const data = defaultAppData();
  const asked: string[] = [];
  const panel = await hostPanel(
    props => {
      // What is stored stays at `One` while the panel edits its own copy, so the two differ from
      // the first edit on.
      const stored = { ...props.widget, settings: { m1: 'One' } };
      const [profile] = data.profiles;
      return (
        <AnnouncementsSettings
          {...props}
          data={{ ...data, profiles: [{ ...profile!, widgets: [stored] }] }}
        />
      );
    },
    'announcements',
    { m1: 'One' },
  );
  // Notes each request's body instead of sending it, so the length of `asked` tells how often a
  // message was called.
  vi.stubGlobal('fetch', async (_: string, options: RequestInit) => {
    asked.push(String(options.body));
    return Response.json({ ok: true });
  });
  await panel.press('הצג עכשיו בשידור');
  expect(asked).toHaveLength(1);
  await panel.press('לייקים');
  expect(panel.writes).toEqual(['m1=One {likes}']);
  // The edited text isn't stored yet, so pressing again must send nothing and the count stays at
  // one.
  await panel.press('הצג עכשיו בשידור');
  expect(asked).toHaveLength(1);
  await panel.press('הודעה חדשה');
  expect(panel.writes.at(-1)).toBe('m2=הודעה חדשה');
  // Who empties a message to write another one still has where to write it.
  await panel.fill('הודעה 2', '');
  await panel.fill('הודעה 2', 'Two');
  expect(panel.writes.at(-1)).toBe('m2=Two*');
  vi.unstubAllGlobals();
});
