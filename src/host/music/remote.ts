import { newId } from '@/core/model/data/ids';
import type { Song } from '@/core/model/live/live';
import type { HostContext } from '../contract';
import type { keepPlayer } from './player';
import type { FoundSong } from './songs';
import { type Spotify, SpotifyError, type SpotifyTrouble } from './spotify';

const lookEveryMs = 5000;

interface RemoteOptions {
  context: Pick<HostContext, 'clock' | 'log' | 'translate'>;
  spotify: Spotify;
  player: ReturnType<typeof keepPlayer>;
  /** Songs are to play there. */
  isWanted: () => boolean;
  changed: () => void;
}

/**
 * Follows the streamer's Spotify. A song can't be taken out of its queue again, so it is handed over only when it is the
 * next one; until then viewers and streamer can still change their minds.
 */
export function followSpotify({ context, spotify, player, isWanted, changed }: RemoteOptions) {
  const { clock, log, translate } = context;
  let message = '';
  let handed: Song | null = null;
  /** The one that may have arrived there, though no answer came back. */
  let unanswered: Song | null = null;
  /** What played there at the last look. */
  let lastTrack: string | undefined;
  let looking = false;

  const words: Record<SpotifyTrouble, string> = {
    signedOut: 'ספוטיפיי התנתק. התחבר אליו שוב.',
    premium: 'הוספה לתור דורשת ספוטיפיי פרימיום.',
    noPlayer: 'ספוטיפיי לא מתנגן עכשיו. פתח אותו במחשב והפעל שיר, והבקשות ייכנסו לתור.',
    busy: 'ספוטיפיי מבקש להמתין רגע. הבקשות ייכנסו לתור עוד מעט.',
    away: 'ספוטיפיי לא עונה. בדוק את האינטרנט.',
    refused: 'ספוטיפיי לא קיבל את הבקשה. נסה שוב.',
  };
  const inWords = (error: unknown): string => {
    if (!(error instanceof SpotifyError)) throw error;
    return translate(words[error.trouble]);
  };
  const tell = (text: string) => {
    if (text === message) return;
    message = text;
    changed();
  };

  async function look(): Promise<void> {
    if (looking || !isWanted() || spotify.account === null) return;
    looking = true;
    try {
      const there = await spotify.player();
      const song = there?.song ?? null;
      showPlaying(song, there?.isPlaying ?? false);
      // Skipped before we saw it, or thrown out there: it would hold up all others.
      if (handed && song && song.track !== lastTrack && !(await isComing(handed))) {
        player.remove(handed.uid);
        handed = null;
      }
      lastTrack = song?.track;
      const { queue } = player.state();
      // What was handed over and then removed from the list is still on its way there.
      const next = queue.find(({ track, uid }) => track && uid !== handed?.uid);
      if (there && next && !handed) await handOver(next, song);
      tell(there || queue.length === 0 ? '' : translate(words.noPlayer));
    } catch (error) {
      try {
        tell(inWords(error));
      } catch {
        log.warn('Spotify could not be followed', error);
      }
    } finally {
      looking = false;
    }
  }

  function showPlaying(song: FoundSong | null, isPlaying: boolean): void {
    const { current } = player.state();
    if (!song) player.follow(null, false);
    else if (handed && song.track === handed.track) {
      player.remove(handed.uid);
      player.follow(handed, !isPlaying);
      handed = null;
    } else if (song.track === current?.track) player.follow(current, !isPlaying);
    else {
      const { explicit: _, ...own } = song;
      player.follow({ uid: newId('s'), ...own, by: '', byName: '' }, !isPlaying);
    }
  }

  const isComing = async ({ track }: Song): Promise<boolean> => (await spotify.upcoming()).includes(track!);

  async function handOver(next: Song, playing: FoundSong | null): Promise<void> {
    const isThere = next.uid === unanswered?.uid && (playing?.track === next.track || (await isComing(next)));
    unanswered = next;
    try {
      if (!isThere) await spotify.queue(next.track!);
      unanswered = null;
    } catch (error) {
      // Refused, it can't have arrived; the same song further on there is the streamer's own.
      if (error instanceof SpotifyError && error.trouble !== 'away') unanswered = null;
      throw error;
    }
    handed = next;
  }

  clock.every(lookEveryMs, () => void look());

  return {
    look: () => void look(),
    status: () => ({ connected: spotify.account !== null, account: spotify.account ?? '', message }),
    inWords,
    /** Runs an order; answers in words why it didn't work. */
    async order(run: () => Promise<void>): Promise<string | null> {
      try {
        await run();
        void look();
        return null;
      } catch (error) {
        return inWords(error);
      }
    },
  };
}
