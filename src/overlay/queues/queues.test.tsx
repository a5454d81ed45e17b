// @vitest-environment happy-dom
import { act, StrictMode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pageAudio } from '@/core/sound/pageAudio';
import { Face } from '@/overlay/art/Face';
import { confettiPieces } from './confettiPieces';
import { dropHead, pruneScreens, pushCapped } from './queue';
import { sampleUser } from './sampleUser';
import { TimedMount } from './TimedMount';
import { useCountUp } from './useCountUp';
import { useEventQueue } from './useEventQueue';
import { useNewEntries } from './useNewEntries';
import { usePlaySound } from './usePlaySound';

let root: Root;
const page = () => document.body.firstElementChild as HTMLElement;

// React expects the flag wherever `act` is used, and the fake clock has to be in place before
// anything mounts, or its timers would run on real time.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  document.body.innerHTML = '<div></div>';
  root = createRoot(page());
});
// Unmounting comes first, so that the cleanups of effects still clear their timers on the fake
// clock that set them.
afterEach(() => {
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

interface HostProps<A extends unknown[], R> {
  use: (...args: A) => R;
  args: A;
  seen: R[];
}
/**
 * Notes the result of every render, the doubled ones of StrictMode included, so `seen` can hold
 * the same value several times in a row.
 */
function Host<A extends unknown[], R>({ use, args, seen }: HostProps<A, R>) {
  seen.push(use(...args));
  return null;
}

/** Runs a hook as a widget would; `run` gives it new arguments, `pass` lets time go by. */
function hook<A extends unknown[], R>(use: (...args: A) => R, ...first: A) {
  const seen: R[] = [];
  // Renders into the same root each time, so the hook keeps its state and only sees its arguments
  // change. `act` flushes the effects before the test looks at the result.
  const run = (...args: A) =>
    act(() =>
      root.render(
        <StrictMode>
          <Host use={use} args={args} seen={seen} />
        </StrictMode>,
      ),
    );
  run(...first);
  return { seen, now: () => seen.at(-1)!, run, pass: (ms: number) => act(() => vi.advanceTimersByTime(ms)) };
}

test('a full queue keeps what is on screen and the newest', () => {
  const queue = Array.from({ length: 20 }, (_, i) => ({ id: i + 1 }));
  const next = pushCapped(queue, { id: 21 }, 20);
  // With 20 entries and a cap of 20, entry 1 stays on screen, 2 is the oldest waiting one and
  // goes, and 3 to 20 move up before 21.
  expect(next.map(entry => entry.id)).toEqual([1, ...queue.slice(2).map(entry => entry.id), 21]);
  // A cap of 2 leaves no room between the head and the new item, so the waiting 2 gives way to 3.
  expect(pushCapped([1, 2], 3, 2)).toEqual([1, 3]);
  const one = [1];
  expect(pushCapped(one, 2, 1)).toBe(one);
  expect(dropHead(queue, 2)).toBe(queue);
  expect(dropHead(queue, 1)[0]).toEqual({ id: 2 });
});

test('queues of screens that are gone go too', () => {
  const queues = { 1: ['a'], 3: ['b'] };
  expect(pruneScreens(queues, new Set([1, 2]))).toEqual({ 1: ['a'] });
  expect(pruneScreens(queues, new Set([1, 3]))).toBe(queues);
});

test('new entries play one at a time, old ones and those of no epoch never', () => {
  const entries = (...ids: number[]) => ids.map(id => ({ id }));
  const use = (list: { id: number }[] | undefined, epoch: string | undefined, stopAt?: number) =>
    useEventQueue(list, epoch, 1000, fresh => fresh, { cap: 3, stopAt });
  const { now, run, pass } = hook<Parameters<typeof use>, ReturnType<typeof use>>(
    use,
    entries(1, 2),
    undefined,
  );
  const playing = () => now().current?.item.id;
  run(entries(1, 2, 3), undefined);
  // The first epoch to arrive only marks what the list already holds as old; 3 came before it and
  // stays silent.
  run(entries(1, 2, 3), 'a');
  expect(playing()).toBeUndefined();

  run(entries(1, 2, 3, 4, 5), 'a');
  expect(playing()).toBe(4);
  // A pushed item takes the screen at once in place of 4, which doesn't come back; 5 still waits
  // its turn behind it.
  act(() => now().push({ id: 99 }));
  expect(playing()).toBe(99);
  pass(1000);
  expect(playing()).toBe(5);
  pass(1000);
  expect(playing()).toBeUndefined();

  // Under a new epoch the ids start over, so 1 and 2 count as new although they were seen under
  // the last one.
  run(entries(1, 2), 'b');
  expect(playing()).toBe(1);
  run(undefined, 'b');
  pass(1000);
  pass(1000);
  // A list that was undefined for a while doesn't make the queue forget: 2 has played in this
  // epoch, and only 3 is new.
  run(entries(2, 3), 'b');
  expect(playing()).toBe(3);

  run(entries(2, 3, 4, 5), 'b');
  // A changed `stopAt` clears the screen and the waiting entries alike. When 6 comes under the
  // same value it plays at once, with neither 4 nor 5 before it.
  run(entries(2, 3, 4, 5), 'b', 1);
  expect(playing()).toBeUndefined();
  run(entries(2, 3, 4, 5, 6), 'b', 1);
  expect(playing()).toBe(6);
});

test('what comes to a list is handed over once, the oldest first', () => {
  const seen: number[] = [];
  const use = (...ids: number[]) =>
    useNewEntries(
      ids.map(id => ({ id })),
      ({ id }) => seen.push(id),
    );
  // The lists run from newest to oldest, the reverse of the order in which entries are handed
  // over. What the first list holds is not reported, and an empty list in between doesn't make 5
  // and 4 new again.
  const { run } = hook<number[], void>(use, 2, 1);
  run(4, 3, 2);
  run(5, 4, 3);
  run();
  run(5, 4);
  expect(seen).toEqual([3, 4, 5]);
});

test('a sound plays once for each new key, not for the one at the start', () => {
  const play = vi.spyOn(pageAudio, 'playSound').mockReturnValue();
  const { run } = hook(usePlaySound, 'x.mp3', 0.3, 'a' as string | null, false);
  run('x.mp3', 0.3, null, false);
  run('x.mp3', 0.3, 'a', false);
  run('x.mp3', 0.3, 'b', false);
  run('y.mp3', 0.5, 'b', false);
  run('y.mp3', 0.5, 'c', true);
  run('y.mp3', 0.5, 'c', false);
  // Only the change to 'b' is heard. Going back to 'a' after null is silent, as is another file
  // under the same key, and 'c', which came while the last argument was true, isn't made up for
  // once that is false.
  expect(play.mock.calls).toEqual([[{ url: 'x.mp3', volume: 0.3 }]]);
});

// The end is reached exactly, even at 2.5, while the value seen on the way there is whole. Equal
// ends show a single value.
test.each([
  [0, 3, 900, [0, 2, 3]],
  [7, 7, 1000, [7]],
  [0, 2.5, 500, [0, 2, 2.5]],
])('counting from %d to %d', (from, to, ms, shown) => {
  const { seen, pass } = hook(useCountUp, from, to, ms);
  // Thirty steps of a tenth run to three times the duration, so a count that went past its end or
  // left a timer behind would show up below.
  for (let i = 0; i < 30; i++) pass(ms / 10);
  expect([...new Set(seen)]).toEqual(shown);
  expect(vi.getTimerCount()).toBe(0);
});

test('a timed view is gone, exit included, when its time is over', () => {
  // At this speed `spinOut` takes 480 ms, so the exit has to begin at 2000 - 480 = 1520 ms for the
  // view to be gone at 2000.
  const choice = { in: 'fadeScale', out: 'spinOut', speed: 1 } as const;
  act(() => root.render(<TimedMount ms={2000} choice={choice} className="card" title="Noa" />));
  const playing = () => page().querySelector('.card')?.getAttribute('data-tr');
  expect(playing()).toBe('fadeScale');
  act(() => vi.advanceTimersByTime(1519));
  // Between the entrance and the exit the attribute is absent, which also holds one millisecond
  // before the exit starts.
  expect(playing()).toBeNull();
  act(() => vi.advanceTimersByTime(1));
  expect(playing()).toBe('spinOut');
  act(() => vi.advanceTimersByTime(480));
  expect(page().childElementCount).toBe(0);
});

test('a viewer without a picture that loads shows the initial', () => {
  act(() => root.render(<Face user={{ name: ' noa', avatar: 'gone.webp' }} />));
  const picture = page().querySelector('img')!;
  expect(picture.referrerPolicy).toBe('no-referrer');
  act(() => void picture.dispatchEvent(new Event('error')));
  expect(page().textContent).toBe('n');
});

test('a picture that is long in coming leaves no gap, and takes its place when it is there', () => {
  const asked: { src: string; onload?: () => void }[] = [];
  // Called with `new`, the stub notes each instance instead of loading anything, which lets the
  // test decide when `onload` happens. It must be a plain function, as an arrow can't be
  // constructed.
  vi.stubGlobal('Image', function ask(this: (typeof asked)[number]) {
    asked.push(this);
  });
  act(() => root.render(<Face user={{ name: 'noa', avatar: 'slow.webp' }} />));
  // Makes the picture on the page look as if it were still loading when the time runs out.
  Object.defineProperty(page().querySelector('img')!, 'complete', { value: false });
  act(() => void vi.advanceTimersByTime(4000));
  expect([page().textContent, asked.map(({ src }) => src)]).toEqual(['n', ['slow.webp']]);
  act(() => asked[0]!.onload!());
  expect(page().querySelector('img')!.getAttribute('src')).toBe('slow.webp');
});

test('bursts and samples come out the same every time', () => {
  expect(confettiPieces(100, [], 3, 1)).toHaveLength(60);
  expect(confettiPieces(9, ['red'], 3, 1)).toEqual(confettiPieces(9, ['red'], 3, 1));
  expect(confettiPieces(9, ['red'], 3, 1)).not.toEqual(confettiPieces(9, ['red'], 4, 1));
  // Indexes beyond either end still give a user, which matters because demos count downwards from
  // -1.
  expect([-1, 0, 3].map(index => sampleUser(index).id)).toEqual(['dana', 'noa', 'noa']);
});

test('what has waited for a long time while nobody could see it is never played', () => {
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  const hide = (now: boolean) => {
    // The getter has to change before the event goes out, since a listener that reads
    // `document.hidden` would otherwise see the old state.
    isHidden.mockReturnValue(now);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  const entries = [1, 2, 3].map(id => ({ id }));
  const use = (list: { id: number }[]) =>
    useEventQueue(list, 'a', 60_000, fresh => fresh, { stopAt: undefined });
  const { now, run, pass } = hook<Parameters<typeof use>, ReturnType<typeof use>>(use, []);
  run(entries);
  hide(true);
  pass(5000);
  hide(false);
  // Five seconds out of sight are short enough: 1 is still within its 60 seconds and stays.
  expect(now().current?.item.id).toBe(1);
  hide(true);
  pass(90_000);
  // The queue goes on while hidden. After 5 + 90 = 95 seconds entry 1 is over and 2 has had the
  // screen for 35.
  expect(now().current?.item.id).toBe(2);
  hide(false);
  // On return after the long absence nothing is on screen: 2 is cut off, and 3 doesn't follow it.
  expect(now().current).toBeNull();
});
