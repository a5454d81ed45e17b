import type { z } from 'zod';
import type { AppData } from '../data/appData';
import type { LiveUser } from '../events/events';
import type { Limit, PassOptions } from '../live/limits';
import type { GamesState } from '../live/live';
import { isTestViewer } from '../viewers/testViewer';
import type { WidgetKind } from '../widgets/widget';
import type { GameErrorCode } from './gameErrors';
import type { GameEvent } from './gameEvent';
import type { ArenaConfig, ArenaGames, PlayState, WordGames } from './gameGroups';
import type { GameViewer } from './gameViewer';
import type { Purse } from './purse';

/**
 * How a game is played, or a meter that the host counts for all overlays alike. `engine.ts` in the folder of the game or
 * widget exports it as its default, and that alone makes the host run it:
 *
 *     export default {
 *       load: kept => ({ rules: defaultRules, round: null, ...kept }),
 *       keeps: { always: ['rules'], stream: ['round'] },
 *       state: game => ({ play: { bingo: shown(game) } }),
 *       ops: {
 *         start: withBody(z.object({ rules }), (game, { rules }, turn) => newRound(rules, turn)),
 *         stop: game => (game.round ? { ...game, round: null } : refuse('not-open')),
 *       },
 *       onEvent: (game, event, turn) => (event.type === 'gift' ? count(game, event) : game),
 *     } satisfies GameEngine<BingoGame>;
 *
 * Every step is pure: the game's record goes in and a new one comes out, and whatever else a step needs or sets off
 * goes through its `turn`. A step that answers the record it was given has changed nothing. Only a `Map` that grows
 * with the audience may be written in place and handed on in the new record, since copying it for every like would
 * take too long. Viewers' ids are keys of such a `Map`, never of a plain object: some are all digits, and some are
 * words like "constructor".
 *
 * Moments are milliseconds in fields called `at` or something that ends in "At", such as `endsAt`: when the computer's
 * clock is set back, the host moves these along, and rounds go on as if nothing had happened.
 */
export interface GameEngine<Game> {
  /** The game at the start of the host, with those of its fields that were kept; null at the very first start. */
  load(kept: Partial<Game> | null, turn: Turn): Game;
  /** The fields of its record that outlive the host, `Map`s and `Set`s as well. */
  keeps?: {
    /** For good: what the streamer has set up, and what goes on from one stream to the next. */
    readonly always?: readonly (keyof Game)[];
    /**
     * As long as the stream: a round with all that viewers have done in it. It comes back after a crash, but not on
     * another evening, nor where points were at stake: those go back to their viewers. `keeping.ts` decides it for all.
     * One that was made ready before a stream is there when it begins, one that viewers have played on the last stream only
     * after a short break.
     */
    readonly stream?: readonly (keyof Game)[];
  };
  /** Whether the round in the fields of the stream is over. The next stream begins without it. */
  isOver?(game: Game): boolean;
  /** Whether viewers have paid for the round, or may still get something for it: a crash never costs them its result. */
  isPaid?(game: Game): boolean;
  /**
   * What of the round goes on after a crash though viewers had points at stake: those go back to them. Without it
   * nothing does.
   */
  withoutStakes?(game: Game): Game;
  /**
   * Version of what is kept, 1 when absent; `upgrades[1]` makes a record of version 2 out of one of version 1, or out of
   * its fields that a backup holds, as backups are brought up to date, too. A new field in a record of rules needs none:
   * where `backup` misses it, it comes from `load(null)`.
   */
  version?: number;
  upgrades?: Readonly<Record<number, (older: never) => unknown>>;
  /**
   * Texts that the program itself writes into the record, such as the question of a first poll, each under the name of its
   * field. They follow the language until the streamer writes others in their place.
   */
  texts?(): object;
  /** The kept fields that are the streamer's own work and belong in a backup, and how to check them. */
  backup?: z.ZodObject;

  /** What the pages see, at its place in the live state. Nothing that viewers must not know yet. */
  state(game: Game, data: Readonly<AppData>): GamesPart;

  /**
   * The operations of `/api/games/<path>/<operation>`. One whose name begins with "/" has that whole address to
   * itself, such as "/api/wheel/spin".
   */
  ops: Readonly<Record<string, GameOp<Game>>>;
  /**
   * Operations that are there to be seen, and what the streamer is told where no open overlay shows the game. A game that
   * doesn't say so begins its rounds with "start", and has the usual words for it.
   */
  unseen?: { readonly ops: readonly string[]; text(): string };
  /** Answering the same record says that the event had nothing to do with this game. */
  onEvent?(game: Game, event: GameEvent, turn: Turn): Game;
  /** When time has the next word in this game: `tick` is called then, never before. Null while it waits for people. */
  due?(game: Game): number | null;
  tick?(game: Game, turn: Turn): Game;
  /** Another stream has begun. A round that is over, or of another evening, is gone by then. */
  onStream?(game: Game, turn: Turn): Game;
  /**
   * The same without the test viewer, and without what was tried out before the stream. On air a test is to be seen, but
   * not to stay: this is asked for half a minute later, and as a stream begins.
   */
  withoutTests?(game: Game, turn: Turn): Game;
  /**
   * The streamer has pressed the button that stops all that plays or waits to play. It ends no game, and viewers keep what
   * they have asked or paid for.
   */
  onStop?(game: Game, turn: Turn): Game;
  /** Comments were removed from the chat: a game that shows what viewers have written takes it back. */
  onRemoved?(game: Game, isRemoved: (comment: GameComment) => boolean): Game;
  /** After the streamer has changed these parts of the data. */
  onData?(game: Game, changed: ReadonlySet<keyof AppData>, turn: Turn): Game;

  /**
   * Chat commands that this game obeys at the moment. No word game takes them for a guess. Plain numbers and letters
   * don't belong here: several games may take the same answer.
   */
  commands?(game: Game, data: Readonly<AppData>): readonly string[];
  /**
   * Set by games that are open for a moment only: a command that others obey as well is theirs alone meanwhile. Giveaway and
   * queue both begin with "!join", and whoever enters the one doesn't want to stand in the other.
   */
  comesFirst?: boolean;
  /** Set by games that take any message for a guess: they never hear the commands of others. */
  guesses?: boolean;
  /**
   * Set by games that nobody has to start. The test of an event only names them while an overlay shows them: else every
   * test would seem to reach something, and the streamer would never be told why nothing happened. Whoever comes back from
   * a look into another live room finds them as they were.
   */
  always?: boolean;
}

/** What a viewer has written, as it is told of when it is removed. */
export interface GameComment {
  user: Pick<LiveUser, 'uid'>;
  text: string;
}

/** All that a step may know of the world, and all that it can do to it. */
export interface Turn {
  readonly now: number;
  /** Names the current stream, 0 before the first: a board of this stream's players ends when it changes. */
  readonly stream: number;
  /** Whether viewers are there, also while the connection to the live room is broken. */
  readonly onAir: boolean;
  /** The streamer's setup. Secrets are in it: show only what is meant for viewers. */
  readonly data: Readonly<AppData>;
  /** At least 0, below 1. */
  random(): number;
  /**
   * For rounds and whatever else overlays tell apart by a number: never one that was there before. It is nothing to
   * show, being some ten digits long: for "round 3" a game counts its rounds in its own record, and saves the count.
   */
  nextId(): number;
  readonly points: Purse;
  readonly limits: GameLimits;
  /** Somebody as they are remembered from stream to stream, for a game that has kept no more of them than their id. */
  viewer(id: string): GameViewer | null;
  /** Whether an overlay shows a widget of this kind, for what is not to begin by itself where nobody sees it. */
  isShown(kind: WidgetKind): boolean;
  /** Runs one of the streamer's automations in the name of a viewer. One that is empty or was deleted does nothing. */
  automation(id: string, viewer: GameViewer | null): void;
}

/**
 * Whether this is only tried out while viewers are there. They may see it, but nothing that they wait for or play for is
 * decided by it.
 */
export const isTrial = ({ onAir }: Pick<Turn, 'onAir'>, viewer: Pick<LiveUser, 'id' | 'uid'>): boolean =>
  onAir && isTestViewer(viewer);

/** How often something may happen in this game: once a stream, once a day, or after a pause in milliseconds. */
export interface GameLimits {
  /**
   * Whether all of these may happen again, each under a key of its own; if so, and if the step succeeds, they count as
   * having happened now. The host remembers them over a restart. Test events use nothing up:
   *
   *     turn.limits.pass({ [`guess ${user.id}`]: 3000 })
   */
  pass(limits: Readonly<Record<string, Limit>>, options?: Pick<PassOptions, 'streak'>): boolean;
}

export type GameOp<Game> = PlainOp<Game> | OpWithBody<Game>;

/** A step that a request asks for. */
type PlainOp<Game> = (game: Game, turn: Turn) => Game | Refusal;

export interface OpWithBody<Game> {
  readonly body: z.ZodType;
  run(game: Game, body: unknown, turn: Turn): Game | Refusal;
}

/**
 * An operation with arguments. A body that the schema doesn't accept is refused with the code that the schema gives
 * as its message, else with "invalid". Limits refuse, they never clamp: forms wait for their record to come back just
 * as they sent it.
 */
export function withBody<Game, Schema extends z.ZodType>(
  body: Schema,
  run: (game: Game, body: z.output<Schema>, turn: Turn) => Game | Refusal,
): OpWithBody<Game> {
  return { body, run: run as OpWithBody<Game>['run'] };
}

export class Refusal {
  constructor(readonly code: string) {}
}

/** The answer of an operation that can't be carried out. */
export const refuse = (code: GameErrorCode): Refusal => new Refusal(code);

/** The same in words, already translated, where no code says why. */
export const refuseSaying = (text: string): Refusal => new Refusal(text);

export type GamesPart = Partial<Omit<GamesState, 'play' | 'words' | 'arena'>> & {
  play?: Partial<PlayState>;
  words?: Partial<WordGames>;
  arena?: Partial<Omit<ArenaGames, 'config'>> & { config?: Partial<ArenaConfig> };
};
