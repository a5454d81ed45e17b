/*
 * Serves the streamer's playlists over HTTP routes and keeps them in one stored section. A request
 * body is checked by a zod shape first; the handler then builds a new array of lists, and `done`
 * stores it, tells the player and answers with all the lists. Refusals carry the lists too, so
 * that a page can show the present state after either outcome. The same shapes and limits check a
 * backup before it replaces everything.
 */
import { z } from 'zod';
import { newId } from '@/core/model/data/ids';
import { shuffled } from '@/core/model/games/chance';
import type { Playlist } from '@/core/model/live/playlist';
import { cutText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';
import { longestTitle, type SongSource } from './songs';

/**
 * The refusal texts below name 100 and 500 in words, so a new limit has to be changed there as
 * well.
 */
const mostPlaylists = 100;
const mostSongs = 500;

const nameShape = z.object({ name: z.string().trim().min(1).max(60) });
/**
 * A title that is too long is cut, not refused. The range of `seconds` is checked before rounding,
 * so 212.6 becomes 213. Zero passes; the player then treats the length as unknown.
 */
const songShape = z.object({
  song: z.object({
    videoId: z.string().regex(/^[\w-]{11}$/),
    title: z.string().transform(title => cutText(title, longestTitle)),
    seconds: z.number().min(0).max(1e6).transform(Math.round),
  }),
});
const id = z.string().min(1).max(64);
const playlistsShape = z
  .array(nameShape.extend({ id, songs: z.array(songShape.shape.song.extend({ id })).max(mostSongs) }))
  .max(mostPlaylists);
const newSongShape = z.union([songShape, z.object({ query: z.string().trim().min(1).max(300) })]);
const moveShape = z.object({ from: z.number().int().min(0), to: z.number().int().min(0) });
/**
 * A missing or malformed body means the whole list in its own order. One bad field drops the other
 * too: a negative `from` also loses `shuffle`.
 */
const playShape = z
  .object({ shuffle: z.boolean().optional(), from: z.number().int().min(0).optional() })
  .catch({});

/**
 * `songs` holds ids in the order they are to play, which may be shuffled or only the end of the
 * list.
 */
interface PlaylistPlayer {
  /** Answers whether it can be heard now. */
  play(playlist: Playlist, songs: string[]): boolean;
  /** Songs of it are gone, or the whole of it. */
  changed(): void;
}

/** The streamer's own lists of songs. */
export function keepPlaylists(
  {
    routes,
    store,
    backup,
    refuse,
    translate,
    log,
  }: Pick<HostContext, 'routes' | 'store' | 'backup' | 'refuse' | 'translate' | 'log'>,
  source: SongSource,
  player: PlaylistPlayer,
) {
  const kept = store.section<Playlist[]>('playlists', { version: 1, initial: () => [] });
  const find = (id: string | undefined) => kept.get().find(playlist => playlist.id === id);

  /** Every answer carries the lists as they are now. */
  const done = (lists: Playlist[] = kept.get()) => {
    // Compared by identity: a change must come as a new array, or it is neither stored nor told to
    // the player.
    if (lists !== kept.get()) {
      kept.set(lists);
      player.changed();
    }
    return { ok: true, playlists: lists };
  };
  const failed = (text: string) => ({ ...refuse(text), playlists: kept.get() });
  const gone = () => failed('הפלייליסט כבר נמחק.');
  const unnamed = () => failed('תן לפלייליסט שם, עד 60 תווים.');
  const notDone = () => failed('הפעולה נכשלה. נסה שוב.');
  const change = (changed: Playlist) =>
    done(kept.get().map(playlist => (playlist.id === changed.id ? changed : playlist)));

  backup.add('playlists', {
    read: kept.get,
    check: value => playlistsShape.safeParse(value).success,
    // Parsed again because the shape also trims, cuts and rounds; what is stored is its output,
    // not the raw backup.
    restore: value => done(playlistsShape.parse(value)),
  });

  routes.get('/api/playlists', () => done());

  routes.post('/api/playlists', { body: nameShape, refused: unnamed, isEdit: true }, ({ body }) => {
    if (kept.get().length >= mostPlaylists) return failed('יש כבר 100 פלייליסטים. מחק אחד כדי ליצור חדש.');
    return done([...kept.get(), { id: newId('l'), name: body.name, songs: [] }]);
  });

  routes.patch('/api/playlists/:id', { body: nameShape, refused: unnamed }, ({ params, body }) => {
    const playlist = find(params.id);
    return playlist ? change({ ...playlist, name: body.name }) : gone();
  });

  routes.delete('/api/playlists/:id', ({ params }) =>
    find(params.id) ? done(kept.get().filter(({ id }) => id !== params.id)) : gone(),
  );

  const newSong = { body: newSongShape, refused: notDone, isEdit: true };
  routes.post('/api/playlists/:id/songs', newSong, async ({ params, body }) => {
    let song: z.output<typeof songShape>['song'];
    if ('song' in body) song = body.song;
    else {
      try {
        const found = await source.find(body.query);
        if (!found?.videoId) return failed('לא נמצא שיר כזה ב-YouTube.');
        const { videoId, title, seconds } = found;
        song = { videoId, title, seconds };
      } catch (error) {
        log.warn('The search on YouTube failed', error);
        return failed('החיפוש ב-YouTube לא עובד כרגע. בדוק את האינטרנט ונסה שוב.');
      }
    }
    // It may have gone while the search went on.
    const playlist = find(params.id);
    if (!playlist) return gone();
    // Counted after the search as well, since other requests may have added songs meanwhile.
    // Nothing is awaited from here to `change`, so no other edit is overwritten.
    if (playlist.songs.length >= mostSongs) return failed('הפלייליסט מלא: יש בו 500 שירים.');
    return change({ ...playlist, songs: [...playlist.songs, { id: newId('s'), ...song }] });
  });

  routes.delete('/api/playlists/:id/songs/:song', ({ params }) => {
    const playlist = find(params.id);
    if (!playlist) return gone();
    // An id that isn't in the list removes nothing and still answers as a success.
    return change({ ...playlist, songs: playlist.songs.filter(({ id }) => id !== params.song) });
  });

  const move = { body: moveShape, refused: notDone, isEdit: true };
  routes.post('/api/playlists/:id/move', move, ({ params, body: { from, to } }) => {
    const playlist = find(params.id);
    if (!playlist) return gone();
    const song = playlist.songs[from];
    if (!song || to >= playlist.songs.length) return notDone();
    // `to` counts in the list without the moved song: with a, b, c, moving 0 to 2 leaves b, c and
    // then gives b, c, a.
    return change({ ...playlist, songs: playlist.songs.toSpliced(from, 1).toSpliced(to, 0, song) });
  });

  routes.post('/api/playlists/:id/play', { body: playShape }, ({ params, body: { shuffle, from = 0 } }) => {
    const playlist = find(params.id);
    if (!playlist) return gone();
    // A `from` past the end leaves nothing and is answered like an empty list. Shuffling mixes
    // only the songs from there on.
    const songs = playlist.songs.slice(from).map(({ id }) => id);
    if (songs.length === 0) return failed('הפלייליסט ריק.');
    const isHeard = player.play(playlist, shuffle ? shuffled(songs, Math) : songs);
    const message = translate('הפלייליסט יתחיל כשהאפליקציה למחשב תהיה פתוחה');
    return isHeard ? done() : { ...done(), message };
  });

  return { find };
}
