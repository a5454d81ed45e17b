// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { emptyLiveStats } from '@/core/model/live/stats';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { storyArtThemes } from './art/artThemes';
import { paintArt } from './art/paintArt';
import { storyInput, storySource } from './storyInput';
import { readStorySettings } from './storySettings';
import { fitText, wrapLines } from './storyText';
import { storyColors } from './storyThemes';

/**
 * Null is read like an empty text, so every field here has its default value.
 */
const defaults = readStorySettings(null);
const user = (id: string) => ({ id, name: id, avatar: '' });

test('settings of any origin are read field by field', () => {
  const read = (stored: unknown) => readStorySettings(JSON.stringify(stored));
  // None of these texts holds a record: broken JSON, null, a list and a bare number all end in the
  // full defaults instead of an error.
  for (const text of ['', '{', 'null', '[1]', '7']) expect(readStorySettings(text)).toEqual(defaults);
  expect(defaults).toMatchObject({ theme: 'classic', gifters: 3, viewers: true, hues: {} });
  expect(
    read({
      ...{ theme: 'matrix', color: '#FFF', name: 'x'.repeat(50), photo: 'http://a/b.png', message: '' },
      ...{ gifters: 4, likers: 0, sharers: 10, viewers: 'no', likes: false, hues: { matrix: 90, gold: 91 } },
    }),
  ).toEqual({
    ...{ theme: 'matrix', color: '#ff3d2e', name: 'x'.repeat(40), photo: '', message: '' },
    ...{ gifters: 3, likers: 0, sharers: 10, viewers: true, likes: false, hues: { matrix: 90 } },
  });
  // 'custom' is in neither list of themes and is accepted on its own, while an unknown id falls
  // back to 'classic'.
  expect([read({ theme: 'custom' }).theme, read({ theme: 'ghost' }).theme]).toEqual(['custom', 'classic']);
});

test('the last stream speaks for what the running one has not told yet', () => {
  const latest = {
    ...{ peakViewers: 70, likes: 700 },
    topGifters: ['a', 'b', 'c', 'd'].map(id => ({ user: user(id), value: 5 })),
  } as StreamSession;
  // Gives viewers, likes and the joined user ids of each section, so an empty string stands for an
  // empty ranking.
  const told = (stats: object, session: StreamSession | null) => {
    const live = { ...initialLiveState, stats: { ...emptyLiveStats, ...stats } };
    const { viewers, likes, sections } = storyInput(defaults, live, session);
    return [viewers, likes, sections.map(({ rows }) => rows.map(row => row.user.id).join(''))];
  };
  expect(told({}, null)).toEqual([0, 0, ['', '', '']]);
  // Four gifters are known, but the default of 3 rows cuts 'abcd' to 'abc'.
  expect(told({}, latest)).toEqual([70, 700, ['abc', '', '']]);
  // Likes above 0 count by themselves, but without a live ranking the peak of 3 gives way to the
  // 70 of the last stream.
  expect(told({ likes: 9, peakViewers: 3 }, latest)).toEqual([70, 9, ['abc', '', '']]);
  const topLikers = [{ user: user('z'), value: 1 }];
  // A single live liker switches everything to the running stream: likes show 0 rather than 700,
  // and the old gifters disappear.
  expect(told({ topLikers, peakViewers: 3 }, latest)).toEqual([3, 0, ['', 'z', '']]);
  const topGifters = ['test_viewer', 'b'].map(id => ({ user: user(id), coins: 29_999 }));
  // The test viewer is filtered out before the rows are cut, and 'b' moves up to first place.
  expect(told({ topGifters, topLikers }, latest)).toEqual([0, 0, ['b', 'z', '']]);
});

test('rankings that outlast their stream are not said to be of one on air', () => {
  const topLikers = [{ user: user('z'), value: 1 }];
  // The ranking stays the same and no last stream is given, so the connection status alone makes
  // the difference.
  const told = (status: 'connected' | 'waiting') => {
    const conn = { ...initialLiveState.conn, status };
    return storySource({ ...initialLiveState, conn, stats: { ...emptyLiveStats, topLikers } }, null);
  };
  expect(told('connected')).toContain('מהשידור שרץ עכשיו');
  expect(told('waiting')).toContain('מהשידור האחרון');
});

test('the picture is of whoever is known, until the streamer writes another name', () => {
  const named = (name: string, connected: string, streamer: string) => {
    const stats = { ...emptyLiveStats, streamer: { name: streamer, handle: '', avatar: '', followers: 0 } };
    const conn = { ...initialLiveState.conn, username: connected };
    return storyInput({ ...defaults, name }, { ...initialLiveState, stats, conn }, null).name;
  };
  // The typed name wins once trimmed. One of blanks only counts as empty, and then the streamer's
  // own name comes before the connected username.
  expect([named(' Noa ', 'dan', 'Dan'), named(' ', 'dan', 'Dan'), named('', 'dan', '')]).toEqual([
    'Noa',
    'Dan',
    'dan',
  ]);
  expect(named('', '', '')).toBe('השידור שלי');
});

test('colours of a theme turn together, and an own colour darkens to its background', () => {
  const color = '#ff3d2e';
  // The top keeps 28% of each channel and the bottom 6%: 100, 150, 200 become 28, 42, 56 and 6, 9,
  // 12.
  expect(storyColors({ theme: 'custom', color: '#6496c8', hue: 0 })).toEqual({
    ...{ top: '#1c2a38', bottom: '#06090c', glow: '#6496c8', accent: '#6496c8' },
  });
  expect(storyColors({ theme: 'hearts', color, hue: 0 })).toMatchObject({ top: '#000000', glow: '#ff5fa2' });
  expect(storyColors({ theme: 'gold', color, hue: 0 }).accent).toBe('#ffd978');
  expect(storyColors({ theme: 'gold', color, hue: 90 }).accent).not.toBe('#ffd978');
});

test('texts are cut between characters and broken between words', () => {
  // Ten units for each UTF-16 unit, so widths can be counted by hand.
  const measure = (text: string) => text.length * 10;
  expect([fitText('abcde', 50, measure), fitText('abcdef', 50, measure)]).toEqual(['abcde', 'abcd…']);
  // The family is one character of 11 units, 110 wide. It stays whole even though 30 is the limit,
  // because a first character is kept.
  expect(fitText('👨‍👩‍👧‍👦 family', 30, measure)).toBe('👨‍👩‍👧‍👦…');
  // 'one two' is exactly 70 wide and fits. The 120 wide word gets a line of its own uncut, and
  // whatever comes after the third line is dropped.
  expect(wrapLines('  one two   three endless-word a b c d e f', 70, measure)).toEqual([
    'one two',
    'three',
    'endless-word',
  ]);
});

/** Writes down what is drawn, with the state that matters to it. */
function recorder() {
  const calls: string[] = [];
  const gradient = { addColorStop: vi.fn() };
  const state: Record<string, unknown> = {};
  // Assignments land in `state`, as there is no set trap. A name that was not assigned reads as a
  // function that logs its call.
  const context = new Proxy(state, {
    get: (_, name) => {
      if (name in state) return state[name as string];
      if (name === 'getTransform') return () => ({ a: 1 });
      return (...values: unknown[]) => {
        calls.push(`${String(name)} ${values.join()}`);
        // Every call answers with the gradient, so that a created one can take its colour stops.
        // These stops are not logged.
        return gradient;
      };
    },
  });
  return { calls, state, context: context as unknown as CanvasRenderingContext2D };
}

test('a background is the same picture each time, and none leaves a hole in it', () => {
  const paint = (id: string) => {
    const { calls, state, context } = recorder();
    paintArt(context, id, 1080, 1920);
    // A logged restore does not undo an assignment here, so undefined means that no blend mode was
    // ever set. The id is compared along with it to name the theme in a failure.
    expect([id, state.globalCompositeOperation]).toEqual([id, undefined]);
    return calls.join('\n');
  };
  const pictures = storyArtThemes.map(({ id }) => paint(id));
  // A second round must log the same calls, which unseeded random numbers would break.
  expect(storyArtThemes.map(({ id }) => paint(id))).toEqual(pictures);
  expect(new Set(pictures).size).toBe(10);
  expect(paint('ghost')).toBe(pictures[storyArtThemes.findIndex(({ id }) => id === 'space')]);

  // Matches the drawing of a single character and captures its x.
  const columns = paint('matrix').matchAll(/^fillText .,(\d+),/gm);
  // 34 * 31 + 17 is 1071, the last column inside the width of 1080; one more step of 34 would
  // start at 1105.
  expect(Math.max(...Array.from(columns, ([, x]) => Number(x)))).toBe(34 * 31 + 17);
});
