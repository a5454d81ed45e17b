// @vitest-environment happy-dom
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { ChatPin } from '@/core/model/chat/chatPin';
import { emptyLiveStats } from '@/core/model/live/stats';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostView } from '@/overlay/testing/hostView';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import ChatWidget from './ChatWidget';

/**
 * One viewer speaks and gives throughout, so the tests differ in settings, time and room alone.
 */
const user = { id: 'noa', name: 'Noa', avatar: '' };
const chat = [{ id: 1, user, text: 'hello' }];

/**
 * The widget's visible words for the given settings. Rendering to static markup runs no effects,
 * so no font is loaded and no room is measured. Tags become spaces before these are collapsed, or
 * the words of neighbouring elements would run together.
 */
function words(
  settings: WidgetSettings,
  { pin = null, ...more }: Partial<WidgetViewProps> & { pin?: ChatPin | null } = {},
) {
  const props = {
    widget: { id: 'chat', kind: 'chat', name: '', settings },
    stats: emptyLiveStats,
    games: { ...initialLiveState.games, feeds: { chatPin: { pin } } },
    feed: [],
    preview: false,
    sample: false,
    ...more,
  } as unknown as WidgetViewProps;
  return renderToStaticMarkup(<ChatWidget {...props} />)
    .replace(/<[^>]+>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
}

test('shows nothing on air until somebody writes, and samples in editors', () => {
  expect(words({})).toBe('');
  expect(words({ pinned: '  ' })).toBe('');
  expect(words({}, { stats: { ...emptyLiveStats, chat } })).toContain('hello');
  // The blocked word is part of the sample, which is shown all the same: samples skip the
  // streamer's own lists of words and names. Below, one real message is enough to replace them.
  expect(words({ words: 'בא' }, { preview: true })).toContain('מי בא לקרב?');
  expect(words({ hideCommands: false }, { preview: true, stats: { ...emptyLiveStats, chat } })).not.toContain(
    'מי בא',
  );
});

test('what is pinned during the stream comes before the own message, until its time is over', () => {
  const stats = { ...emptyLiveStats, likes: 12_300 };
  const pin = { text: 'Be kind', user: { name: 'Mod' }, until: Date.now() + 60_000 };
  // Marks such as `[b]` leave no trace in the text, and 12,300 likes are shortened to 12.3K.
  expect(words({ pinned: '[b]{likes}[/b] likes' }, { stats })).toBe('📌 12.3K likes');
  expect(words({ pinned: 'Rules' }, { pin })).toBe('📌 Mod Be kind');
  // A pin whose end lies one millisecond back no longer counts, and the streamer's own message
  // returns.
  expect(words({ pinned: 'Rules' }, { pin: { ...pin, until: Date.now() - 1 } })).toBe('📌 Rules');
});

test('a great gift outlives the feed, but not the stream in which it was given', () => {
  const gift = { id: 7, kind: 'gift', user, text: 'Lion ×1', coins: 29_999, count: 1 } as const;
  const { page, show } = hostView(ChatWidget, 'chat', {
    settings: { design: 'neon' },
    stats: { startedAt: 1000, chat },
    feed: [gift],
  });
  // The new feed lacks gift 7 and brings one of a single coin, so 29,999 can only come from what
  // `useBigGifts` has kept.
  show({ feed: [{ ...gift, id: 8, coins: 1 }] });
  expect(page.textContent).toContain('29,999');
  // Another `startedAt` means another stream. The whole text is compared, so any rest of the old
  // gift would show.
  show({ stats: { startedAt: 2000, chat: [{ id: 9, user, text: 'morning' }] }, feed: [] });
  expect(page.textContent).toBe('NNoamorning');
});

test('draws as many lines as have room, and a few more', () => {
  const many = Array.from({ length: 12 }, (_, at) => ({ id: 12 - at, user, text: `line ${12 - at}` }));
  const drawn = (room: number) => {
    // Stands in for the columns of a real layout: the first `room` rows lie at 0 and later ones at
    // 2000, which is how `ChatLines` notices that the oldest has no room. It must be in place
    // before the widget is mounted, since the measuring happens right then.
    const placeOf = vi.spyOn(HTMLElement.prototype, 'offsetLeft', 'get').mockImplementation(function (
      this: HTMLElement,
    ) {
      return Array.from(this.parentElement!.children).indexOf(this) < room ? 0 : 2000;
    });
    const { page } = hostView(ChatWidget, 'chat', { settings: { lines: 12 }, stats: { chat: many } });
    placeOf.mockRestore();
    return page.querySelectorAll('.ch-row').length;
  };
  // Lines come in fours while the last one drawn still fits. With room for 2 the fourth does not,
  // so 4 stay; with room for 4 or 7 the fourth fits but the eighth does not, which makes 8; with
  // room for 20 it goes on until all 12 are drawn.
  expect([2, 4, 7, 20].map(drawn)).toEqual([4, 8, 8, 12]);
});

test('old lines come without an entrance once there is room for them', () => {
  const lines = Array.from({ length: 8 }, (_, at) => ({ id: 8 - at, user, text: `line ${8 - at}` }));
  let room = 2;
  const place = vi.spyOn(HTMLElement.prototype, 'offsetLeft', 'get').mockImplementation(function (
    this: HTMLElement,
  ) {
    return Array.from(this.parentElement!.children).indexOf(this) < room ? 0 : 2000;
  });
  // The clock is held by hand, so that four seconds pass between the first drawing and the one
  // with more room.
  const now = vi.spyOn(performance, 'now').mockReturnValue(1000);
  const { page, show } = hostView(ChatWidget, 'chat', { settings: { lines: 8 }, stats: { chat: lines } });
  now.mockReturnValue(5000);
  room = 8;
  // Changed settings make the lines draw anew and measure again. The fourth now fits, four older
  // ones join, and these alone are marked as hurried.
  show({ settings: { lines: 8, size: 12 } });
  const hurried = Array.from(page.querySelectorAll<HTMLElement>('.ch-row'), row => 'hurried' in row.dataset);
  expect(hurried).toEqual([false, false, false, false, true, true, true, true]);
  place.mockRestore();
  now.mockRestore();
});
