/*
 * Takes songs from the chat, the dashboard and playlists, and plays them either in the program's
 * own player or through Spotify, as the settings say. Chat commands and routes meet in the same
 * few functions: request() searches, checks and queues a song, and operate() and setVolume() act
 * on whichever player is chosen. The source is read from the settings at every step, so it may
 * change while the program runs. Whatever pages see goes through the live "music" part, which is
 * told of each change.
 */
import { z } from 'zod';
import { plainSigns } from '@/core/model/chat/typedText';
import type { OperationResult } from '@/core/model/data/result';
import { isolateText } from '@/core/model/text/textDirection';
import { parseUserList } from '@/core/model/viewers/username';
import { type HostContext, RawAnswer } from '../contract';
import { tellReasons } from '../play/reasons';
import { mayOrder, readCommand } from './commands';
import { keepPlayer } from './player';
import { keepPlaylists } from './playlists';
import { followSpotify } from './remote';
import type { FoundSong, SongSource } from './songs';
import { spotify as speakToSpotify } from './spotify';
import { youTube } from './youTube';

/** Requests of the chat that wait for their search; a busy chat would send hundreds at once. */
const mostWaiting = 10;
const rememberedSearches = 200;
const longestQuery = 300;
/** By then the program has come up, and hardly anybody is on air yet. */
const prepareMs = 5000;

const volumeShape = z.object({ volume: z.number().min(0).max(100) });
const songShape = z.object({ query: z.string().max(longestQuery).trim().min(1) });

type Viewer = { id: string; name: string };

/**
 * The real search is put in here, so music() can be run with another one.
 */
export default (context: HostContext) => music(context, youTube());

/** Songs that viewers and streamer ask for, and playlists behind them. */
export function music(context: HostContext, youTubeSongs: SongSource): void {
  const { data, live, road, routes, services, secrets, refuse, translate, clock, log } = context;
  const reasons = tellReasons(context);
  const settings = () => data.current.music;
  const isOwn = () => settings().source === 'youtube';
  const spotify = speakToSpotify({ secrets, clock });

  // The callback names player and remote, which are declared below, so it must not run before they
  // are set.
  const part = live.part('music', () => ({
    ...player.state(),
    source: settings().source,
    spotify: remote.status(),
  }));
  const changed = () => part.changed();
  // Player and playlists need each other. The lookup is wrapped in a function and reads playlists
  // only when called, whereas playlists takes player.playPlaylist at once; so the player has to be
  // made first.
  const player = keepPlayer({ context, isOwn, changed, findPlaylist: id => playlists.find(id) });
  const remote = followSpotify({ context, spotify, player, changed, isWanted: () => !isOwn() });
  const playlists = keepPlaylists(context, youTubeSongs, {
    play: player.playPlaylist,
    changed,
  });

  const found = new Map<string, FoundSong>();
  async function search(query: string): Promise<FoundSong | null> {
    // The source is part of the key, because the same words find another song on the other
    // service.
    const key = `${settings().source} ${query.toLowerCase()}`;
    const known = found.get(key);
    if (known) return known;
    const song = await (isOwn() ? youTubeSongs : spotify).find(query);
    // Only a song that was found is remembered. An empty or failed search is done afresh the next
    // time.
    if (song) found.set(key, song);
    // A Map keeps the order of insertion, so the 201st song pushes out the one stored longest ago,
    // even if it was asked for a moment ago.
    if (found.size > rememberedSearches) found.delete(found.keys().next().value!);
    return song;
  }

  async function request(query: string, viewer: Viewer | null): Promise<OperationResult> {
    const { maxQueue, maxMinutes, allowExplicit } = settings();
    const isFull = () => player.state().queue.length >= settings().maxQueue;
    const full = () => refuse('התור מלא: כבר מחכים בו {0} שירים.', maxQueue);
    if (isFull()) return full();
    if (!isOwn() && spotify.account === null) return refuse('ספוטיפיי לא מחובר. חבר אותו בעמוד המוזיקה.');
    let song: FoundSong | null;
    try {
      song = await search(query);
    } catch (error) {
      if (!isOwn()) return { ok: false, message: remote.inWords(error) };
      log.warn('The search on YouTube failed', error);
      return refuse('החיפוש ב-YouTube לא עובד כרגע. בדוק את האינטרנט ונסה שוב.');
    }
    if (!song) return refuse('לא נמצא שיר כזה.');
    // Zero means no limit. With 5 minutes a song of 300 seconds is let in and one of 301 isn't.
    if (maxMinutes > 0 && song.seconds > maxMinutes * 60)
      return refuse('השיר ארוך מדי: אפשר עד {0} דקות.', maxMinutes);
    if (song.explicit && !allowExplicit) return refuse('השיר מסומן כבוטה, ושירים כאלה סגורים בהגדרות.');
    // Asked again, since others may have filled the queue while the search was under way.
    if (isFull()) return full();
    player.add(song, viewer);
    remote.look();
    return { ok: true };
  }

  // ---- The chat ------------------------------------------------------------------------------------

  /** One search after the other, and one a viewer. */
  const waiting = new Map<string, { query: string; viewer: Viewer; trial?: object }>();
  let searching = false;
  // A call during a running search returns at once. Nothing is lost by that: going through a Map
  // also reaches entries added meanwhile, so the running loop takes the new request too.
  async function searchWaiting(): Promise<void> {
    if (searching) return;
    searching = true;
    for (const [id, { query, viewer, trial }] of waiting) {
      try {
        const { ok, message } = await request(query, viewer);
        const text = translate('השיר של {0} לא נוסף: {1}', isolateText(viewer.name), message ?? '');
        if (!ok && message) reasons.tell(message, text, trial);
      } catch (error) {
        log.error('A song request failed', error);
      }
      // Only now, so a viewer can't ask again while the song is still being searched for, and the
      // running search counts among the ten.
      waiting.delete(id);
    }
    // Nothing is awaited between the end of the loop and this line, so no request can slip in
    // between and be left lying.
    searching = false;
  }

  road.join('automations', 'whole', ({ event, source, outcome }) => {
    if (event.type !== 'chat') return;
    const command = readCommand(event.text, settings());
    if (!command) return;
    const { user } = event;
    // Where no service knows the listed viewers, the list itself is read and compared with the
    // viewer's id.
    const isListed = (users: string) =>
      services.find('listedViewers')?.has(users, user) ?? parseUserList(users).includes(user.id);
    if (!mayOrder(settings(), user, isListed)) return;
    const { name, params } = command;
    const { current, queue } = player.state();
    /** What somebody else has asked for is theirs, where the streamer says so. */
    const mayTake = (by = '') => !settings().skipRequesterOnly || by === '' || by === user.id;
    switch (name) {
      case 'play': {
        const query = params.slice(0, longestQuery);
        // Dropped without a word. Like the other early returns below, it also skips the line that
        // tells the outcome the player was reached.
        if (!query || waiting.has(user.id) || waiting.size >= mostWaiting) return;
        waiting.set(user.id, {
          query,
          viewer: { id: user.id, name: user.name },
          trial: source === 'simulated' ? outcome : undefined,
        });
        // Not awaited: the event would otherwise be held up until the search is done.
        void searchWaiting();
        break;
      }
      case 'skip':
        if (!current || !mayTake(current.by)) return;
        void operate('skip');
        break;
      case 'volume': {
        // Digits of other scripts become plain ones first, so "٤٠" sets 40. "loud" and "101"
        // change nothing.
        const volume = plainSigns(params);
        if (!/^\d{1,3}$/.test(volume) || Number(volume) > 100) return;
        void setVolume(Number(volume));
        break;
      }
      case 'remove': {
        // Viewers count from 1, so "1" is the first in the queue. A missing number gives index -1
        // and a word gives NaN; both find no song.
        const song = queue[Number(plainSigns(params)) - 1];
        // A moderator may remove anybody's song here, while skipping the current one has no such
        // exception.
        if (!song || !(mayTake(song.by) || user.moderator)) return;
        player.remove(song.uid);
        break;
      }
      default:
        void operate(name);
    }
    outcome.games.push(translate('נגן מוזיקה'));
  });

  // ---- The player ----------------------------------------------------------------------------------

  type Operation = 'pause' | 'resume' | 'skip' | 'stop' | 'clear';
  // Stop empties the queue and then halts the music; clear ends after the queue and leaves the
  // current song playing, whatever the source.
  async function operate(operation: Operation): Promise<OperationResult> {
    if (operation === 'clear' || operation === 'stop') player.clear();
    if (operation === 'clear') return { ok: true };
    if (!isOwn()) {
      // Spotify is given no stop of its own: it is paused, with the queue already emptied above.
      const order = { pause: 'pause', stop: 'pause', resume: 'play', skip: 'next' } as const;
      const trouble = await remote.order(() => spotify.order(order[operation]));
      return trouble ? { ok: false, message: trouble } : { ok: true };
    }
    if (operation === 'skip') player.skip();
    else if (operation === 'stop') player.stop();
    else player.pause(operation === 'pause');
    return { ok: true };
  }
  async function setVolume(volume: number): Promise<OperationResult> {
    // Set here for both sources. It stays set even if Spotify then doesn't take the order.
    player.setVolume(volume);
    const trouble = isOwn() ? null : await remote.order(() => spotify.setVolume(volume));
    return trouble ? { ok: false, message: trouble } : { ok: true };
  }

  for (const operation of ['pause', 'resume', 'skip', 'stop', 'clear'] as const)
    routes.post(`/api/music/${operation}`, () => operate(operation));
  routes.post('/api/music/volume', { body: volumeShape }, ({ body }) => setVolume(Math.round(body.volume)));
  const noSong = () => refuse('כתוב שם של שיר, או הדבק לינק.');
  routes.post('/api/music/add', { body: songShape, refused: noSong }, ({ body }) =>
    request(body.query, null),
  );
  // The uid names the song that ended. If the report comes twice, the second no longer fits the
  // current song and must not skip the next one.
  routes.post('/api/music/ended/:uid', ({ params }) => {
    player.skip(params.uid);
    return { ok: true };
  });
  routes.delete('/api/music/queue/:index', { isEdit: false }, ({ params, query }) => {
    const song = player.state().queue[Number(params.index)];
    // The queue may have moved on since the streamer saw it.
    const uid = query.uid || song?.uid;
    return uid && player.remove(uid) ? { ok: true } : refuse('השיר כבר לא בתור.');
  });
  routes.post('/api/playlists-stop', () => {
    player.stopPlaylist();
    return { ok: true };
  });
  /** It holds up everything else for a moment: at the first request of an evening the audience would see that. */
  const prepare = () => {
    if (settings().enabled && isOwn()) youTubeSongs.prepare?.();
  };
  clock.after(prepareMs, prepare);
  data.onChange(sections => {
    if (!sections.has('music')) return;
    prepare();
    // What plays there isn't heard here, and the other way round.
    const isVideo = Boolean(player.state().current?.videoId);
    // A video that was playing goes back to the queue when the source changes to Spotify; in the
    // other direction the player lets go of what it followed there.
    if (isVideo && !isOwn()) player.putBack();
    else if (!isVideo && isOwn()) player.follow(null, false);
    changed();
  });

  // ---- Signing in to Spotify -----------------------------------------------------------------------

  routes.post('/api/spotify/login', ({ headers }) => {
    const { spotifyClientId } = settings();
    if (!/^[0-9a-f]{32}$/i.test(spotifyClientId)) return refuse('הדבק קודם את ה-Client ID.');
    // The port the page was opened on, such as 3000 from "localhost:3000". Without one in the
    // header it is 80, the default of HTTP.
    const port = headers.host?.match(/:(\d+)$/)?.[1] ?? '80';
    // The name "localhost" is refused there.
    const redirect = `http://127.0.0.1:${port}/api/spotify/callback`;
    return { ok: true, url: spotify.signInAddress(spotifyClientId, redirect) };
  });
  routes.get('/api/spotify/callback', async ({ query }) => {
    // A sign-in that throws counts as not completed, so the browser gets a readable page with
    // status 400.
    const done = await spotify.finishSignIn(query).catch(() => false);
    changed();
    remote.look();
    return new RawAnswer(
      page(
        done
          ? translate('ספוטיפיי מחובר. אפשר לסגור את הדף ולחזור ל-TAVRO.')
          : translate('החיבור לספוטיפיי לא הושלם. חזור ל-TAVRO ונסה שוב.'),
      ),
      { 'content-type': 'text/html; charset=utf-8' },
      done ? 200 : 400,
    );
  });
  routes.post('/api/spotify/logout', () => {
    spotify.signOut();
    // Without an account nothing can be followed any more, so the song from there is let go.
    player.follow(null, false);
    changed();
    return { ok: true };
  });
}

/**
 * The text is put into the markup unescaped, so it must stay one of the program's own sentences.
 */
const page = (text: string): string =>
  `<!doctype html><meta charset="utf-8"><title>TAVRO</title><body dir="auto" style="font:20px system-ui;display:grid;place-items:center;min-height:90vh;background:#0b0e13;color:#e8edf4"><p>${text}</p>`;
