// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { VipPlay } from '@/core/model/events/events';
import { VipPlayView } from './VipPlayView';

const onDone = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  // Tells React that updates here run inside act.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // No media is really played; a clip ends or fails only by the events fired below.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  onDone.mockClear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Shows an entrance, lets something happen, and answers after how many seconds it ends. */
function endOf(play: Partial<VipPlay>, happens?: (media: Element) => void): number {
  const place = document.createElement('div');
  const root = createRoot(place);
  const shown = { id: 7, media: '', text: 'hi', ...play };
  act(() => root.render(<VipPlayView play={shown} showText preview={false} onDone={onDone} />));
  // Runs before the counting, so time that passes in here isn't part of the answer.
  if (happens) act(() => happens(place.querySelector('video, audio, img')!));
  let seconds = 0;
  // The limit of 200 lets an entrance that never ends fail at the expectation below instead of
  // looping for ever.
  while (onDone.mock.calls.length === 0 && seconds < 200) {
    act(() => vi.advanceTimersByTime(1000));
    seconds++;
  }
  expect(onDone).toHaveBeenCalledWith(7);
  act(() => root.unmount());
  // The next call would otherwise find this one's report and answer 0.
  onDone.mockClear();
  return seconds;
}

const fire = (type: string) => (media: Element) => media.dispatchEvent(new Event(type));

test('an entrance ends with its clip, and a file that is missing holds up nobody', () => {
  // The video never reports its end and runs into the limit of 90 seconds, while the audio ends at
  // once. The others take the usual 6, a picture that fails included.
  expect([
    endOf({ media: '/media/a.mp4' }),
    endOf({ media: '/media/a.MP3?x=1' }, fire('ended')),
    endOf({ media: '/media/a.png' }, fire('error')),
    endOf({ media: '/media/a' }),
    endOf({}),
  ]).toEqual([90, 0, 6, 6, 6]);
  // Fails at 50 seconds, well before the limit of 90. The 6 expected below shows that the time
  // starts anew at the failure.
  const failsLate = (media: Element) => {
    vi.advanceTimersByTime(50_000);
    fire('error')(media);
  };
  expect([
    endOf({ media: '/media/a.mp4' }, fire('error')),
    endOf({ media: '/media/a.mp3' }, failsLate),
  ]).toEqual([6, 6]);
});
