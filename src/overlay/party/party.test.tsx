// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { bingoThemes } from '@/games/bingo/themes';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { clockText } from '../time/clockText';
import { confettiRain } from './confettiRain';
import { playLook } from './themes';
import { useCountdown } from './useCountdown';
import { type PartyGame, usePartyOverlay } from './usePartyOverlay';

interface Round {
  text: string;
  status: 'running' | 'over' | 'idle';
  endsAt: number;
}

const game: PartyGame<Round> = {
  themes: bingoThemes,
  transition: { in: 'dropBounce', out: 'fadeScaleOut' },
  active: ({ status }) => status === 'running',
  // An idle round reports no end whatever its `endsAt`, so outside an editor it is drawn only with
  // `showIdle`.
  endedAt: ({ status, endsAt }) => (status === 'over' ? endsAt : 0),
};
/**
 * The text carries the elapsed time, so that a test can read from the page which step of the demo
 * was drawn.
 */
const sample = (elapsed: number, start: number): Round => ({
  text: `sample ${elapsed}`,
  status: 'running',
  endsAt: start + 10_000,
});

const start = 1_000_000;
let root: Root;
/** What each drawing has shown. */
let drawn: string[];
let props: { live?: Round | null; settings?: WidgetSettings } & Partial<WidgetViewProps>;

function Overlay({ live, settings = {}, ...view }: typeof props) {
  const [widget] = [{ ...newWidget('guessNumber'), settings }];
  const scene = usePartyOverlay(game, { widget, preview: false, ...view }, live, sample);
  // Only a live scene ticks. A still sample counts from its `stillAt`, a demo from the moment it
  // is drawn.
  const left = useCountdown(scene?.state.endsAt ?? 0, scene !== null && !scene.sample, scene?.stillAt);
  const text = scene && `${scene.state.text}, ${clockText(left)}`;
  // Empty drawings are noted, too. A text that flashes up for one drawing is gone from the page by
  // the time a test looks, but not from this list.
  drawn.push(text ?? '');
  return scene && <p {...scene.root}>{text}</p>;
}

const draw = (change: typeof props) => {
  // Properties add up from call to call: a later `draw({ demoAt })` keeps the live round given
  // before.
  props = { ...props, ...change };
  return act(() => root.render(<Overlay {...props} />));
};
/** In steps, for a timer may start another one only once React has drawn. */
function pass(ms: number) {
  for (let left = ms; left > 0; left -= 50) act(() => vi.advanceTimersByTime(Math.min(50, left)));
}
const seen = () => document.body.textContent;
const round = (change: Partial<Round> = {}): Round => ({
  text: 'live',
  status: 'running',
  endsAt: start + 60_000,
  ...change,
});

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // This sets `Date.now()` as well, so ends and demo times can be written as distances from
  // `start`.
  vi.useFakeTimers({ now: start });
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
  drawn = [];
  props = {};
});
afterEach(() => {
  act(() => root.unmount());
  // Counted after unmounting, so a timer found here is one that a hook failed to clear, and before
  // the real timers return.
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a game is shown while it runs, its result for a while, and then it takes its leave', () => {
  draw({ live: null });
  expect(seen()).toBe('');
  draw({ live: round() });
  pass(2050);
  // 57,950 ms are left, and the clock rounds up.
  expect(seen()).toBe('live, 58');
  draw({ live: round({ text: 'won', status: 'over', endsAt: start + 2000 }) });
  // The usual 15 seconds count from the round's end, not from this drawing: they are up at start +
  // 17,000, and the clock now goes to start + 17,050.
  pass(15_000);
  expect(seen()).toBe('won, 0');
  // The exit plays with what was there last, and then the page is empty and at rest.
  pass(100);
  expect(document.querySelector('p')?.dataset.tr).toBe('fadeScaleOut');
  expect(seen()).toBe('won, 0');
  pass(400);
  expect(seen()).toBe('');
  expect(vi.getTimerCount()).toBe(0);
});

// The first row's 15 seconds are used up at `start`, before the round arrives. With `hideAfter` 0
// there is no time to reach, so even an end at 1 stays.
test.each<[string, Partial<Round>, WidgetSettings, string]>([
  ['a result from long ago', { status: 'over', endsAt: start - 15_000 }, {}, ''],
  ['one that stays until the next round', { status: 'over', endsAt: 1 }, { hideAfter: 0 }, 'live, 0'],
  ['an idle game', { status: 'idle', endsAt: 0 }, { hideAfter: 0 }, ''],
  ['an idle game that always shows', { status: 'idle', endsAt: 0 }, { showIdle: true }, 'live, 0'],
])('an overlay opened late shows %s only where it should', (_, change, settings, text) => {
  draw({ live: undefined, settings });
  // The state comes a while after the page: not even one drawing may show what is over.
  pass(5000);
  draw({ live: round(change) });
  pass(1000);
  expect([...new Set(drawn)].filter(Boolean)).toEqual(text ? [text] : []);
});

test('a demo plays over a live game for twelve seconds, begins anew when asked again, and ends with a stop', () => {
  // Exactly twelve seconds ago is already too late, for a demo plays only while less than that has
  // passed.
  draw({ live: round(), demoAt: start - 12_000 });
  expect(seen()).toBe('live, 1:00');
  draw({ demoAt: start });
  pass(1000);
  expect(seen()).toBe('sample 1000, 9');
  draw({ demoAt: start + 1000 });
  pass(11_950);
  // The demo clock moves in steps of 250 ms, so after 11,950 ms it stands at 11,750. The sample's
  // own ten seconds have run out by then, but the demo goes on to the twelfth.
  expect(seen()).toBe('sample 11750, 0');
  pass(300);
  expect(seen()).toMatch(/^live/);
  draw({ demoAt: Date.now() });
  pass(500);
  expect(seen()).toMatch(/^sample/);
  // `demoAt` is still set and only 500 ms old: the later `stopAt` alone ends the demo.
  draw({ stopAt: Date.now() });
  expect(seen()).toMatch(/^live/);
  draw({ live: null });
});

test('editors show a still sample, or what is left of a real game', () => {
  draw({ preview: true });
  pass(60_000);
  const before = drawn.length;
  pass(60_000);
  // The still shows the script at 5600 ms, with 4400 of its 10,000 left, which rounds up to 5. The
  // equal counts mean that a whole minute caused no new drawing.
  expect([seen(), drawn.length]).toEqual(['sample 5600, 5', before]);
  // In an editor a result stays however long ago it ended.
  draw({ live: round({ status: 'over', endsAt: 1 }) });
  expect(seen()).toBe('live, 0');
});

test('settings are read leniently', () => {
  const look = (settings: WidgetSettings) => playLook({ kind: 'guessNumber', settings }, bingoThemes());
  expect(look({})).toMatchObject({ theme: { id: 'neon' }, accent: '#2ef2c8', hideAfter: 15, scale: 1 });
  // The switches compare strictly: only `true` turns `showIdle` on and only `false` turns
  // `showHint` off, so neither the string nor the 0 changes anything.
  expect(look({ theme: 'gone', accent: 'red', textScale: 'x', showIdle: 'true', showHint: 0 })).toMatchObject(
    {
      theme: { id: 'neon' },
      accent: '#2ef2c8',
      scale: 1,
      showIdle: false,
      showHint: true,
    },
  );
  expect(look({ theme: 'paper', hideAfter: 900, textScale: 40, confetti: false })).toMatchObject({
    accent: '#e0313b',
    hideAfter: 600,
    scale: 0.7,
    confetti: false,
  });
});

test('clocks round up to whole seconds', () => {
  // 59,001 is the edge: one millisecond above 59 seconds rounds up to 60 and changes the form to
  // minutes.
  const times = [0, 1, 45_000, 59_000, 59_001, 65_000, 600_000];
  expect(times.map(clockText)).toEqual(['0', '1', '45', '59', '1:00', '1:05', '10:00']);
});

test('a burst of confetti is the same on every overlay', () => {
  const burst = confettiRain('1-won');
  expect(burst).toHaveLength(26);
  // Worked out with whole numbers of any length.
  const near = (value: number) => expect.closeTo(value, 5);
  // All pieces share one sequence and take seven numbers each, so the second piece fits only if
  // the first took exactly seven, in the same order.
  expect(burst.slice(0, 2)).toMatchObject([
    {
      left: near(21.066833),
      delay: near(0.327962),
      spin: near(-95.001333),
      width: near(4.069353),
      round: true,
    },
    { left: near(78.717422), drift: near(-13.044032), duration: near(1.205518), round: false },
  ]);
});
