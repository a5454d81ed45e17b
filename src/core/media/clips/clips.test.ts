// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

/** A player that does only what the test tells it to. */
class Player extends EventTarget {
  src = '';
  duration = Number.NaN;
  currentTime = 0;
  volume = 1;
  videoWidth = 320;
  videoHeight = 180;
  pause() {}
  load() {}
  play = async () => {};
  /**
   * Empties `src` whatever attribute is named, so a player let go by `releasePlayer` drops out of
   * `loading()`.
   */
  removeAttribute() {
    this.src = '';
  }
  /**
   * The change goes in before the event, since listeners read `duration` from the player.
   * Advancing by 0 ms then lets the awaiting code run on, so that its next one-time listener is
   * there before the next event.
   */
  async happens(event: string, change: Partial<Player> = {}) {
    Object.assign(this, change);
    this.dispatchEvent(new Event(event));
    await vi.advanceTimersByTimeAsync(0);
  }
}

let players: Player[];
let light: number;
let isHostThere: boolean;
const loading = () => players.map(player => player.src).filter(Boolean);

beforeEach(() => {
  // The queue, the count of running probes and the known clips live in module variables, so each
  // test needs its modules loaded afresh.
  vi.resetModules();
  vi.useFakeTimers();
  localStorage.clear();
  players = [];
  light = 255;
  isHostThere = true;
  vi.stubGlobal('fetch', async () => ({ ok: isHostThere }));
  // Taken before the spy is set: `createPlayer` would otherwise call itself for canvases.
  const create = document.createElement.bind(document);
  const createPlayer = (name: string) => {
    if (name !== 'video' && name !== 'audio') return create(name);
    players.push(new Player());
    return players.at(-1);
  };
  vi.spyOn(document, 'createElement').mockImplementation(createPlayer as never);
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockImplementation(function (this: HTMLCanvasElement) {
    // `isDark` reads 16 × 9 pixels of four values each. With every value equal to `light`, the
    // mean is `light` too: 255 is bright, 0 falls under the limit of 16.
    const getImageData = () => ({ data: new Array(16 * 9 * 4).fill(light) });
    return { canvas: this, drawImage() {}, getImageData } as never;
  });
  vi.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockReturnValue('data:picture');
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const clips = () => import('./clipInfo');

// Length, lightness and the expected seeks. The first seek is min(length × 0.3, 1.5): 0.3 for 1 s,
// 1.5 for 10 s. A dark frame adds the middle, 5 of 10 s, but only above 2 s, so a clip of exactly
// 2 s stays at 0.6. An endless length counts as 0.
it.each([
  [1, 255, [0.3]],
  [10, 255, [1.5]],
  [10, 0, [1.5, 5]],
  [2, 0, [0.6]],
  [Number.POSITIVE_INFINITY, 0, [0]],
])('a clip of %s s and light %s is looked at at %j s', async (duration, lightness, seeks) => {
  const { loadClipInfo, peekClipInfo } = await clips();
  light = lightness;
  void loadClipInfo('/media/a.mp4', 'video');
  // The probe starts in a promise callback, so the player exists only after this.
  await vi.advanceTimersByTimeAsync(0);
  const [player] = players;
  await player!.happens('loadedmetadata', { duration });
  for (const time of seeks) {
    expect(peekClipInfo('/media/a.mp4')).toBeUndefined();
    expect(player!.currentTime).toBeCloseTo(time);
    await player!.happens('seeked');
  }
  expect(peekClipInfo('/media/a.mp4')).toEqual({
    thumb: 'data:picture',
    duration: Number.isFinite(duration) ? duration : 0,
    failed: false,
  });
  expect(loading()).toEqual([]);
});

it('looks into three files at a time, into none while the page is hidden, and again into one that hung', async () => {
  const { loadClipInfo, peekClipInfo } = await clips();
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  // The second `a` shares the probe of the first, so five files wait, not six.
  for (const name of ['a', 'b', 'a', 'c', 'd', 'e']) void loadClipInfo(`/media/${name}.mp3`, 'audio');
  await vi.advanceTimersByTimeAsync(0);
  expect(loading()).toEqual([]);
  hidden.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.advanceTimersByTimeAsync(0);
  expect(loading()).toEqual(['/media/a.mp3', '/media/b.mp3', '/media/c.mp3']);

  await players[0]!.happens('loadedmetadata', { duration: 4 });
  await players[1]!.happens('error');
  expect(loading()).toEqual(['/media/c.mp3', '/media/d.mp3', '/media/e.mp3']);
  // As long as `longestMs` in `lookInto`, so the three that stayed silent are given up.
  await vi.advanceTimersByTimeAsync(12_000);
  expect(loading()).toEqual([]);

  // `a` is known and `b` is known to have failed; only `c` timed out, which leaves no entry, so it
  // is loaded again.
  for (const name of ['a', 'b', 'c']) void loadClipInfo(`/media/${name}.mp3`, 'audio');
  await vi.advanceTimersByTimeAsync(0);
  expect(loading()).toEqual(['/media/c.mp3']);
  expect(peekClipInfo('/media/b.mp3')).toMatchObject({ failed: true });
});

it('doubts no file that it could not get while the host was away, and asks for it again', async () => {
  const { loadClipInfo, peekClipInfo } = await clips();
  const fail = async () => {
    void loadClipInfo('/media/a.mp3', 'audio');
    await vi.advanceTimersByTimeAsync(0);
    await players.at(-1)!.happens('error');
    return peekClipInfo('/media/a.mp3')?.failed;
  };
  isHostThere = false;
  expect(await fail()).toBeUndefined();
  isHostThere = true;
  expect(await fail()).toBe(true);
});

it('remembers clips on this computer, the newest 500 and no more than there is room for', async () => {
  const { readStoredClips, storeClips } = await import('./storedClips');
  const entry = (url: string, thumb = 'x') => [url, { thumb, duration: 2, failed: false }] as const;
  localStorage.setItem('tavro.clipInfo.v1', 'old');
  const many = Array.from({ length: 501 }, (_, index) => entry(`/media/${index}.mp4`));
  // The picture and the clip from elsewhere are filtered out before the newest 500 are cut, so of
  // the 501 only entry 0 falls away.
  storeClips([...many, entry('/media/a.PNG'), entry('https://example.com/a.mp4')]);
  expect(readStoredClips()).toEqual(many.slice(1));
  expect(localStorage.getItem('tavro.clipInfo.v1')).toBeNull();

  // A full storage must not keep the newest clips out for good.
  const setItem = Storage.prototype.setItem;
  // An entry takes some 33 characters, so 500 of them pass the limit and are halved once, to the
  // newest 250.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, value) {
    if (value.length > 10_000) throw new Error('full');
    setItem.call(this, key, value);
  });
  storeClips(many);
  const kept = readStoredClips();
  expect(kept.length).toBeGreaterThan(50);
  expect(kept.at(-1)).toEqual(many.at(-1));

  // The first has no length and the last is no record, so both are skipped; an empty picture is
  // accepted.
  localStorage.setItem(
    'tavro.clipInfo.v2',
    '{"/media/a.mp4":{"t":1},"/media/b.mp4":{"t":"","d":3},"c":null}',
  );
  expect(readStoredClips()).toEqual([['/media/b.mp4', { thumb: '', duration: 3, failed: false }]]);
});

it('previews one sound at a time, and stops it when asked again', async () => {
  const { playPreview } = await import('./previewPlayer');
  playPreview('/a.mp3', 1.3);
  const [player] = players;
  expect(player).toMatchObject({ src: '/a.mp3', volume: 1 });
  playPreview('/b.mp3');
  expect(player).toMatchObject({ src: '/b.mp3', volume: 0.8 });
  playPreview('/b.mp3');
  expect([players.length, player!.src]).toEqual([1, '']);
  playPreview('/b.mp3');
  // The end clears what plays; without that the next call would count as asked again and stop the
  // sound.
  await player!.happens('ended');
  playPreview('/b.mp3');
  expect(player!.src).toBe('/b.mp3');
});
