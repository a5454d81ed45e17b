import type { ChallengeState } from '../challenges/teamChallenge';
import type { AppData } from '../data/appData';
import type {
  ActionPlay,
  FeedItem,
  LikeBurst,
  LiveAlert,
  SoundPlay,
  SpeechPlay,
  TopGiftShow,
  VipPlay,
} from '../events/events';
import type { ArenaGames, PlayState, WordGames } from '../games/gameGroups';
import type { CloudConfig } from '../service/cloudConfigSchema';
import type { ImportStatus } from '../service/tikfinityImport';
import type { Orientation } from '../widgets/widget';
import type { StatsRecord } from './stats';

/** The one live record of a page, and the messages that change it. */
export interface LiveState {
  online: boolean;
  data: AppData | null;
  stats: StatsRecord;
  conn: ConnState;
  presence: Presence;
  feed: FeedItem[];
  music: MusicState;
  games: GamesState;
  integrations: IntegrationsStatus;
  cloud: CloudRecord | null;
  relay: RelayStatus | null;
}

export interface ConnState {
  status: 'idle' | 'waiting' | 'connecting' | 'connected' | 'error';
  username: string;
  message: string;
}

/** Open overlay pages: full screens by orientation, single widgets by link key. */
export interface Presence {
  portrait: number;
  landscape: number;
  links: Record<string, number>;
}

export interface Song {
  /** Names its place in the queue, as one song may stand there twice. */
  uid: string;
  /** The video on YouTube; empty for a song of Spotify. */
  videoId: string;
  /** The song on Spotify. */
  track?: string;
  title: string;
  artist?: string;
  seconds: number;
  /** The viewer who asked for it; both are empty for the streamer's own songs. */
  by: string;
  byName: string;
  /** The playlist that it comes from. */
  playlist?: string;
  cover?: string;
}

export interface MusicState {
  current: Song | null;
  queue: Song[];
  paused: boolean;
  /** 0 to 100 */
  volume: number;
  source?: 'youtube' | 'spotify';
  spotify?: { connected: boolean; account: string; message: string };
  /** What plays when nobody has asked for anything; `left` songs are still to come. */
  playlist?: { name: string; left: number } | null;
  /** Played before, the latest first. */
  history?: Song[];
  /** Where the song was at a moment: a page that comes later begins there. */
  position?: { seconds: number; at: number };
}

/**
 * The state of everything the host plays. A game adds its own section from its own folder:
 *
 *     declare module '@/core/model/live/live' {
 *       interface GamesState { wheel: WheelState | null }
 *     }
 */
export interface GamesState {
  timer: TimerState;
  teams: ChallengeState;
  giveaway: GiveawayState;
  arena?: ArenaGames;
  words?: WordGames;
  play?: PlayState;
  moments?: Moments;
  feeds?: Feeds;
}

/**
 * What has just happened to viewers: entrances, level-ups, treasure. Each feature adds its own record from its own
 * folder, with an optional field, and keeps it short (`recent`): all of it goes along with every message.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Moments {}

/** The same for what is told and listed: announcements, changes of points, pinned messages. */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Feeds {}

export interface TimerState {
  running: boolean;
  remainingMs: number;
  endsAt: number;
}

export interface GiveawayState {
  /** The keyword that is still heard, a moment after the giveaway has closed. */
  late?: string;
  open: boolean;
  keyword: string;
  entries: number;
  recent: { id: string; name: string; avatar: string }[];
  winners: { id: string; name: string; avatar: string }[];
  /** They have won on an earlier stream: the streamer still wants to know them, the audience doesn't. */
  past?: boolean;
}

export type IntegrationState = 'off' | 'connecting' | 'ok' | 'error';

export interface IntegrationsStatus {
  obs: { status: IntegrationState; message: string; scenes: string[]; current?: string };
  eventApi: { status: IntegrationState; message: string; clients: number };
  streamlabs?: { status: IntegrationState; message: string };
  /** Only the application's own window listens to keys everywhere; `taken` are those of the teams that it can't have. */
  keys?: { taken: string[] };
}

export interface CloudRecord {
  config: CloudConfig;
}

export interface RelayStatus {
  state: 'off' | 'logged-out' | 'connecting' | 'online' | 'replaced' | 'ended';
  /** How many browsers control this computer through the maker's web service. */
  web?: number;
  /** Where the dashboard opens from any browser, such as `example.com/app`. */
  address: string;
}

export type Hello = (
  | {
      t: 'hello';
      role: 'dashboard';
      /** The application's own window, where the stream's sound plays best. */
      audio: boolean;
      /** Has a player for songs. */
      songs?: boolean;
    }
  | { t: 'hello'; role: 'overlay'; orientation: Orientation; link?: string }
) & {
  /** Browsers keep a page mute until somebody clicks into it. */
  mute?: boolean;
  /** It can't read anything aloud. */
  voiceless?: boolean;
  /** A source in OBS, and no browser window that somebody has opened to have a look. */
  obs?: boolean;
  /** No scene that is on air in OBS has this source: what it plays may be heard by nobody. */
  hidden?: boolean;
};

/** Everything the host says to the pages. */
export type HostMessage =
  | { t: 'data'; data: AppData }
  | { t: 'music'; music: MusicState }
  | { t: 'stats'; stats: StatsRecord }
  | { t: 'conn'; conn: ConnState }
  | { t: 'presence'; presence: Presence }
  | { t: 'event'; item: FeedItem }
  | { t: 'history'; items: FeedItem[] }
  | { t: 'games'; games: GamesState }
  | { t: 'integrations'; status: IntegrationsStatus }
  | { t: 'cloud'; cloud: CloudRecord | null }
  | { t: 'relay'; relay: RelayStatus | null }
  | { t: 'build'; build: string }
  | { t: 'language'; code: string }
  | { t: 'alert'; alert: LiveAlert }
  | { t: 'vip'; play: VipPlay }
  | { t: 'action'; play: ActionPlay }
  | { t: 'stop' }
  /** Automations were switched off: what they have on screen still plays to its end, and what waits never begins. */
  | { t: 'automationsOff' }
  | { t: 'testsOver' }
  | { t: 'sound'; sound: SoundPlay }
  | { t: 'tts'; tts: SpeechPlay }
  /** These are neither read aloud nor shown any more: the comments that they come from were removed. */
  | { t: 'unsaid'; texts: string[] }
  /** Lines of the chat, by their ids, for pages that keep more of them than the statistics. */
  | { t: 'removed'; lines: number[] }
  | { t: 'notice'; text: string }
  | { t: 'import'; status: ImportStatus }
  | { t: 'topGiftShow'; show: TopGiftShow }
  | { t: 'likes'; likes: LikeBurst[] }
  | { t: 'demo'; target: string };
