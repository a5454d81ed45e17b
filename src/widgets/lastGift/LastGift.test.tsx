// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { emptyLiveStats } from '@/core/model/live/stats';
import { hostView } from '@/overlay/testing/hostView';
import LastGift from './LastGift';
import { emitPreview } from './previewBus';

const noa = { id: 'noa', name: 'נועה', avatar: '' };
/**
 * Counts on across all tests, so two roses with the same contents are still two different alerts.
 */
let lastId = 0;
/**
 * One cheap gift from Noa. `more` is spread last and can replace any field, but `text` doesn't
 * follow a changed gift or count.
 */
const rose = (more: Partial<LiveAlert> = {}): LiveAlert => ({
  id: ++lastId,
  kind: 'gift',
  user: noa,
  text: 'Rose ×1',
  gift: 'Rose',
  coins: 1,
  count: 1,
  ...more,
});

const played = vi.fn();
beforeEach(() => {
  vi.useFakeTimers();
  // Ties `performance.now` to the faked date, so that both clocks move together when a test passes
  // time.
  vi.spyOn(performance, 'now').mockImplementation(() => Date.now());
  // Every request fails with 404, so no test depends on the network.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  played.mockReset();
  vi.stubGlobal(
    'Audio',
    class extends EventTarget {
      volume = 1;
      constructor(readonly src: string) {
        super();
      }
      play = async () => played(this.src, this.volume);
    },
  );
});
// Undoes the fake clock, the spies and the stubbed globals, so nothing leaks into the next test.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * The async form also lets promises settle between timers, which the stubbed `fetch` and `play`
 * need.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/** The texts on the card, each once, and the count. */
const shown = (page: HTMLElement) =>
  Array.from(page.querySelectorAll('.lg-letters, .lg-count'), text => text.textContent).join(' | ');

test('what was given before it came stands still; what comes then plays, and leaves when it has to', async () => {
  const old = rose();
  const gift = { ...noa, user: noa, gift: 'Lion', text: 'Lion ×1', image: '', coins: 29_999, count: 1 };
  const stats = { last: { ...emptyLiveStats.last, gift } };
  // The rose is already in the feed at the start and must not play. The card shows the last gift
  // of the stats instead, without a burst.
  const { page, show } = hostView(LastGift, 'lastGift', { settings: { stay: false }, stats, feed: [old] });
  expect(shown(page)).toBe('המתנה האחרונה | נועה | 29,999');
  expect(page.querySelector('.lg-burst')).toBeNull();

  const combo = [rose({ count: 2, coins: 2 }), rose({ user: { ...noa, id: 'dana', name: 'Dana' } })];
  // A feed has its newest alert first, so the list is reversed: Dana stands on top, yet Noa's ×2,
  // given earlier, is played first.
  show({ feed: [...combo].reverse().concat(old) });
  expect(shown(page)).toBe('המתנה האחרונה | ×2 | נועה | 2');
  expect(page.querySelector('.lg-burst')).not.toBeNull();
  await pass(4050);
  expect(shown(page)).toBe('המתנה האחרונה | Dana | 1');
  await pass(4050);
  expect(shown(page)).toBe('המתנה האחרונה | Dana | 1');
  // With `stay` off, the last card is still there 4050 ms after it came and gone by 4450 ms.
  await pass(400);
  expect(page.textContent).toBe('');
});

test('nothing of what was stopped comes back, and the last gift stays where it is to stay', async () => {
  const { page, show } = hostView(LastGift, 'lastGift', { settings: {} });
  expect(shown(page)).toBe('המתנה האחרונה | ממתין למתנה');
  // Given in the order A, B, C and reversed to put the newest first; A is shown while the other
  // two wait.
  const feed = ['A', 'B', 'C'].map(id => rose({ user: { ...noa, id, name: id } })).reverse();
  show({ feed });
  expect(shown(page)).toBe('המתנה האחרונה | A | 1');
  // Stopping drops the queue and settles on C, the newest gift, without a burst. It must still be
  // so ten seconds later, when A and B would have had their turns.
  show({ stopAt: 5 });
  for (const ms of [0, 10_000]) {
    await pass(ms);
    expect([shown(page), page.querySelector('.lg-burst')]).toEqual(['המתנה האחרונה | C | 1', null]);
  }
  // The same stop with `stay` off leaves no card at all, not even for the gift that has just come.
  show({ settings: { stay: false }, feed: [rose(), ...feed] });
  show({ stopAt: 6 });
  await pass(1000);
  expect(page.textContent).toBe('');
});

test('after a change of scene the card is as it was, or has left meanwhile', async () => {
  let hidden = false;
  vi.spyOn(document, 'hidden', 'get').mockImplementation(() => hidden);
  const changeScene = async (ms: number) => {
    // The loop assigns the outer `hidden`, which the spied getter reads, so the page is already
    // hidden or visible when the event goes out.
    for (hidden of [true, false]) {
      act(() => void document.dispatchEvent(new Event('visibilitychange')));
      await pass(hidden ? ms : 500);
    }
  };
  // This gift of 1 coin is the last in the stats but lies under the minimum of 100, so it must not
  // take the Lion's place after the change of scene.
  const small = { ...emptyLiveStats.last, gift: { user: noa, gift: 'Rose', text: '', image: '', coins: 1 } };
  const feed = [rose({ gift: 'Lion', coins: 29_999 })];
  const { page, show } = hostView(LastGift, 'lastGift', { settings: { minCoins: 100 } });
  show({ feed, stats: { last: small as never } });
  await changeScene(12_000);
  expect(shown(page)).toContain('29,999');

  // Now the card may leave. Once it has, coming back to the scene must not bring it out again.
  show({ settings: { minCoins: 100, stay: false } });
  await pass(100);
  await pass(1000);
  expect(page.textContent).toBe('');
  await changeScene(12_000);
  expect(page.textContent).toBe('');
});

test('each card sounds once, as great gifts do, and never in editors', async () => {
  const settings = {
    sound: 'file',
    soundUrl: '/media/small.mp3',
    soundBig: '/media/big.mp3',
    soundFrom: '2',
    vol: 50,
  };
  const feed = [rose({ coins: 30 })];
  const { show } = hostView(LastGift, 'lastGift', { settings });
  show({ feed });
  // This gift waits behind the first. No time passes before the next one, so its sound isn't
  // expected below.
  show({ feed: [rose({ coins: 30 }), ...feed] });
  // The great gift comes ahead of the one that waits and plays the big sound.
  show({ feed: [rose({ coins: 5000, gift: 'Lion' }), ...feed] });
  await pass(0);
  // As a preview the widget stays silent, however dear the gift.
  show({ preview: true, feed: [rose({ coins: 9000, gift: 'Lion' }), ...feed] });
  await pass(0);
  // The volume setting of 50 reaches the player as 0.5.
  expect(played.mock.calls).toEqual([
    ['/media/small.mp3', 0.5],
    ['/media/big.mp3', 0.5],
  ]);
});

test('a gift that was tried out on air gives its place back when its test is over', async () => {
  const gift = { ...noa, user: noa, gift: 'Lion', text: 'Lion ×1', image: '', coins: 500, count: 1 };
  const stats = { last: { ...emptyLiveStats.last, gift } };
  const old = rose();
  const { page, show } = hostView(LastGift, 'lastGift', { stats, feed: [old] });
  // The test gift appears only in the feed; the stats keep the real Lion of 500 coins as the last
  // gift.
  show({ feed: [rose({ user: { id: 'test_viewer', name: 'Test', avatar: '' }, coins: 7 }), old] });
  expect(shown(page)).toBe('המתנה האחרונה | Test | 7');
  await pass(30_000);
  expect(shown(page)).toBe('המתנה האחרונה | Test | 7');
  // The test is over when its alert leaves the feed, and the card goes back to what the stats
  // hold.
  show({ feed: [old] });
  expect(shown(page)).toBe('המתנה האחרונה | נועה | 500');
});

test('the first gift of each stream is heard', async () => {
  const { show } = hostView(LastGift, 'lastGift', { settings: { sound: 'file', soundUrl: '/small.mp3' } });
  for (const stream of [1, 2]) {
    // An empty feed marks the start of a stream. The gift after it counts as new, unlike one that
    // is there when the widget first appears.
    show({ feed: [] });
    show({ feed: [rose()] });
    await pass(0);
    expect(played).toHaveBeenCalledTimes(stream);
  }
});

test('a greater gift comes at once and shakes anew, and what waited is heard after it', async () => {
  const settings = { sound: 'file', soundUrl: '/small.mp3', soundBig: '/big.mp3', holdSec: 2 };
  const { page, show } = hostView(LastGift, 'lastGift', { settings });
  // The value switches between 'a' and 'b', so a second great gift changes the attribute even if
  // the card is still shaking from the first.
  const shake = () => page.querySelector<HTMLElement>('.lg-body')?.dataset.shake;
  const feed = [rose({ gift: 'Galaxy', coins: 1000 })];
  // Passes a copy, because `feed` is changed in place below and the widget's earlier feed must
  // keep its contents.
  show({ feed: [...feed] });
  const first = shake();
  feed.unshift(rose());
  show({ feed: [...feed] });
  feed.unshift(rose({ gift: 'Lion', coins: 29_999 }));
  show({ feed: [...feed] });
  expect(shown(page)).toContain('29,999');
  // Compares without regard to order: it matters only that the two differ, not which comes first.
  expect([first, shake()]).toEqual(expect.arrayContaining(['a', 'b']));
  // The Lion has had its turn, and the rose that was waiting follows.
  await pass(4000);
  expect(shown(page)).toBe('המתנה האחרונה | נועה | 1');
  // It was given before the great one, which stands there again without its celebration.
  await pass(8000);
  expect(shown(page)).toContain('29,999');
  expect(page.querySelector('.lg-burst')).toBeNull();
  // Three sounds for three gifts: Galaxy, Lion and rose. The Lion's return at the end adds none.
  expect(played.mock.calls.map(([url]) => url)).toEqual(['/big.mp3', '/big.mp3', '/small.mp3']);
});

test('an editor plays samples until something real comes, and the tests that its panel asks for', async () => {
  // The samples ignore the minimum: the first is worth 1,000 coins although the setting asks for
  // 5,000.
  const { page, show } = hostView(LastGift, 'lastGift', { settings: { minCoins: 5000 }, preview: true });
  expect(shown(page)).toContain('דנה | 1,000');
  await pass(4600);
  expect(shown(page)).toContain('עומר | 29,999');

  // A real gift ends the samples. It still stands a minute later, long after the next sample would
  // have come.
  show({ settings: {}, feed: [rose({ coins: 40_000 })] });
  expect(shown(page)).toContain('נועה | 40,000');
  await pass(60_000);
  expect(shown(page)).toContain('נועה | 40,000');

  // A preview is addressed by widget id, so one sent to another id leaves this card as it is.
  const id = 'another';
  act(() => emitPreview(id, 'big'));
  await pass(200);
  expect(shown(page)).toContain('נועה | 40,000');
});
