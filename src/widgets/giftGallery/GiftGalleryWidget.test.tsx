// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GalleryGift } from '@/core/model/gifts/gallery';
import { weekMs, weekStartUtc } from '@/core/model/gifts/giftGoals';
import { hostView } from '@/overlay/testing/hostView';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import GiftGalleryWidget from './GiftGalleryWidget';
import { galleryTestBurst } from './testBurst';

/**
 * Months count from zero in `Date.UTC`, so 2 is March. A fixed week keeps the tests independent of
 * the day they run on.
 */
const monday = weekStartUtc(Date.UTC(2026, 2, 4));

beforeEach(() => {
  // The clock starts in the middle of the week, so no test reaches its end unless it passes half a
  // week on purpose.
  vi.useFakeTimers({ now: monday + weekMs / 2 });
  // Requests stay pending for good, so no answer can change the widget between two steps.
  vi.stubGlobal('fetch', () => new Promise(() => {}));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The async advance lets promises settle between timers, and `act` has React apply the updates
 * before the next `expect`.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * The setting holds the gallery as JSON text, not as a list.
 */
const goals = (list: Record<string, number>) =>
  JSON.stringify(Object.entries(list).map(([gift, goal]) => ({ gift, goal })));
/**
 * With the order 'custom' the turns follow this list: Rose, Lion, GG.
 */
const manual = { source: 'manual', gallery: goals({ Rose: 12, Lion: 2, GG: 5 }), order: 'custom' };

/**
 * Each gift has one leader, whose count is measured against the goal: Rose at 12 is lit with the
 * goals of `manual`, at 11 it isn't.
 */
function weekOf(sent: Record<string, [viewer: string, count: number]>, periodStart = monday) {
  const gifts = Object.entries(sent).map(([gift, [name, count]]): [string, GalleryGift] => [
    gift.toLowerCase(),
    { gift, coins: 10, leaders: [{ user: { id: name, name, avatar: '' }, count, at: 1 }] },
  ]);
  const periodEnd = periodStart + weekMs;
  return {
    gallery: {
      periodStart,
      periodEnd,
      gifts: Object.fromEntries(gifts),
      completeAt: 0,
      tiktokSignals: false,
    },
  };
}

/**
 * The fixed id lets `galleryTestBurst('gallery')` reach this widget, while 'another' passes it by.
 */
const Gallery = (props: WidgetViewProps) => (
  <GiftGalleryWidget {...props} widget={{ ...props.widget, id: 'gallery' }} />
);
const open = (settings: object, stats: object, more = {}) =>
  hostView(Gallery, 'giftGallery', { settings: { ...settings }, stats, ...more });
/**
 * Null means that no element matches, which is how the tests see that a bump has gone.
 */
const text = (page: HTMLElement, selector: string) => page.querySelector(selector)?.textContent ?? null;
const shown = (page: HTMLElement) => text(page, '.gg-name');
const mode = (page: HTMLElement) => page.querySelector<HTMLElement>('.gg')?.dataset.mode;

// The steps build on one mounted widget. An empty list of gifts asks the editor to choose some,
// while a manual source without a list falls back to nine.
test('shows nothing on the stream until there are gifts, or while TikTok’s gallery isn’t there', () => {
  const { page, show } = open({}, weekOf({}));
  expect(page.textContent).toBe('');
  show({ preview: true });
  expect(page.textContent).toContain('עוד לא בשידור');
  show({ settings: { source: 'manual', gallery: '[]' } });
  expect(page.textContent).toContain('בחרו מתנות');
  show({ preview: false });
  expect(page.textContent).toBe('');
  show({ settings: { source: 'manual' } });
  expect(text(page, '.gg-counter')).toBe('0/9');
});

test('the gifts take turns, and one that is sent comes to the front for a whole turn', async () => {
  const { page, show } = open(manual, weekOf({}));
  const names = [shown(page)];
  for (let i = 0; i < 4; i++) {
    await pass(5000);
    names.push(shown(page));
  }
  // One look at once and four more at five-second steps: after GG the round is back at the Rose.
  expect(names).toEqual(['ורד', 'ורד', 'אריה', 'GG', 'ורד']);
  await pass(4000);
  // GG comes to the front out of turn; 3 of 5 leaves the 2 that the call to action names.
  show({ stats: weekOf({ GG: ['noa', 3] }) });
  expect([shown(page), text(page, '.gg-bump')]).toEqual(['GG', '+3']);
  expect(text(page, '.gg-cta')).toBe('עוד 2 × \u2068GG\u2069 ומדליקים!');
  // After 4.9 seconds GG still stands, though its +3 is gone; 0.2 seconds later the next turn
  // begins.
  await pass(4900);
  expect([shown(page), text(page, '.gg-bump')]).toEqual(['GG', null]);
  await pass(200);
  expect(shown(page)).toBe('ורד');

  // While gifts rain down, each stays long enough to be seen.
  show({ stats: weekOf({ GG: ['noa', 4] }) });
  await pass(300);
  // Lion comes 0.3 seconds after GG and has to wait; a second later it is shown with its own bump.
  show({ stats: weekOf({ GG: ['noa', 4], Lion: ['dan', 1] }) });
  expect(shown(page)).toBe('GG');
  await pass(1000);
  expect([shown(page), text(page, '.gg-bump')]).toEqual(['אריה', '+1']);
});

test('celebrates each gift that is lit, one after another, and then goes on', async () => {
  const { page, show } = open(manual, weekOf({ Rose: ['noa', 11], Lion: ['noa', 1] }));
  // One update lights two gifts, Rose with 12 of 12 and Lion with 2 of 2, so the second party has
  // to wait for the first.
  show({ stats: weekOf({ Rose: ['noa', 12], Lion: ['dan', 2] }) });
  expect([mode(page), shown(page)]).toEqual(['party', 'ורד']);
  await pass(6000);
  expect([mode(page), shown(page)]).toEqual(['party', 'אריה']);
  await pass(6000);
  expect([mode(page), shown(page)]).toEqual(['cycle', 'GG']);

  // The last gift is lit in the same update that turns celebrations off: no party, yet the title
  // tells that the gallery is complete.
  show({
    stats: weekOf({ Rose: ['noa', 12], Lion: ['dan', 2], GG: ['dan', 5] }),
    settings: { ...manual, celebrate: false },
  });
  expect(mode(page)).toBe('cycle');
  expect(text(page, '.gg-title')).toBe('הגלריה הושלמה!');
});

test('a new week begins empty and without a celebration', async () => {
  const { page, show } = open(manual, weekOf({ Rose: ['noa', 12] }));
  expect(text(page, '.gg-counter')).toBe('1/3');
  // This leads 100 ms into the next week. No new stats come, so the counter empties by the clock
  // alone.
  await pass(weekMs / 2 + 100);
  expect(text(page, '.gg-counter')).toBe('0/3');
  show({ stats: weekOf({ Lion: ['noa', 2] }, monday + weekMs) });
  expect([text(page, '.gg-counter'), mode(page)]).toEqual(['1/3', 'cycle']);
});

test('a test lights the gift that is shown, with its celebration, and leaves no trace', async () => {
  const { page, show } = open(manual, weekOf({ Rose: ['noa', 3] }));
  act(() => galleryTestBurst('another'));
  await pass(700);
  expect(text(page, '.gg-progress')).toBe('3 / 12');
  act(() => galleryTestBurst('gallery'));
  // The first step of the test takes the Rose from 3 to 5, and four steps later it is lit.
  await pass(660);
  expect(text(page, '.gg-progress')).toContain('5 / 12');
  await pass(4 * 650);
  expect([mode(page), text(page, '.gg-holder-words')]).toEqual(['party', 'הדליק/הצופה לבדיקה']);
  await pass(6000 + 1500);
  expect([mode(page), text(page, '.gg-counter')]).toEqual(['cycle', '0/3']);

  // `demoAt` starts a test as well. `stopAt` ends it before the gift is lit, so no party follows.
  show({ demoAt: Date.now() });
  await pass(700);
  expect(text(page, '.gg-counter')).toBe('0/3');
  show({ stopAt: Date.now() });
  await pass(5000);
  expect([mode(page), text(page, '.gg-counter')]).toEqual(['cycle', '0/3']);
});

test('all gifts pass by in a row, and begin anew behind the last one', async () => {
  const gallery = goals(Object.fromEntries(['Rose', 'GG', 'Lion', 'Corgi', 'Galaxy'].map(name => [name, 5])));
  const { page, show } = open({ ...manual, theme: 'strip', gallery, cycleSec: 2 }, weekOf({}));
  const track = page.querySelector<HTMLElement>('.gg-track')!;
  const place = () => track.style.getPropertyValue('--place');
  // Five gifts make ten items: the row is drawn twice, so that the first gift follows the last.
  expect(page.querySelectorAll('.gg-item')).toHaveLength(10);
  // At two seconds a gift, ten seconds move the track five places, to the start of the second set.
  await pass(10_000);
  expect(place()).toBe('5');
  // The end of the slide is sent by hand. The track then goes from place 5 to 0, where the same
  // gift stands, and `jumps` marks it for a moment.
  act(() => {
    track.dispatchEvent(new Event('transitionend', { bubbles: true }));
  });
  expect([place(), 'jumps' in track.dataset]).toEqual(['0', true]);
  await pass(100);
  expect('jumps' in track.dataset).toBe(false);
  // Three gifts are drawn once, and the track stays where it is.
  show({ settings: { ...manual, theme: 'strip' } });
  await pass(4000);
  expect([page.querySelectorAll('.gg-item').length, place()]).toEqual([3, '0']);
});
