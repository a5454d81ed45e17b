// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { pageAudio } from '@/core/sound/pageAudio';
import { hostView } from '@/overlay/testing/hostView';
import { sampleBox } from './samples';
import TreasureBoxWidget from './TreasureBoxWidget';

/**
 * The faked clock starts here and the drop times are counted back from it, so no reading depends
 * on the real date.
 */
const start = 1_800_000_000_000;
// The sound is replaced by a spy that does nothing, which lets a test count how often it was asked
// for.
beforeEach(() => {
  vi.useFakeTimers({ now: start });
  vi.spyOn(pageAudio, 'playSound').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** And a moment more: the digits change just after a second is over. */
const pass = (seconds: number) => {
  // Goes in steps of 100 ms, each in its own act, so that React can render and set the next timer
  // before time moves on. pass(0.7) makes seven steps.
  for (let left = 10 * seconds; left > 0; left--) act(() => vi.advanceTimersByTime(100));
  act(() => vi.advanceTimersByTime(10));
};
/**
 * Ids run from 1 in the order of the arguments, whatever the ages are; a negative age puts the
 * drop after the start.
 */
const dropped = (...secondsAgo: number[]) => ({
  games: {
    ...initialLiveState.games,
    moments: { treasureBox: { boxes: secondsAgo.map((ago, i) => sampleBox(i + 1, start - ago * 1000)) } },
  },
});
/**
 * An entry is undefined when its element isn't there, as with the badge when no other chest is on.
 */
const seen = (page: HTMLElement) => [
  page.querySelector('.trb-clock')?.textContent,
  page.querySelector('.trb-others')?.textContent,
];

test('the newest chest is shown until it has been open for a while, with the number of the others', () => {
  const { page, show } = hostView(TreasureBoxWidget, 'treasureBox', { ...dropped(200), settings: {} });
  // A chest lasts 180 seconds plus 8 of being open, so one from 200 seconds ago has already gone.
  expect(page.textContent).toBe('');
  show(dropped(60, 90));
  expect(seen(page)).toEqual(['02:00', '+1']);
  show({ settings: { countdown: 240 } });
  expect(seen(page)).toEqual(['03:00', '+1']);
  show({ settings: {} });
  pass(99);
  // The newer chest is now 159 seconds old and has 21 left. The older one is 189, past its 188, so
  // the badge is gone.
  expect(seen(page)).toEqual(['00:21', undefined]);
  pass(21);
  expect([seen(page)[0], page.querySelector('[data-open]')]).toEqual(['פתוח!', expect.anything()]);
  pass(7);
  expect(page.querySelector('.trb')).not.toBeNull();
  pass(2);
  expect(page.textContent).toBe('');
  // With the last chest gone, no timer may be left running.
  expect(vi.getTimerCount()).toBe(0);
});

test('a demo opens after ten seconds, whatever the countdown is, and sounds once', () => {
  const settings = { countdown: 300, sound: '/media/ding.mp3', showText: false, showCoins: false };
  const { page, show } = hostView(TreasureBoxWidget, 'treasureBox', { settings });
  show({ demoAt: 1 });
  // With text and coins switched off, only the name and the clock remain.
  expect(page.textContent).toBe('דדנה00:10');
  pass(10);
  expect(seen(page)[0]).toBe('פתוח!');
  pass(9);
  expect(page.textContent).toBe('');
  expect(pageAudio.playSound).toHaveBeenCalledTimes(1);
  show({ demoAt: 2, ...dropped(0) });
  // The demo was dropped later than the real chest, so it is the one on screen and the other is
  // only counted.
  expect(seen(page)).toEqual(['00:10', '+1']);
  // Viewers can still open the other one; it has been heard.
  show({ stopAt: Date.now() });
  pass(1);
  // Of the 300 seconds, about 20 have passed since the drop at the start, which leaves 4:40.
  expect(seen(page)).toEqual(['04:40', undefined]);
  expect(pageAudio.playSound).toHaveBeenCalledTimes(3);
});

test('a demo counts down on time also while another chest is on', () => {
  const { page, show } = hostView(TreasureBoxWidget, 'treasureBox', { ...dropped(60), settings: {} });
  // Puts the demo's seconds out of step with those of the other chest, so a clock that ticked for
  // only one of them would show the other late.
  pass(0.7);
  show({ demoAt: 1 });
  expect(seen(page)).toEqual(['00:10', '+1']);
  pass(1);
  expect(seen(page)[0]).toBe('00:09');
  pass(9);
  expect(seen(page)[0]).toBe('פתוח!');
  pass(8);
  // By now the chest is 78.74 seconds old with 101.26 left, shown as 01:42; the next 0.31 seconds
  // take it below 101.
  expect(seen(page)).toEqual(['01:42', undefined]);
  pass(0.3);
  expect(seen(page)[0]).toBe('01:41');
});

test('a chest that came and went while the page was hidden doesn’t show up afterwards', () => {
  const hidden = vi.spyOn(document, 'hidden', 'get');
  const turn = (away: boolean) => {
    hidden.mockReturnValue(away);
    // Changing the getter alone tells nobody; listeners learn of it by this event.
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  const { page, show } = hostView(TreasureBoxWidget, 'treasureBox', { settings: {} });
  turn(true);
  pass(60);
  // Dropped 60 seconds after the start, which is just about now, so nearly the whole countdown is
  // left.
  show(dropped(-60));
  expect(seen(page)[0]).toBe('03:00');
  // Longer than the 188 seconds a chest lasts, so its end passes while the page is hidden and it
  // must not come back for a leaving transition.
  pass(200);
  turn(false);
  expect(page.textContent).toBe('');
});

test('an editor sees a chest that was dropped 96 seconds ago', () => {
  const { page, show } = hostView(TreasureBoxWidget, 'treasureBox', { preview: true, settings: {} });
  expect(seen(page)[0]).toBe('01:24');
  pass(5);
  show({ settings: { countdown: 60 } });
  // 60 seconds less the sample's age of 96 would be negative, so the time left is held at one
  // second and the sample stays closed.
  expect(seen(page)[0]).toBe('00:01');
});
