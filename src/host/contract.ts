import type { IncomingHttpHeaders } from 'node:http';
import type { Readable } from 'node:stream';
import type { z } from 'zod';
import type { AppData } from '@/core/model/data/appData';
import type { OperationResult } from '@/core/model/data/result';
import type { EventOutcome, LiveEvent, SoundPlay, SpeechPlay } from '@/core/model/events/events';
import type { Playable, PlayableName, Playables } from '@/core/model/events/plays';
import type { Limit, PassOptions } from '@/core/model/live/limits';
import type {
  CloudRecord,
  ConnState,
  GamesState,
  HostMessage,
  IntegrationsStatus,
  MusicState,
  RelayStatus,
} from '@/core/model/live/live';
import type { StatsRecord } from '@/core/model/live/stats';
import type { TextValue } from '@/core/model/text/translate';
import type { WidgetKind } from '@/core/model/widgets/widget';
import type { HostServices } from './services';

/**
 * A domain is one folder of the host: `src/host/<name>/domain.ts` exports one function as its default.
 * It is called once at start, registers all that the domain does, and may answer how to stop it. Timers,
 * routes and places on the road end by themselves; stop only what the domain opened (sockets, files).
 *
 *     export default function greetings({ routes, road, send }: HostContext) {
 *       routes.get('/api/greetings', () => ({ greetings }));
 *       road.join('games', 'whole', ({ event, outcome }) => { ... });
 *     }
 */
export type HostDomain = (context: HostContext) => (() => void | Promise<void>) | void;

export interface HostContext {
  readonly routes: Routes;
  readonly road: Road;
  readonly store: Store;
  readonly data: DataKeeper;
  readonly live: LiveRecords;
  readonly snapshot: Snapshot;
  readonly send: Sender;
  readonly player: Player;
  readonly networkDoor: NetworkDoor;
  readonly secrets: Secrets;
  readonly backup: Backup;
  readonly services: Services;
  readonly stopping: Stopping;
  readonly limits: Limits;
  readonly chatCommands: ChatCommands;
  readonly clock: Clock;
  readonly log: Log;
  /** Where the host answers this computer. */
  readonly port: number;
  /** Where a domain keeps files of its own (media, fonts): make a folder in it named after the domain. */
  readonly folder: string;
  /**
   * For everything whose id the pages compare by size (alerts, chat lines, feed items, sounds). Ids only
   * rise, also across a restart: overlays stay open in OBS meanwhile and ignore what they have passed.
   */
  nextId(): number;
  /** In the language of the dashboard; the source is the Hebrew text. */
  translate(source: string, ...values: TextValue[]): string;
  /** What a request that can't be carried out answers; the text is translated like any other. */
  refuse(source: string, ...values: TextValue[]): OperationResult;
}

// ---- The road of an event -------------------------------------------------------------------------

/** Every event passes these in this order. Within one step the domains follow in the order of their names. */
export const roadSteps = [
  'statistics',
  'viewers',
  'games',
  'automations',
  'entrances',
  'feed',
  'alert',
] as const;
export type RoadStep = (typeof roadSteps)[number];

export type EventSource = 'live' | 'simulated' | 'donation';

/**
 * The room reports a repeated gift again and again with its running total. What counts things (statistics,
 * points, games) joins for `increments`: each new part at once, with `count` being only that part. What
 * reacts to a gift (rules, feed, alert) joins for `whole`: once, when the streak has ended, with its total.
 * A gift that stands alone is both at the same moment. For all other events the two make no difference.
 */
export type GiftShare = 'increments' | 'whole';

export interface Passage {
  /** For gifts `count` is the increment or the total, as the handler asked. Never change it. */
  readonly event: LiveEvent;
  readonly source: EventSource;
  readonly at: number;
  /** False for the test viewer, who counts in the stream's numbers but enters no record that outlives it. */
  readonly lasting: boolean;
  /** Set for every gift. */
  readonly streak: Streak | null;
  /** Written by our own chat bot. Only `statistics` and `feed` are told: it is to be seen, and nothing reacts to it. */
  readonly own: boolean;
  /** Known from the step `viewers` on. */
  readonly turnout: Turnout;
  /**
   * What the event has set off so far; handlers add to it. All reports of a streak share one: at its end it tells also
   * what single gifts of it have set off.
   */
  readonly outcome: EventOutcome;
  /**
   * What may not happen again so soon is asked here. A test finds what a live event would, and waits for other tests,
   * but uses up nothing of any viewer's.
   */
  readonly limits: Limits;
}

/** How the viewer has taken part in this stream, the event included. After a restart of the host it goes on. */
export interface Turnout {
  /**
   * The viewer's first activity in this stream; coming in isn't one. Of a streak it is the first gift, and once more
   * the whole. A test finds it as a live event would, and takes it from nobody.
   */
  readonly first: boolean;
  /** Likes of all viewers. Those of tests count too, as in the statistics: a rule for every 100 likes can be tried out. */
  readonly allLikes: number;
  readonly likes: number;
  readonly shares: number;
}

export interface Streak {
  /** Names this streak; no other one ever has the same. */
  readonly key: string;
  readonly startedAt: number;
  /** All gifts so far. */
  readonly total: number;
  readonly ended: boolean;
}

export interface EventOrigin {
  source: EventSource;
  /**
   * Only for a gift that the room can repeat: `count` is then the running total. `ended` is the room's mark
   * of the last report; without one the streak ends after five silent seconds. `id` tells streaks of one
   * viewer and gift apart, where the room gives one.
   */
  streak?: { ended: boolean; id?: string };
}

export interface Road {
  /** The one way in for events of every source. */
  handle(event: LiveEvent, origin: EventOrigin): EventOutcome;
  /** The chat bot is about to write this. Without it the bot would answer itself once the room tells of the message. */
  expectOwn(text: string): void;
  /** A handler that throws is logged and passed over; the event goes on. */
  join(step: RoadStep, gifts: GiftShare, handler: (passage: Passage) => void): void;
}

// ---- What the pages see ---------------------------------------------------------------------------

/** The live records that pages hold whole. Domains give their parts of them. */
export interface LiveRecordTypes {
  stats: StatsRecord;
  games: GamesState;
  music: MusicState;
  conn: ConnState;
  integrations: IntegrationsStatus;
  cloud: CloudRecord | null;
  relay: RelayStatus | null;
}
export type LiveRecordName = keyof LiveRecordTypes;

/** Some fields of a record; a field that is a record itself (`games.feeds`) may be given in part too. */
type PartOf<R> = { [K in keyof R]?: R[K] extends unknown[] ? R[K] : Partial<R[K]> };

export interface LivePart {
  /**
   * Call after every change. The record is put together and sent soon, gathered with other changes (`games`
   * about ten times a second), and in any case before the request that caused the change is answered.
   * `'now'` sends it at once: for what pages notice only by seeing each single state, as with `stats.last`.
   */
  changed(when?: 'soon' | 'now'): void;
}

export interface LiveRecords {
  /** `read` is called whenever the record is put together; keep it quick, and give the fields in a fixed order. */
  part<N extends LiveRecordName>(name: N, read: () => PartOf<NonNullable<LiveRecordTypes[N]>>): LivePart;
  /** The whole record as pages see it at this moment. */
  read<N extends LiveRecordName>(name: N): LiveRecordTypes[N];
  /** Called soon after changes, gathered to a few times a second, also while no page is open. */
  onChange(name: LiveRecordName, listener: () => void): void;
}

export interface Snapshot {
  /**
   * What a page also gets when it connects, besides the live records, `build`, `language`, `data` and
   * `presence`, which are there already. The order of the message types is fixed.
   */
  add(read: () => HostMessage | null): void;
}

export interface Sender {
  /**
   * To every page, save single widgets that never play it. Whatever plays on a stage goes this way: the dashboard's
   * previews play it too.
   */
  all(message: HostMessage): void;
  overlays(message: HostMessage): void;
  dashboards(message: HostMessage): void;
  /** To whoever can draw it: the overlays that show a widget of these kinds, and the dashboards with their previews. */
  showing(kinds: readonly WidgetKind[], message: HostMessage): void;
  /** Plays on exactly one page, which one the streamer's sound setting decides. False when there is none. */
  sound(sound: SoundPlay): boolean;
  speech(speech: SpeechPlay): boolean;
}

// ---- What plays on the stream ---------------------------------------------------------------------

/** Clips, sounds, scenes and whatever else a domain plays for the others: `core/model/events/plays.ts` lists it. */
export interface Player {
  /**
   * Begins at once. Answers when it has begun, or why it can't, in words for the streamer; it never throws, so nobody
   * has to wait for it.
   *
   *     const { ok, message } = await player.play({ what: 'sound', url: '/media/bell.mp3', volume: 1 });
   */
  play(playable: Playable): Promise<OperationResult>;
  /**
   * Makes this domain the one that plays it. Answer soon: a request to an address that stays silent needs a time limit
   * of its own.
   */
  offer<What extends PlayableName>(
    what: What,
    play: (playable: Playables[What]) => OperationResult | Promise<OperationResult>,
  ): void;
}

// ---- Requests -------------------------------------------------------------------------------------

export interface HostRequest<Body = unknown> {
  /** Named parts of the path (`/api/viewers/:id`), decoded. Never part of a file path. */
  readonly params: Readonly<Record<string, string>>;
  readonly query: Readonly<Record<string, string>>;
  /** What the route's schema makes of it; without one any JSON value, and undefined when nothing was sent. */
  readonly body: Body;
  readonly headers: IncomingHttpHeaders;
  /** The bytes, for a route that takes its body raw. */
  readonly stream: Readable;
  /** Whether the dashboard on this computer asks: nobody else may see or empty a secret. */
  readonly dashboard: boolean;
  /** The address in the network of whoever asks; that of this computer for its own pages. */
  readonly from: string;
}

/** What a handler answers when it isn't JSON. */
export class RawAnswer {
  constructor(
    readonly body: string | Uint8Array | Readable | null,
    readonly headers: Readonly<Record<string, string>> = {},
    readonly status = 200,
  ) {}
}

/** A file with byte ranges and caching. `file` must come from an index of ours or pass a strict pattern. */
export class FileAnswer {
  constructor(
    readonly folder: string,
    readonly file: string,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

/**
 * Answers a JSON value, or a RawAnswer or FileAnswer. Writes answer an OperationResult. Everything that the
 * request changed is on disk and on its way to the pages before the answer leaves. An error that is thrown
 * is logged and answered as a failed operation.
 */
export type RouteHandler<Body = unknown> = (request: HostRequest<Body>) => unknown;

export interface RouteOptions<Body = unknown> {
  /** What a JSON body has to be like; `raw` leaves the bytes in `stream`, for uploads. */
  body?: z.ZodType<Body> | 'raw';
  /** What a body that isn't like it, or is nested without end, is answered; else that the operation has failed. */
  refused?: () => unknown;
  /** For a JSON body; 4 MB otherwise. */
  maxBytes?: number;
  /** Answers also who comes through the `networkDoor`. Anybody in the network can: ask for a key first. */
  network?: boolean;
  /**
   * Changes what is there to be kept, and so has to wait for a disk that is full. All but POST do by themselves: what
   * happens on the stream happens all the same, and is written as soon as there is room.
   */
  isEdit?: boolean;
}

/**
 *     routes.post('/api/greetings', { body: z.object({ text: z.string() }) }, ({ body }) => greet(body.text));
 */
export interface AddRoute {
  (path: string, handler: RouteHandler): void;
  <Body = unknown>(path: string, options: RouteOptions<Body>, handler: RouteHandler<Body>): void;
}

export interface Routes {
  get: AddRoute;
  post: AddRoute;
  put: AddRoute;
  patch: AddRoute;
  delete: AddRoute;
}

/**
 * For a phone or tablet in the streamer's network. The host answers this computer alone; this door leads to the routes
 * that are marked `network` and to the page of the phone deck, and is open only while a domain wants it.
 */
export interface NetworkDoor {
  /** Opens it at this port, or moves it there; refuses where another program has the port. */
  open(port: number): Promise<OperationResult>;
  close(): Promise<void>;
  /** 0 while it is closed. */
  readonly port: number;
  /** Where devices find this computer, the likeliest address first; none without a network. */
  addresses(): string[];
}

// ---- What stays -----------------------------------------------------------------------------------

/** The streamer's setup. */
export interface DataKeeper {
  /** Complete and with the secrets in it: never send or log it, pages get it by themselves. Never change it in place. */
  readonly current: AppData;
  /** Checks, stores and sends to all pages; the value is kept exactly as given. */
  update<S extends keyof AppData>(section: S, value: AppData[S]): OperationResult;
  /** Several sections, all or none. */
  updateAll(changes: Partial<AppData>): OperationResult;
  /** Tells the texts that the setup began with in another language; what is stored stays as it is. */
  followLanguage(): void;
  /** Called after a change with the names of the changed sections. */
  onChange(listener: (changed: ReadonlySet<keyof AppData>) => void): void;
}

/** The backup holds all of AppData but the secrets. A domain adds the setup that it keeps by itself. */
export interface Backup {
  add(name: string, part: BackupPart): void;
}

export interface BackupPart {
  read(): unknown;
  /** Whether a value from a file, which anybody may have written, can be taken over. */
  check(value: unknown): boolean;
  restore(value: unknown): void;
}

export interface Store {
  /** A JSON document under a name of its own, for state that is read and written whole. */
  section<T>(name: string, shape: SectionShape<T>): Section<T>;
  /**
   * For what is looked up or ranked. Each step runs once, in order, and is never changed later: a new version
   * of the program appends steps.
   */
  tables(name: string, steps: readonly string[]): void;
  readonly sql: Sql;
  /**
   * For rows that change many times a second: mark them, and they are on the disk within half a second, always before a
   * request is answered, and together with everything else that has changed. `write` runs the statement that puts a row
   * into its table, or takes it out: soon to note it, and some time later on the table itself. A large table gives the
   * keys of its rows, since neighbours written together touch less of the file.
   */
  rows<Row>(write: (row: Row) => void, keyOf?: (row: Row) => string): ChangingRows<Row>;
  /** After what viewers have paid for: it doesn't wait for more. */
  writeSoon(): void;
}

export interface ChangingRows<Row> {
  mark(row: Row): void;
  /** Brings the table up to date, for those who are about to read it. */
  write(): void;
  /** The same for those who can go on with what the table knows, as a full disk must not hold up a stream. */
  tryToWrite(): void;
  /** Whether the table doesn't know all of it yet. */
  isWaiting(row: Row): boolean;
  /** What waits won't be written any more: one row, or all. */
  forget(row?: Row): void;
}

export interface SectionShape<T> {
  version: number;
  initial: () => T;
  /** `upgrades[1]` makes a document of version 2 out of one of version 1. */
  upgrades?: Readonly<Record<number, (older: never) => unknown>>;
}

export interface Section<T> {
  get(): T;
  /** Kept at once and written as by `writer`, so it may be called for every event. */
  set(value: T): void;
}

export type SqlValue = string | number | Uint8Array | null;

/** SQLite, synchronous. Values go in as parameters, never into the text. */
export interface Sql {
  all<Row = Record<string, SqlValue>>(text: string, ...values: SqlValue[]): Row[];
  get<Row = Record<string, SqlValue>>(text: string, ...values: SqlValue[]): Row | undefined;
  /** Answers how many rows changed. All tables are brought up to date before: `rows` are for what changes often. */
  run(text: string, ...values: SqlValue[]): number;
  /** Also what is set in a section or marked as a row meanwhile is on the disk with the rest, or not at all. */
  transaction<T>(work: () => T): T;
}

/** Keys and passwords: apart from all other data, sealed where the computer offers it, never in a backup. */
export interface Secrets {
  /** Empty when there is none. */
  get(name: string): string;
  set(name: string, secret: string): void;
}

// ---- The rest -------------------------------------------------------------------------------------

/** What a domain does for others: `services.find('viewers')?.give(…)`. All of them stand in `services.ts`. */
export interface Services {
  offer<N extends keyof HostServices>(name: N, service: HostServices[N]): void;
  /** Look for it when it is needed, not at start: the other domain may come later, or not be there at all. */
  find<N extends keyof HostServices>(name: N): HostServices[N] | null;
  /** For listeners: called once, as soon as the service is there (`when('goals', goals => goals.onReached(…))`). */
  when<N extends keyof HostServices>(name: N, use: (service: HostServices[N]) => void): void;
}

/** The streamer's stop button: everything on screen and in line ends at once. */
export interface Stopping {
  /** Tells the pages, and everybody here who waits or listens. */
  stop(): void;
  /** As `clock.after`, for what is to fall away when the button is pressed meanwhile: delayed steps, queues of plays. */
  after(ms: number, run: () => void): () => void;
  onStop(listener: () => void): void;
}

/** How often something may happen: once a stream, once a day, or after a pause in milliseconds. A restart changes nothing. */
export interface Limits {
  /**
   * Whether all of these may happen again, each under a key of its own; if so, they count as having happened now. For
   * a limit a viewer, put the viewer's id into the key. What an event sets off asks the `limits` of its passage:
   *
   *     road.join('games', 'whole', ({ event, limits }) => {
   *       if (!limits.pass({ [`greeting ${id}`]: 30_000, [`greeting ${id} ${user.id}`]: 'day' })) return;
   */
  pass(limits: Readonly<Record<string, Limit>>, options?: PassOptions): boolean;
}

/** What the chat can order. Games tell theirs by themselves. */
export interface ChatCommands {
  /** `read` gives those that a domain obeys at the moment: no word game takes them for a guess. */
  add(read: () => readonly string[]): void;
  /** All of them, the streamer's rules and entrances included. */
  read(): string[];
}

export interface Clock {
  now(): number;
  /** Milliseconds that only pass, from any beginning: `now` jumps when the computer's clock is set. */
  steady(): number;
  /** Both answer how to cancel. */
  after(ms: number, run: () => void): () => void;
  every(ms: number, run: () => void): () => void;
}

/** Never give it a secret, nor a whole section of the data. */
export interface Log {
  info(text: string): void;
  warn(text: string, error?: unknown): void;
  error(text: string, error?: unknown): void;
}
