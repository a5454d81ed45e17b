// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, onTestFinished, vi } from 'vitest';
import {
  deleteMediaFiles,
  type MediaLibrary,
  moveMediaFiles,
  reloadMediaLibrary,
  renameMediaFile,
  useMediaLibrary,
} from './library';
import { largestMediaFile } from './rules';
import { accept, fakeLibrary, mediaFile } from './testing/fakeLibrary';
import { type Uploader, useUploader } from './useUploader';

// React's act() warns unless this flag is set, and it has to be set before the first test renders.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** What a screen knows of the library and of its own uploads. */
class Screen {
  /**
   * Filled by Watch on every render, so it holds what the last render got, not what the store
   * holds by now.
   */
  library!: MediaLibrary;
  uploader!: Uploader;
  onDone = vi.fn();
  names = () => this.library.files.map(({ name }) => name);
}

/**
 * Draws nothing. It only carries the results of both hooks out to the test, on each render.
 */
function Watch({ screen }: { screen: Screen }) {
  screen.library = useMediaLibrary();
  screen.uploader = useUploader(screen.onDone);
  return null;
}

/**
 * Mounting runs the effect in useMediaLibrary, so a first list has been asked for by the time this
 * resolves. The root is unmounted when the test ends.
 */
async function showLibrary(): Promise<Screen> {
  const screen = new Screen();
  const root = createRoot(document.createElement('main'));
  onTestFinished(() => act(() => root.unmount()));
  await act(async () => root.render(<Watch screen={screen} />));
  return screen;
}

// The first call starts a load, the other three only set `again`. All four share one promise,
// which resolves after the second round: four calls, two requests.
it('loads once more for everybody who asks during a load', async () => {
  const host = await fakeLibrary();
  host.hold = true;
  const ends: string[] = [];
  const loads = [0, 1, 2, 3].map(() => reloadMediaLibrary().then(() => ends.push('done')));
  host.held.shift()!();
  await vi.waitFor(() => expect(host.held).toHaveLength(1));
  // The first answer settles nobody, as load() goes round once more before its promise resolves.
  expect(ends).toEqual([]);
  host.held.shift()!();
  await Promise.all(loads);
  expect(host.requests).toEqual(['GET /api/media', 'GET /api/media']);
});

it('shows a change at once and takes it back when the host refuses', async () => {
  const host = await fakeLibrary([mediaFile('a.mp3'), mediaFile('b.mp3')]);
  const screen = await showLibrary();
  // Forgets the request made by mounting, so that the counts below are those of the rename alone.
  host.requests.length = 0;
  await act(async () => {
    const renamed = renameMediaFile('a.mp3', ` ${'n'.repeat(150)} `);
    // No render has run between the call and this line, so the screen still shows the old name.
    expect(screen.names()).toEqual(['a.mp3', 'b.mp3']);
    expect(await renamed).toBe(true);
  });
  // 150 letters with blanks around them arrive trimmed and cut to 120.
  expect(screen.names()).toEqual(['n'.repeat(120), 'b.mp3']);
  expect(host.requests).toHaveLength(1);
  expect(await renameMediaFile('a.mp3', '  ')).toBe(false);
  expect(host.requests).toHaveLength(1);

  // One of two deletions succeeds. Since 1 is less than 2, change() asks for the list again, and
  // that brings b.mp3 back.
  host.refuses = ['b.mp3'];
  await act(async () => expect(await deleteMediaFiles(['a.mp3', 'b.mp3'])).toBe(1));
  expect(screen.names()).toEqual(['b.mp3']);
  expect(host.requests.at(-1)).toBe('GET /api/media');
});

it('keeps its list while the host is away, without the changes that never reached it', async () => {
  const host = await fakeLibrary([mediaFile('a.mp3'), mediaFile('b.mp3')]);
  const screen = await showLibrary();
  await act(async () => expect(await renameMediaFile('a.mp3', 'new')).toBe(true));
  host.away = true;
  // Both files vanish from the screen at once, but neither deletion reaches `known`. The reload
  // gets no list and falls back to `known`, which has the rename that the host did take.
  await act(async () => expect(await deleteMediaFiles(['a.mp3', 'b.mp3'])).toBe(0));
  expect(screen.library.loaded).toBe(true);
  expect(screen.names()).toEqual(['new', 'b.mp3']);
});

it('moves many files, four at a time', async () => {
  const files = ['1', '2', '3', '4', '5', '6'].map(name => mediaFile(`${name}.png`));
  const host = await fakeLibrary(files);
  host.hold = true;
  const moved = moveMediaFiles(
    files.map(({ file }) => file),
    ' a/b ',
  );
  // Six files are to be moved: four requests are under way, two wait in limitedRuns.
  await vi.waitFor(() => expect(host.held).toHaveLength(4));
  host.held[0]!();
  // The list of held requests keeps the one that was let go, so 5 means that exactly one more has
  // started.
  await vi.waitFor(() => expect(host.held).toHaveLength(5));
  host.hold = false;
  for (const go of host.held) go();
  expect(await moved).toBe(6);
  expect(host.files.every(({ folder }) => folder === 'ab')).toBe(true);
});

// The list is asked for before the rename and answered after it. change() notices the load on its
// way and waits for another list before it resolves.
it('keeps a change that is newer than the list on its way', async () => {
  const host = await fakeLibrary([mediaFile('a.mp3')]);
  const screen = await showLibrary();
  host.hold = true;
  await act(async () => {
    void reloadMediaLibrary();
    host.hold = false;
    const renamed = renameMediaFile('a.mp3', 'new');
    await vi.waitFor(() => expect(host.requests.at(-1)).toContain('PATCH'));
    host.held[0]!();
    await renamed;
  });
  expect(screen.names()).toEqual(['new']);
});

it('uploads two files at a time and tells of a batch when the library shows it', async () => {
  const host = await fakeLibrary();
  const screen = await showLibrary();
  // The size is only claimed, so the limit can be tested without filling memory with hundreds of
  // megabytes.
  const local = (name: string, size = 100) =>
    Object.defineProperty(new File([], name), 'size', { value: size });
  const start = (...files: File[]) => act(async () => screen.uploader.start(files, ' x/y ', 'visual'));
  const states = () =>
    screen.uploader.items.map(({ name, status, message }) => `${name} ${message || status}`);

  // A file of exactly the largest size passes, one byte more is refused. Refused files take none
  // of the two places.
  await start(
    local('1.mp4', largestMediaFile),
    local('2.png'),
    local('3.png'),
    local('a.flac'),
    local('a.mp3'),
    local('big.mp4', largestMediaFile + 1),
  );
  expect(states()).toEqual([
    '1.mp4 uploading',
    '2.png uploading',
    '3.png queued',
    'a.flac סוג קובץ לא נתמך',
    'a.mp3 כאן אפשר להעלות רק סרטונים ותמונות',
    'big.mp4 הקובץ גדול מ-300MB',
  ]);
  act(() => host.uploads[0]!.progress(50));
  expect(screen.uploader.items[0]).toMatchObject({ loaded: 50 });

  // A second batch leaves out what has failed; its files wait for their turn too.
  await act(async () => accept(host, host.uploads[1]!));
  // 3.png has moved up into the place of 2.png, so 4.png has to queue although it belongs to
  // another batch.
  await start(local('4.png'));
  expect(states()).toEqual(['1.mp4 uploading', '3.png uploading', '4.png queued']);

  // This answer makes 3.png fail. Its batch isn't over yet, because 1.mp4 is still uploading.
  await act(async () => host.uploads[2]!.answer());
  expect(screen.onDone).not.toHaveBeenCalled();
  await act(async () => accept(host, host.uploads[0]!));
  // The files come in the order of the batch, though 2.png was finished first, and the failed
  // 3.png is left out.
  expect(screen.onDone.mock.calls).toEqual([
    [[expect.objectContaining({ name: '1.mp4', folder: 'xy' }), expect.objectContaining({ file: '2.png' })]],
  ]);
  expect(screen.names()).toContain('1.mp4');

  await act(async () => host.uploads[3]!.answer(500, { ok: false }));
  // A batch in which every upload failed still reports, with an empty list. One whose files were
  // all refused beforehand doesn't, so the count stays at 2 below.
  expect(screen.onDone.mock.lastCall).toEqual([[]]);
  await start(local('a.mp3'));
  expect(screen.onDone).toHaveBeenCalledTimes(2);
});

// The host's own message counts before the status: 413 means too large only without one. An ok
// without a file is a failure, and no status at all means that nobody answered.
it.each([
  [413, { ok: false, message: 'unsupported file type' }, 'סוג קובץ לא נתמך'],
  [413, { ok: false }, 'הקובץ גדול מ-300MB'],
  [200, { ok: true }, 'ההעלאה נכשלה'],
  [500, 'Sorry', 'ההעלאה נכשלה'],
  [undefined, undefined, 'האפליקציה לא עונה. ודא שהיא פועלת ונסה שוב'],
])('an upload answered with %s %j says: %s', async (status, body, message) => {
  const host = await fakeLibrary();
  const screen = await showLibrary();
  // The name holds half a surrogate pair, on which encodeURIComponent would throw. The upload has
  // to start all the same.
  await act(async () => screen.uploader.start([new File(['x'], 'a\ud800.png')], '', 'any'));
  await act(async () => host.uploads[0]!.answer(status, body));
  expect(screen.uploader.items).toMatchObject([{ status: 'error', message }]);
});
