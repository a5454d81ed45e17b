// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { ChatUser } from '@/core/model/events/events';
import { emptyLiveStats } from '@/core/model/live/stats';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { pageAudio } from '@/core/sound/pageAudio';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import FollowAlertWidget from './FollowAlertWidget';

const viewer = (name: string): ChatUser => ({ id: name, name, avatar: '' });

/**
 * Mounts one alert on fake time, with a player that makes no sound; the clean-up runs at the end
 * of the test even if it fails.
 */
function open(settings: WidgetSettings, preview = false) {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  const play = vi.spyOn(pageAudio, 'playSound').mockReturnValue();
  const page = document.createElement('div');
  const root = createRoot(page);
  onTestFinished(() => {
    act(() => root.unmount());
    vi.useRealTimers();
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });
  let props = {
    widget: { settings },
    preview,
    feed: [],
    stats: emptyLiveStats,
  } as unknown as WidgetViewProps;
  // Changes add up: a follower or a feed given once stays for later draws.
  const draw = (change: Partial<WidgetViewProps> = {}) => {
    props = { ...props, ...change };
    act(() => root.render(<FollowAlertWidget {...props} />));
    return page.textContent;
  };
  return {
    draw,
    // This is a new object and not emptyLiveStats itself, which the widget takes for stats that
    // have not come yet.
    follow: (follow: ChatUser) =>
      draw({ stats: { ...emptyLiveStats, last: { ...emptyLiveStats.last, follow } } }),
    pass: (ms: number) => act(() => vi.advanceTimersByTime(ms)),
    // One volume for each sound, so the length tells how often it played.
    sounds: () => play.mock.calls.map(([{ volume }]) => volume),
  };
}

test('thanks who follows from now on, with a sound, and a test viewer each time', () => {
  const { draw, follow, pass, sounds } = open({ message: '', sound: 'ding.mp3', volume: 0 });
  // The first follower it hears of was there before, so he is not thanked.
  expect([draw(), follow(viewer('Old'))]).toEqual(['', '']);
  expect(follow(viewer('Noa'))).toContain('Noa');
  pass(5000);
  const tester = viewer('test_viewer');
  expect(follow(tester)).toContain('test_viewer');
  const heard = (id: number) => draw({ feed: [{ id, kind: 'follow', user: tester, text: '', coins: 0 }] });
  // The same follow in the feed adds no second showing: after the default 5 seconds the page is
  // empty.
  heard(1);
  pass(5000);
  expect(draw()).toBe('');
  // Only the feed tells of this one: the last follower is the same as before, but the entry has a
  // new id.
  expect(heard(2)).toContain('test_viewer');
  // Noa, the test viewer and the test viewer again; a volume of 0 is kept and does not turn into
  // the default 0.8.
  expect(sounds()).toEqual([0, 0, 0]);
});

test('editors see a sample in silence', () => {
  const { draw, follow, sounds } = open({ sound: 'ding.mp3' }, true);
  expect(draw()).toContain('צופה לדוגמה');
  expect(draw()).toContain('תודה על המעקב!');
  follow(viewer('Old'));
  expect(follow(viewer('Noa'))).toContain('Noa');
  expect(sounds()).toEqual([]);
});
