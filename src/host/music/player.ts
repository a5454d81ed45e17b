import { newId } from '@/core/model/data/ids';
import { isOfThisEvening } from '@/core/model/games/keeping';
import type { MusicState, Song } from '@/core/model/live/live';
import type { Playlist, PlaylistSong } from '@/core/model/live/playlist';
import type { HostContext } from '../contract';
import { watchClock } from '../server/clockWatch';
import type { FoundSong } from './songs';

const historyLength = 30;
/** A page that is loaded again is back sooner. */
const longestWithoutPageMs = 10_000;
/** What a song may take beyond its length: to load, and for advertisements. */
const graceMs = 45_000;
/** For a song whose length nobody knows. */
const unknownLengthMs = 15 * 60_000;
const lookEveryMs = 1000;
/** Whoever hasn't looked for longer stood still, and the song with the whole computer. */
const stoodStillMs = 5000;

interface Kept {
  volume: number;
  /** The one that plays first. */
  queue: Song[];
  history: Song[];
  /** What is still to come of the playlist in the background. */
  playlist: { id: string; songs: string[] } | null;
  /** The viewer's wish that plays now: a crash must not lose it. */
  playing?: Song | null;
  /** Music that was stopped for a talk doesn't go on by itself after a restart, or when its page is back. */
  paused?: boolean;
  changedAt?: number;
}

interface Player {
  state(): Pick<MusicState, 'current' | 'queue' | 'paused' | 'volume' | 'playlist' | 'history' | 'position'>;
  add(song: FoundSong, viewer: { id: string; name: string } | null): void;
  /** Answers whether a page is there that can play it; without one it begins as soon as one comes. */
  playPlaylist(playlist: Playlist, songs: string[]): boolean;
  stopPlaylist(): void;
  pause(paused: boolean): void;
  /** Goes on with the next song; with a name only while that one plays. */
  skip(uid?: string): void;
  /** What plays can't be heard any more: it is the next one again. */
  putBack(): void;
  stop(): void;
  clear(): void;
  remove(uid: string): boolean;
  setVolume(volume: number): void;
  /** Another program plays: it tells what, and takes songs from the queue by itself. */
  follow(current: Song | null, paused: boolean): void;
}

interface PlayerOptions {
  context: Pick<HostContext, 'store' | 'clock' | 'services'>;
  /** Songs play in a page of ours, not in another program. */
  isOwn: () => boolean;
  findPlaylist: (id: string) => Playlist | undefined;
  changed: () => void;
}

/** What plays and what comes after it. Requests of viewers go before the playlist, which goes on where it was. */
export function keepPlayer({ context, isOwn, findPlaylist, changed }: PlayerOptions): Player {
  const { store, clock, services } = context;
  const kept = store.section<Kept>('music', {
    version: 1,
    initial: () => ({ volume: 60, queue: [], history: [], playlist: null }),
  });
  let current: Song | null = null;
  let paused = false;
  /** Where in the song it was, and when. */
  let position = { seconds: 0, at: 0 };
  let pageSeenAt = clock.now();
  let lookedAt = clock.steady();
  // Or a song would end at once, or play for hours more.
  const shift = (ms: number) => {
    position = { ...position, at: position.at + ms };
    pageSeenAt += ms;
    changed();
  };
  const lookAtClock = watchClock(clock, back => shift(-back));

  const former = kept.get();
  // Nothing of another evening begins to play by itself.
  if (!isOfThisEvening(former.changedAt ?? 0, clock.now()))
    kept.set({ ...former, queue: [], playlist: null, playing: null, paused: false });
  else if (former.playing) kept.set({ ...former, queue: [former.playing, ...former.queue], playing: null });

  const keep = (part: Partial<Kept>) => {
    kept.set({ ...kept.get(), ...part, changedAt: clock.now() });
    changed();
  };
  const secondsIn = () => position.seconds + (paused ? 0 : (clock.now() - position.at) / 1000);
  const hasPage = () => services.find('pages')?.canPlaySongs() === true;

  /** Songs of the other service can't play here: they wait until the streamer goes back to it. */
  const waiting = () => kept.get().queue.filter(({ videoId }) => Boolean(videoId) === isOwn());

  /** The playlist may have changed since it was started. */
  function toCome(): { id: string; name: string; songs: PlaylistSong[] } | null {
    const { playlist } = kept.get();
    const list = playlist && findPlaylist(playlist.id);
    if (!list) return null;
    const known = new Map(list.songs.map(song => [song.id, song]));
    const songs = playlist.songs.flatMap(id => known.get(id) ?? []);
    return songs.length > 0 ? { id: list.id, name: list.name, songs } : null;
  }

  function fromPlaylist(): Song | null {
    const playlist = toCome();
    if (!playlist) return null;
    const [song, ...others] = playlist.songs;
    keep({ playlist: { id: playlist.id, songs: others.map(({ id }) => id) } });
    const { videoId, title, seconds } = song!;
    return { uid: newId('s'), videoId, title, seconds, by: '', byName: '', playlist: playlist.name };
  }

  function begin(song: Song | null, held = false): void {
    current = song;
    paused = song !== null && held;
    position = { seconds: 0, at: clock.now() };
    keep({ playing: song?.playlist ? null : song, paused: held });
  }

  function next(held = false): void {
    if (current) keep({ history: [current, ...kept.get().history].slice(0, historyLength) });
    if (!isOwn() || !hasPage()) {
      begin(null);
      return;
    }
    const [first] = waiting();
    if (first) keep({ queue: kept.get().queue.filter(({ uid }) => uid !== first.uid) });
    begin(first ?? fromPlaylist(), held);
  }

  function putBack(): void {
    if (current && !current.playlist) keep({ queue: [current, ...kept.get().queue] });
    begin(null, paused);
  }

  /** Nobody may ever tell that a song has ended: the page was closed, or its player hangs. */
  function look(): void {
    lookAtClock();
    const sinceLast = clock.steady() - lookedAt;
    lookedAt += sinceLast;
    if (sinceLast > stoodStillMs) shift(sinceLast - lookEveryMs);
    if (!isOwn()) return;
    const now = clock.now();
    if (hasPage()) pageSeenAt = now;
    else if (current && now - pageSeenAt >= longestWithoutPageMs) putBack();
    if (!current) {
      const { paused: held } = kept.get();
      const isMore = waiting().length > 0 || toCome() !== null;
      if (isMore && hasPage()) next(held);
      else if (!isMore && held) keep({ paused: false });
      return;
    }
    const longest = current.seconds > 0 ? current.seconds * 1000 + graceMs : unknownLengthMs;
    if (!paused && secondsIn() * 1000 > longest) next();
  }
  clock.every(lookEveryMs, look);

  return {
    state() {
      const { volume, history } = kept.get();
      const playlist = toCome();
      return {
        current,
        queue: waiting(),
        paused,
        volume,
        history,
        playlist: playlist && { name: playlist.name, left: playlist.songs.length },
        position,
      };
    },
    add({ explicit, ...song }, viewer) {
      const queued = { uid: newId('s'), ...song, by: viewer?.id ?? '', byName: viewer?.name ?? '' };
      keep({ queue: [...kept.get().queue, queued] });
      // A request doesn't wait for the end of a whole playlist, but for that of the song.
      if (!current) look();
    },
    playPlaylist({ id }, songs) {
      keep({ playlist: { id, songs } });
      if (!current || current.playlist) next();
      return hasPage();
    },
    stopPlaylist() {
      keep({ playlist: null });
      if (current?.playlist) next();
    },
    pause(next) {
      if (!current || paused === next) return;
      position = { seconds: secondsIn(), at: clock.now() };
      paused = next;
      keep({ paused });
    },
    skip(uid) {
      if (current && (uid === undefined || uid === current.uid)) next();
    },
    putBack,
    stop() {
      keep({ queue: [], playlist: null });
      if (current) next();
    },
    clear: () => keep({ queue: [] }),
    remove(uid) {
      const { queue } = kept.get();
      const left = queue.filter(song => song.uid !== uid);
      if (left.length !== queue.length) keep({ queue: left });
      return left.length !== queue.length;
    },
    setVolume: volume => keep({ volume }),
    follow(song, isPaused) {
      if (song?.uid === current?.uid && isPaused === paused) return;
      if (current && song?.uid !== current.uid)
        keep({ history: [current, ...kept.get().history].slice(0, historyLength), playing: null });
      current = song;
      paused = isPaused;
      changed();
    },
  };
}
