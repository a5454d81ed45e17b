// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { type MediaFx, mediaFxDefaults, screenCardDefaults } from '@/core/model/automations/screenLooks';
import type { LookStyle } from '@/core/model/data/appData';
import { defaultActionOf } from '@/core/model/data/newRecords';
import type { Change } from '@/core/saving/saveQueue';
import { tellPageAway } from '@/core/time/pageHidden';
import { type Design, designedOverlay, designOf, shownMessage } from './design';
import { saveLookStyle } from './lookStyles';
import { MediaFxDialog } from './MediaFxDialog';
import { cycleOf, PlayLoop } from './playLoop';
import { PreviewBus } from './previewBus';
import { type SamplePlay, samplePlay } from './samplePlay';

let stored: LookStyle[];
/**
 * Null lets a save through. Any string refuses it, and an empty one stands for a failure without a
 * message.
 */
let refusal: string | null;
// Vitest moves this call above the imports. That works because the two variables are read only
// when `saveSection` runs, after `beforeEach` has set them.
vi.mock('@/core/saving/sectionSaver', () => ({
  saveSection: async (_: 'lookStyles', change: Change<LookStyle[]>) => {
    if (refusal !== null) return { ok: false, message: refusal || undefined };
    stored = change(stored);
    return { ok: true };
  },
}));

let root: Root;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // PlayLoop compares `performance.now()` with the time of its last play, so that clock has to
  // move together with the timers.
  vi.useFakeTimers();
  stored = [];
  refusal = null;
  toasts.set([]);
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(() => {
  act(() => root.unmount());
  // Being away is kept outside the components, so a test that fails halfway would otherwise leave
  // the next one in a hidden page.
  tellPageAway(false);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// ---- The look of a file ----

const control = (name: string) =>
  [...document.querySelectorAll<HTMLElement>('button, input')].find(
    element => (element.getAttribute('aria-label') ?? element.textContent) === name,
  )!;
const click = (...names: string[]) => {
  // One `act` for each click, so that the next name is looked up in the page as the previous click
  // left it.
  for (const name of names) act(() => control(name).click());
};
const doubleClick = (name: string) =>
  act(() => control(name).dispatchEvent(new MouseEvent('dblclick', { bubbles: true })));

test('only a look that changes the file is stored, and a ready one drops what was set before', () => {
  const onSave = vi.fn<(fx?: MediaFx) => void>();
  const save = (fx: Partial<MediaFx> | undefined, change: () => void) => {
    const given = fx && { ...mediaFxDefaults, ...fx };
    // The dialog reads its `fx` only when it mounts. A fresh key forces a new mount, without which
    // each round would go on with the edits of the one before.
    act(() =>
      root.render(
        <MediaFxDialog key={Math.random()} url="/a.png" fx={given} {...{ onSave }} onClose={() => {}} />,
      ),
    );
    change();
    click('שמור');
    // The mock is shared by all rounds, so its latest call is the one that this click made.
    return onSave.mock.lastCall![0];
  };
  expect(save(undefined, () => {})).toBeUndefined();
  expect(save({ hue: 20 }, () => click('מקורי'))).toBeUndefined();
  expect(save({ hue: 20 }, () => click('איפוס'))).toBeUndefined();
  // The hue of 20 is gone, since the ready look starts from the defaults and not from the given
  // record.
  expect(save({ hue: 20 }, () => click('ניאון זוהר'))).toEqual({
    ...mediaFxDefaults,
    saturation: 170,
    contrast: 115,
    glow: 16,
  });
  // The glow switch sets 12 and the second click sets the background to "none", which leaves the
  // strength of 80 alone. A double click returns the boost to its normal 100, but the glow slider
  // has no normal value, so 12 stays.
  const edited = save({ focus: true, keyStrength: 80, key: 'green' }, () => {
    click('זוהר', 'בלי');
    doubleClick('חיזוק הצבע הנבחר');
    doubleClick('עוצמת הזוהר');
  });
  expect(edited).toEqual({ ...mediaFxDefaults, focus: true, keyStrength: 80, glow: 12, focusBoost: 100 });
});

// ---- The design of a viewer ----

const plain = { avatar: false, name: false, gift: true, delay: 4 };

test('a new design shows the viewer, and an older one comes back as it was', () => {
  // Without a look the rule counts as new: avatar, name and text are shown although the flags are
  // false and the text is blank. The gift flag is taken as it is.
  const first = designOf(plain, ' ', true);
  expect(first).toEqual({
    look: screenCardDefaults,
    show: { avatar: true, name: true, gift: true, text: true },
    message: 'תודה על {המתנה}!',
  });
  expect(designOf(plain, '', false).message).toBe('');
  const hidden: Design = { ...first, show: { avatar: false, name: true, gift: false, text: false } };
  expect([shownMessage(first), shownMessage(hidden)]).toEqual(['תודה על {המתנה}!', '']);
  // The delay of 4 passes through untouched. The message isn't part of the overlay, so it has to
  // be stored apart.
  const saved = designedOverlay(plain, hidden);
  expect(saved).toEqual({ avatar: false, name: true, gift: false, delay: 4, look: screenCardDefaults });
  // Now there is a look, so false flags stay false and an empty text means hidden.
  expect(designOf(saved, '', true).show).toEqual(hidden.show);
  // The hidden message comes back for editing without being shown again.
  expect(designOf(saved, '', true, 'hi')).toMatchObject({ show: { text: false }, message: 'hi' });
});

const design = designOf(plain, '', true);
const style = (title: string): LookStyle => ({ id: title, title, look: design.look, show: design.show });

test('a design is kept under its name, and the last of sixty can only be replaced', async () => {
  stored = Array.from({ length: 60 }, (_, index) => style(`s${index}`));
  // A blank name ends before any toast, hence the empty list on the next line.
  expect(await saveLookStyle(stored, ' ', design)).toBe(false);
  expect(toasts.get()).toEqual([]);
  // Sixty other names are already there, so this one is refused.
  expect(await saveLookStyle(stored, 'new', design)).toBe(false);
  expect(await saveLookStyle(stored, ' s3 ', design)).toBe(true);
  // Replacing takes "s3" out of its place and adds it at the end: "s4" moves up to index 3 and the
  // count stays 60.
  expect([stored.length, stored[3]!.title, stored.at(-1)!.title]).toEqual([60, 's4', 's3']);
  // The loop assigns the outer `refusal` itself, so the first save fails with a message and the
  // second without one.
  for (refusal of ['full', '']) await saveLookStyle(stored, 's3', design);
  expect(toasts.get().map(({ text }) => text)).toEqual([
    'אפשר לשמור עד 60 סגנונות. מחק סגנון כדי לשמור חדש.',
    'הסגנון "\u2068s3\u2069" נשמר. אפשר להחיל אותו על כל אקשן.',
    'הסגנון לא נשמר: full',
    'הסגנון לא נשמר: שגיאה לא ידועה',
  ]);
});

// ---- The live preview ----

test('a sample play has the rule’s file, the designed viewer and no delay', () => {
  const viewer = { name: 'נועה', avatar: 'noa.png' };
  const overlay = { ...plain, look: screenCardDefaults };
  const step = { ...defaultActionOf('media'), url: '/media/a.mp4', screen: 3, duration: 0, text: 'old' };
  // The step's own "old" gives way to the designed message with its placeholders filled in, and
  // the delay of 4 becomes 0.
  expect(samplePlay(step, viewer, overlay, '{שם} {המתנה}')).toMatchObject({
    kind: 'media',
    url: '/media/a.mp4',
    screen: 3,
    text: '\u2068נועה\u2069 \u2068האריה\u2069',
    who: viewer,
    show: { ...overlay, delay: 0 },
  });
  expect(samplePlay(undefined, viewer, overlay, '')).toMatchObject({ kind: 'media', url: '', screen: 1 });
});

test('the preview plays in rounds, and a new text doesn’t start the video again', () => {
  // A set duration wins: 10 s and the rest of 600 ms make 10,600. Without one the file's 4200 ms
  // give 4800, and an unknown length falls back to 6000, giving 6600.
  expect([
    cycleOf({ duration: 10 }, 4200),
    cycleOf({ duration: 0 }, 4200),
    cycleOf({ duration: 0 }, 0),
  ]).toEqual([10_600, 4800, 6600]);
  const bus = new PreviewBus();
  const heard: string[] = [];
  bus.onMessage(message =>
    heard.push(message.t === 'action' ? `${message.play.id} ${message.play.text}` : message.t),
  );
  // Empties the list as it reads it, so each check sees only what was sent since the last one.
  const news = () => heard.splice(0);
  const loop = new PlayLoop(bus);
  let play = { kind: 'media', url: 'a', text: 'one', duration: 1 } as SamplePlay;
  const edit = (changes: Partial<SamplePlay>) => {
    play = { ...play, ...changes };
    loop.update(play);
  };

  let stop = loop.start(() => play, 1600);
  // The first round is still waiting for its 120 ms, so this edit sends nothing by itself; the
  // round then asks for the latest play and finds "two".
  edit({ text: 'two' });
  vi.advanceTimersByTime(120);
  expect(news()).toEqual(['stop', '1 two']);
  edit({ text: 'three' });
  // The same id 1 means the same play: only its text changed, so the video goes on.
  expect(news()).toEqual(['1 three']);
  // Its second is over, and it would play once more.
  vi.advanceTimersByTime(1100);
  // 1100 ms have passed, more than the 1000 left after taking the rest of 600 from the cycle of
  // 1600, so the edit waits for the next round.
  edit({ text: 'four' });
  expect(news()).toEqual([]);
  // Completes the 1600 ms, and the second round picks up the text that was held back.
  vi.advanceTimersByTime(500);
  expect(news()).toEqual(['2 four']);

  tellPageAway(true);
  // Rounds fall due three times in these 5000 ms and are all skipped. The timer keeps running, so
  // coming back sends nothing until the next one is due.
  vi.advanceTimersByTime(5000);
  tellPageAway(false);
  expect(news()).toEqual([]);

  stop();
  // After `stop` there is no current play, so an edit sends nothing.
  edit({ url: 'b' });
  stop = loop.start(() => play, 1600);
  vi.advanceTimersByTime(120);
  // Ids go on counting over a restart, so the stage can't take this play for an earlier one.
  expect(news()).toEqual(['stop', '3 four']);
  stop();
  vi.advanceTimersByTime(5000);
  expect(news()).toEqual([]);
});
