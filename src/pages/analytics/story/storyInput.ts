import type { ChatUser } from '@/core/model/events/events';
import type { LiveState } from '@/core/model/live/live';
import type { RankedUser } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { defaultStoryMessage, type StorySettings } from './storySettings';

export interface StorySection {
  title: string;
  /** How a single one reads, and the word behind all other numbers. */
  one: string;
  unit: string;
  /** Best first. */
  rows: { user: ChatUser; value: number }[];
}

/** All that the picture tells. */
export interface StoryInput {
  theme: string;
  color: string;
  /** In degrees. */
  hue: number;
  name: string;
  avatar: string;
  message: string;
  /** Null leaves the figure out. */
  viewers: number | null;
  likes: number | null;
  sections: StorySection[];
}

type StoryLive = Pick<LiveState, 'stats' | 'conn' | 'data'>;

/** Nobody thanks the viewer who was made up for a test. */
const realOnes = <Row extends { user: ChatUser }>(ranking: readonly Row[]): Row[] =>
  ranking.filter(({ user }) => !isTestViewer(user));

const hasLiveRanks = ({ stats }: StoryLive): boolean =>
  [stats.topGifters, stats.topLikers, stats.topSharers].some(
    ranking => realOnes<{ user: ChatUser }>(ranking).length > 0,
  );

/** Tells which stream the rankings are of: until the next one begins, the live figures are those of the last. */
export function storySource(live: StoryLive, latest: StreamSession | null): string {
  const ranked = hasLiveRanks(live);
  const onAir = live.conn.status === 'connected' || live.conn.status === 'connecting';
  if (ranked && onAir) return translate('הדירוגים מהשידור שרץ עכשיו.');
  if (ranked || latest) return translate('אין שידור פעיל, אז התומכים והלייקים לקוחים מהשידור האחרון.');
  return translate('אחרי השידור הראשון הדירוגים יופיעו כאן.');
}

/** Whom the picture is of, while the streamer has written no other name; empty when nobody has ever been connected. */
const streamerName = ({ stats, conn, data }: StoryLive): string =>
  stats.streamer?.name || conn.username || data?.settings.tiktokUsername || '';

/** After a stream has ended and the program has been started again, the last stream that is kept speaks for it. */
export function storyInput(
  settings: StorySettings,
  live: StoryLive,
  latest: StreamSession | null,
): StoryInput {
  const { stats } = live;
  const ranked = hasLiveRanks(live);
  const gifters: readonly RankedUser[] = ranked
    ? stats.topGifters.map(({ user, coins }) => ({ user, value: coins }))
    : (latest?.topGifters ?? []);
  const section = (
    title: string,
    one: string,
    unit: string,
    ranking: readonly RankedUser[],
    rows: number,
  ) => ({
    title,
    one,
    unit,
    rows: realOnes(ranking)
      .slice(0, rows)
      .map(({ user, value }) => ({ user, value })),
  });
  const likes = ranked || stats.likes > 0 ? stats.likes : (latest?.likes ?? 0);
  return {
    theme: settings.theme,
    color: settings.color,
    hue: settings.hues[settings.theme] ?? 0,
    name: settings.name.trim() || streamerName(live) || translate('השידור שלי'),
    avatar: settings.photo || stats.streamer?.avatar || '',
    message: settings.message.trim() || defaultStoryMessage(),
    viewers: settings.viewers ? (ranked ? stats.peakViewers : (latest?.peakViewers ?? 0)) : null,
    likes: settings.likes ? likes : null,
    sections: [
      section(
        translate('תומכים'),
        translate('מטבע אחד'),
        translate('מטבעות¦unit'),
        gifters,
        settings.gifters,
      ),
      section(
        translate('לייקים'),
        translate('לייק אחד'),
        translate('לייקים¦unit'),
        ranked ? stats.topLikers : [],
        settings.likers,
      ),
      section(
        translate('שיתופים'),
        translate('שיתוף אחד'),
        translate('שיתופים¦unit'),
        ranked ? stats.topSharers : [],
        settings.sharers,
      ),
    ],
  };
}
