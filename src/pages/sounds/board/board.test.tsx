// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { fakeLibrary, mediaFile } from '@/core/media/testing/fakeLibrary';
import { readFavourites, readVolume } from './boardMemory';
import { boardSections, type SoundGroup } from './boardSections';
import { SoundBoard } from './SoundBoard';

// Takes the place of reading real files: each sound is found with a length of 0, except cat.mp3,
// which fails like a format that the browser can't play.
vi.mock('@/core/media/clips/probeClip', () => ({
  probeSound: async (url: string) => ({ thumb: '', duration: 0, failed: url === '/media/cat.mp3' }),
}));

// React looks for this flag and warns about `act` where it is missing.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * Upper and lower case are mixed, two sounds share a folder and the last has none, so sorting,
 * grouping and the section without a folder all have something to show.
 */
const sounds = [
  mediaFile('bell.mp3', { folder: 'Meme' }),
  mediaFile('Boom.mp3', { folder: 'Big' }),
  mediaFile('cat.mp3', { folder: 'Big' }),
  mediaFile('meme.mp3'),
];

// Storage and the list of toasts outlast a single test, and the board reads its volume and stars
// from storage when it opens.
beforeEach(() => {
  localStorage.clear();
  toasts.set([]);
});

async function openBoard() {
  // Switched on before the board is rendered, so that the timers behind its pads obey the test.
  // They are switched back only after unmounting, when the board has cleaned up.
  vi.useFakeTimers();
  const host = await fakeLibrary(sounds);
  const place = document.body.appendChild(document.createElement('main'));
  const root = createRoot(place);
  onTestFinished(async () => {
    await act(async () => root.unmount());
    place.remove();
    vi.useRealTimers();
  });
  // The asynchronous `act` lets effects and settled promises take hold before the test looks at
  // the page.
  await act(async () => root.render(<SoundBoard audioOutput="app" />));
  const press = (name: string) =>
    act(async () => place.querySelector<HTMLElement>(`[aria-label="${name}"]`)!.click());
  return { host, place, press };
}

test('the board is found again as it was left, whatever is stored', () => {
  const volumeOf = (stored: string) => {
    localStorage.setItem('tavro.board.volume', stored);
    return readVolume();
  };
  expect(readVolume()).toBe(80);
  // 0 is a volume like any other and not taken for a missing one. What lies outside 0 to 100, is
  // no number or is empty gives the usual 80.
  expect(['0', '35', '150', '-1', 'loud', ''].map(volumeOf)).toEqual([0, 35, 80, 80, 80, 80]);

  const favouritesOf = (stored: string) => {
    localStorage.setItem('tavro.board.favs', stored);
    return [...readFavourites()];
  };
  // Only the texts of a stored list are kept; another kind of value or broken JSON counts as no
  // favourites.
  expect(['["a",1,null,"b"]', '{"a":1}', 'null', '['].map(favouritesOf)).toEqual([['a', 'b'], [], [], []]);
});

test('sounds stand by folder, and what is searched or chosen stands together', () => {
  // gone.mp3 has a star but is not among the sounds, so it must not turn up in any result.
  const shown = (group: SoundGroup, search = '', favourites = ['cat.mp3', 'gone.mp3']) =>
    boardSections(sounds, { group, search, favourites: new Set(favourites) }).map(
      ({ title, sounds: found }) =>
        [title, ...found.map(({ name }) => name.replace('.mp3', ''))].filter(Boolean).join(' '),
    );
  // A favourite is shown twice, at the top and again in its folder, and "Boom" sorts before "cat"
  // whatever the case.
  expect(shown('all')).toEqual(['מועדפים cat', 'Big Boom cat', 'Meme bell', 'ללא תיקייה meme']);
  // The search ignores case and outer spaces and also looks at folders: bell is found through
  // "Meme", meme through its own name. The hits form one section without a title.
  expect(shown('all', ' MEME ')).toEqual(['bell meme']);
  expect(shown({ folder: 'Big' })).toEqual(['Boom cat']);
  expect(shown('favourites', 'c')).toEqual(['cat']);
  expect(shown('favourites', '', [])).toEqual([]);
  // Sounds without a folder get no heading when there is nothing else to set them apart from.
  expect(boardSections([sounds[3]!], { group: 'all', search: '', favourites: new Set() })).toEqual([
    { title: undefined, sounds: [sounds[3]] },
  ]);
});

test('a pad shows for how long its sound plays, from the newest press on', async () => {
  localStorage.setItem('tavro.board.volume', '50');
  const { host, place, press } = await openBoard();
  const isPlaying = () => place.querySelector('.pad[data-playing]') !== null;
  const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));

  await press('נגן בשידור: bell.mp3');
  expect(host.requests).toContain('POST /api/sound/test {"url":"/media/bell.mp3","volume":0.5}');
  await pass(2000);
  // From here on the host turns the test request down, so the second press brings the error toast.
  host.refuses = ['test'];
  await press('נגן בשידור: bell.mp3');
  expect(toasts.get().map(({ text }) => text)).toEqual(['הצליל לא התנגן. ודא שהאפליקציה פועלת ונסה שוב.']);
  // Now 4 seconds after the first press and 2 after the second. The time of the first is over, so
  // the pad still plays only because the second press began anew; at 2.6 seconds after the second
  // it stops.
  await pass(2000);
  expect(isPlaying()).toBe(true);
  await pass(600);
  expect(isPlaying()).toBe(false);
});

test('a sound that the browser does not understand says so, and its pad never looks as if it played', async () => {
  const { place, press } = await openBoard();
  expect(place.querySelector('.pad-trouble')?.textContent).toContain('MP3');
  await press('נגן בשידור: cat.mp3');
  expect(place.querySelector('.pad[data-playing]')).toBeNull();
  // Exactly one toast appears, with the same words as on the pad, although the host accepted the
  // request.
  expect(toasts.get().map(({ text }) => text)).toEqual([place.querySelector('.pad-trouble')?.textContent]);
});

test('the last star that goes leaves a way back to all sounds', async () => {
  const { place, press } = await openBoard();
  // Matches the beginning of the text, because a chip has its count right after the label.
  const click = (text: string) =>
    act(async () =>
      [...place.querySelectorAll('button')].find(each => each.textContent?.startsWith(text))!.click(),
    );
  await press('הוסף למועדפים: bell.mp3');
  expect(localStorage.getItem('tavro.board.favs')).toBe('["bell.mp3"]');
  await click('מועדפים');
  expect(place.querySelectorAll('.pad')).toHaveLength(1);
  // The favourites remain the chosen group although their chip is gone, so the board is empty
  // while four sounds exist.
  await press('הסר ממועדפים: bell.mp3');
  expect(place.textContent).toContain('לא נמצא צליל');
  await click('הצג את כל הצלילים');
  expect(place.querySelectorAll('.pad')).toHaveLength(4);
});
