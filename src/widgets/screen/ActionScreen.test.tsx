// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { screenCardDefaults } from '@/core/model/automations/screenLooks';
import type { ActionPlay } from '@/core/model/events/events';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import ActionScreen from './ActionScreen';

let root: Root;
const onActionDone = vi.fn();
/**
 * The fixed id lets the tests name the widget that onActionDone has to report.
 */
const widget = { ...newWidget('screen'), id: 'w' };
const noa = { name: 'נועה', avatar: '' };
const hidden = { avatar: false, name: false, gift: false, delay: 0 };

/**
 * Each call renders into the same root, so a second draw updates what stands there instead of
 * starting over. The id is 1 unless a play brings its own, and ActionScreen uses it as key: the
 * same id keeps the view, another replaces it.
 */
const draw = (play: Partial<ActionPlay> | null, preview = false) => {
  const action = play && { id: 1, kind: 'media', url: '', text: '', duration: 0, volume: 1, ...play };
  const props = { widget, action, preview, onActionDone } as unknown as WidgetViewProps;
  act(() => root.render(<ActionScreen {...props} />));
};
const player = () => document.querySelector<HTMLMediaElement>('video, audio');
/**
 * Fails if no player is drawn, so check player() first where a play may have none.
 */
const happens = (event: string) => act(() => player()!.dispatchEvent(new Event(event)));

beforeEach(() => {
  // React expects this flag wherever act is used and warns without it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Has to come before the first render, so that the timers of the view are fake ones that the
  // tests can move.
  vi.useFakeTimers();
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  onActionDone.mockReset();
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(() => {
  // Unmounts while the fake timers and the act flag are still in place; the lines below take them
  // away.
  act(() => root.unmount());
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

// The seconds say when a play is over in any case; endsWithFile is null where no player may be
// drawn. A webm with duration 5 ends at 5 s and not with its file, an mp3 without a duration ends
// with its file or at 300 s, and a picture at 6 s.
test.each<[string, Partial<ActionPlay>, boolean, seconds: number, endsWithFile: boolean | null]>([
  ['a whole video', { url: '/media/a.MP4?v=2' }, false, 300, true],
  ['a sound', { url: '/media/a.mp3' }, false, 300, true],
  ['a video for a while', { url: '/media/a.webm', duration: 5 }, false, 5, false],
  ['a picture', { url: '/media/a.png' }, false, 6, null],
  ['a text, whatever file belongs to it', { kind: 'alert', url: '/media/a.mp4', text: 'x' }, false, 6, null],
  ['an address without an ending', { url: '/media/a', duration: -1 }, false, 6, null],
  ['a sound that a preview leaves out', { url: '/media/a.mp3' }, true, 6, null],
])('%s', (_, play, preview, seconds, endsWithFile) => {
  draw(play, preview);
  expect(player() === null).toBe(endsWithFile === null);
  if (player()) {
    happens('ended');
    // With a duration of its own, a play has to ignore the end of its file. The reset below counts
    // the timer's report separately.
    expect(onActionDone).toHaveBeenCalledTimes(endsWithFile ? 1 : 0);
    onActionDone.mockReset();
  }
  // Pins the limit to the millisecond: for 5 seconds, nothing at 4999 and one report at 5000.
  act(() => vi.advanceTimersByTime(seconds * 1000 - 1));
  expect(onActionDone).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  expect(onActionDone).toHaveBeenCalledExactlyOnceWith('w', 1);
});

test('a file that can’t be played ends at once, and a changed text leaves the video alone', () => {
  draw({ url: '/media/a.mp4', duration: 9, text: 'one' });
  const first = player();
  // Only the text differs, so the element must be the very same one; a new one would start the
  // video again.
  draw({ url: '/media/a.mp4', duration: 9, text: 'two' });
  expect([player() === first, document.body.textContent]).toEqual([true, 'two']);
  happens('error');
  expect(onActionDone).toHaveBeenCalledExactlyOnceWith('w', 1);
  // The address is unchanged, but the new id alone has to bring a new player.
  draw({ id: 2, url: '/media/a.mp4' });
  expect(player()).not.toBe(first);
  draw(null);
  expect(document.body.textContent).toBe('');
  draw(null, true);
  expect(document.body.textContent).toContain('מסך פעולות 1');
});

test('the viewer stands there as the rule says, and nobody’s place stays empty', () => {
  // Reads the strip, the card's picture and the card's text, in this order; null means that the
  // part isn't drawn at all.
  const shows = (play: Partial<ActionPlay>) => {
    draw({ kind: 'alert', ...play });
    return ['.sc-who', '.uc-pic', '.uc-text'].map(part => document.querySelector(part)?.textContent ?? null);
  };
  const everything = { avatar: true, name: true, gift: true, delay: 2 };
  // Without a look the strip shows: the letter that stands in for the missing picture, then the
  // name.
  expect(shows({ show: everything, who: noa })).toEqual(['ננועה', null, null]);
  expect(shows({ show: everything })).toEqual([null, null, null]);
  expect(shows({ show: hidden, who: noa, giftImage: 'rose.png' })).toEqual([null, null, null]);
  const look = { ...screenCardDefaults };
  // A look puts the card in place of the strip, and its text block holds name and message
  // together.
  expect(shows({ show: { ...everything, look }, who: noa, text: 'היי' })).toEqual([null, 'נ', 'נועההיי']);
  // A message of spaces counts as none, so the block is left out.
  expect(shows({ show: { ...hidden, look }, who: noa, text: '  ' })).toEqual([null, null, null]);
  // The name is hidden, so its first letter may not show either, and a question mark takes its
  // place.
  expect(shows({ show: { ...hidden, avatar: true, look }, who: noa })).toEqual([null, '?', null]);
});
