// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type MediaFx, mediaFxDefaults } from '@/core/model/automations/screenLooks';
import { tellPageAway } from '@/core/time/pageHidden';
import { PlayMedia } from './PlayMedia';
import { chromaKeyMatrix, focusMaskMatrix, frameThickness, hueOfColor, mediaFxStyle } from './rules';

const colors = { black: [0, 0, 0], white: [1, 1, 1], green: [0, 1, 0], blue: [0, 0, 1], red: [1, 0, 0] };

/** What the last row of a colour matrix makes of a colour, as browsers hold it. */
function alphaOf(matrix: string, color: keyof typeof colors): number {
  // Four rows of five numbers make 20, so the alpha row starts at 15. Its skipped fourth number is
  // the share of the source's own alpha.
  const [red = 0, green = 0, blue = 0, , constant = 0] = matrix.split(/\s+/).slice(15).map(Number);
  const [r = 0, g = 0, b = 0] = colors[color];
  // Without the clamp, green under its own key at strength 50 would give 1 - 7 = -6 instead of 0.
  return Math.min(1, Math.max(0, red * r + green * g + blue * b + constant));
}

test.each([
  ['black', ['white', 'green', 'red']],
  ['white', ['black']],
  ['green', ['white', 'black', 'red', 'blue']],
  ['blue', ['white', 'black', 'red', 'green']],
] as const)('a background in %s vanishes, and the rest stays', (key, kept) => {
  for (const keyStrength of [50, 100]) {
    const matrix = chromaKeyMatrix({ key, keyStrength })!;
    // Two blanks part the rows and one parts the numbers, so this also checks the spacing.
    expect(matrix.split('  ').map(row => row.split(' ').length)).toEqual([5, 5, 5, 5]);
    expect(alphaOf(matrix, key)).toBe(0);
    // The colour's name is compared along with the result so that a failure tells which colour was
    // lost.
    for (const color of kept) expect([color, alphaOf(matrix, color) > 0.6]).toEqual([color, true]);
  }
  // Strength 50 gives a steepness of 2 + 10 * 0.5 = 7. Green takes all of it away, red and blue
  // each add half, and the constant 1 keeps black and greys opaque.
  expect(chromaKeyMatrix({ key: 'green', keyStrength: 50 })).toMatch(/ {2}3.5 -7 3.5 0 1$/);
});

test('only what differs from the file becomes a style', () => {
  const styleOf = (changes: Partial<MediaFx>) => mediaFxStyle('fx-1', { ...mediaFxDefaults, ...changes });
  // These three matter only while a key, the focus or a glow is on, so alone they change nothing.
  expect(styleOf({ keyStrength: 90, focusRest: 0, glowColor: '#ffffff' })).toEqual({});
  expect(styleOf({ key: 'blue', hue: -20, glow: 4, opacity: 50, scale: 150 })).toEqual({
    opacity: 0.5,
    filter: 'url("#fx-1") hue-rotate(-20deg) drop-shadow(0 0 4px #ff3d2e)',
    transform: 'scale(1.5)',
  });
  // Tolerance 50 gives a steepness of 7: red reaches 7 and is cut to 1, while white gets 7 - 3.5 -
  // 3.5 = 0.
  expect(alphaOf(focusMaskMatrix({ focusTolerance: 50 }), 'red')).toBe(1);
  expect(alphaOf(focusMaskMatrix({ focusTolerance: 50 }), 'white')).toBe(0);
  // For `#ff00fe` the sum is about -59.8 degrees, which wraps round to 300. The word `red` is no
  // hex colour and answers 0.
  expect(['#808080', '#ff0000', '#00ff00', '#0000FF', '#ff00fe', 'red'].map(hueOfColor)).toEqual([
    0, 0, 120, 240, 300, 0,
  ]);
  // One percent of 64 is 0.64 and is raised to the least width of 2; a missing width counts as 7
  // percent, which is 4.48.
  const frames = [0, 1, 7, undefined].map(frameWidth => frameThickness({ frameWidth, avatarSize: 64 }));
  expect(frames).toEqual([0, 2, 4.48, 4.48]);
});

let root: Root;
const play = vi.fn<() => Promise<void>>();
const video = () => document.querySelector('video')!;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  // It must return a promise, since `PlayMedia` calls `catch` on the result.
  play.mockReset().mockResolvedValue();
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(play);
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(() => {
  // Unmounting comes first, while the fake timers and spies that the clean-up of `PlayMedia` meets
  // are still in place.
  act(() => root.unmount());
  // This state outlives the component and would reach the next test.
  tellPageAway(false);
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * The async `act` lets a refused `play` settle, so the silent second try is done before anything
 * is checked.
 */
const show = (src: string, volume = 1, onEnded?: () => void) =>
  act(async () => root.render(<PlayMedia kind="video" {...{ src, volume, onEnded }} muted={false} />));

test('a page that may not sound plays silently, and lets go of each file', async () => {
  play.mockRejectedValueOnce(new Error('refused'));
  await show('/media/a.mp4', 1.4);
  // The refused call and the silent one make two, and the volume of 1.4 is cut to 1.
  expect([video().muted, video().volume, play.mock.calls.length]).toEqual([true, 1, 2]);
  await show('/media/a.mp4', 0.5);
  // With the same address only the volume's effect runs, so nothing plays anew.
  expect([video().volume, play.mock.calls.length]).toEqual([0.5, 2]);

  const load = vi.spyOn(HTMLMediaElement.prototype, 'load');
  await show('/media/b.mp4');
  expect([video().getAttribute('src'), play.mock.calls.length]).toEqual(['/media/b.mp4', 3]);
  // Kept from before the unmount, after which the query would find nothing.
  const last = video();
  act(() => root.render(null));
  // One `load` belongs to the change from a to b, the other to the unmount.
  expect([last.hasAttribute('src'), load.mock.calls.length]).toEqual([false, 2]);
});

test('a file whose address never answers is given up', async () => {
  const onError = vi.fn();
  await act(async () =>
    root.render(
      <PlayMedia kind="video" src="https://a.example/a.webm" volume={1} muted={false} onError={onError} />,
    ),
  );
  // Defined on the element itself, because the property is read-only.
  Object.defineProperty(video(), 'networkState', { value: HTMLMediaElement.NETWORK_LOADING });
  act(() => vi.advanceTimersByTime(29_000));
  expect(onError).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1000));
  expect(onError).toHaveBeenCalledOnce();
});

test('a silent video that the browser holds in a hidden page ends as if it had gone on', async () => {
  const onEnded = vi.fn();
  await show('/media/a.webm', 1, onEnded);
  // Three of four seconds remain, so the end must come between 2.9 and 3.1 seconds after hiding.
  // `paused` has to be true, or the timer would leave the ending to the video.
  Object.defineProperties(video(), {
    duration: { value: 4 },
    currentTime: { value: 1 },
    paused: { value: true },
  });
  act(() => tellPageAway(true));
  act(() => vi.advanceTimersByTime(2900));
  expect(onEnded).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(200));
  expect(onEnded).toHaveBeenCalledOnce();
});

test('a video that the browser has held goes on where it is in the scene before', async () => {
  act(() => tellPageAway(true));
  await show('/media/a.webm', 1, vi.fn());
  // Sets the moment from which the time that should have been played is counted.
  act(() => void video().dispatchEvent(new Event('loadedmetadata')));
  act(() => vi.advanceTimersByTime(3000));
  act(() => tellPageAway(false));
  // The video still stands at 0, more than the permitted half second behind, and so jumps to 3.
  expect(video().currentTime).toBe(3);
});
