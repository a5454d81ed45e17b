import type { AppData } from '../data/appData';
import type { OperationResult } from '../data/result';
import type { WidgetKind } from '../widgets/widget';
import { earlier } from './earlier';
import {
  type GameComment,
  type GameEngine,
  type GameOp,
  type GamesPart,
  Refusal,
  type Turn,
} from './gameEngine';
import { isGameErrorCode } from './gameErrors';
import type { GameEvent } from './gameEvent';
import type { GameViewer } from './gameViewer';
import { comesBack, fieldsOf, isOfThisEvening, pack, unpack } from './keeping';
import { isLeftBehind } from './party/leftBehind';
import { inSentOrder } from './sentOrder';
import type { Limiter } from './stepLimits';
import type { Bank } from './stepPurse';
import { StepTurn } from './stepTurn';

/** The world that games are played in: the host's, or one that a test makes up. */
export interface GameWorld {
  now(): number;
  stream(): number;
  /** The one that was left for another room and may go on; 0 when there is none. */
  leftStream(): number;
  onAir(): boolean;
  random(): number;
  nextId(): number;
  data(): AppData;
  readonly bank: Bank;
  readonly limits: Limiter;
  viewer(id: string): GameViewer | null;
  isShown(kind: WidgetKind): boolean;
  automation(id: string, viewer: GameViewer | null): void;
  /** A step has changed this game: its state, what is saved of it, and when it is due. */
  changed(kind: string): void;
}

/** Any engine, whatever its record looks like. */
// biome-ignore lint/suspicious/noExplicitAny: only the engine itself knows its record
export type AnyEngine = GameEngine<any>;

type Fields = Record<PropertyKey, unknown>;

const mostTicksAtOnce = 1000;

/** A game under way: carries out its engine's steps one after another, each wholly or not at all. */
export class RunningGame {
  private game: unknown;
  /** When something last happened in the round. */
  private playedAt = 0;
  /** When somebody last did something in it on a stream; 0 where the streamer has done so since, off the air. */
  private streamedAt = 0;
  /** A time that the engine asked for and then made nothing of: it isn't waited for again. */
  private passedOver: number | null = null;
  /** How a game that nobody has to start stood in the stream that was left. */
  private left = { stream: 0, game: null as unknown };
  private shown: { game: unknown; data: AppData; part: GamesPart } | null = null;

  /** For the next event: thousands come a second, and most leave nothing behind in it. */
  private lastTurn: StepTurn | null = null;

  constructor(
    readonly kind: string,
    readonly engine: AnyEngine,
    private readonly world: GameWorld,
    saved: unknown,
  ) {
    const kept = unpack(saved) as
      | ({ playedAt?: number; streamedAt?: number } & Record<string, unknown>)
      | null;
    const { playedAt = world.now(), streamedAt = 0, ...fields } = kept ?? {};
    this.step(turn => {
      const game = engine.load(kept && fields, turn);
      return comesBack(engine, game, playedAt, turn.now) ? game : this.withoutRound(game, turn);
    });
    this.playedAt = playedAt;
    this.streamedAt = streamedAt;
  }

  /** `body` is what the request brought, unchecked. */
  operate(name: string, body: unknown): OperationResult {
    const ops: Readonly<Record<string, GameOp<unknown>>> = this.engine.ops;
    const op = Object.hasOwn(ops, name) ? ops[name] : undefined;
    // What a page asks of an older host.
    if (!op) return { ok: false, message: 'unknown game' };
    if (typeof op === 'function') return this.answer(turn => op(this.game, turn));
    const sent = body ?? {};
    const { data, error } = op.body.safeParse(sent);
    if (!error) return this.answer(turn => op.run(this.game, inSentOrder(data, sent), turn));
    const code = error.issues.map(issue => issue.message).find(isGameErrorCode);
    return { ok: false, message: code ?? 'invalid' };
  }

  /** Whether the event had something to do with this game. */
  hear(event: GameEvent): boolean {
    const { engine, game } = this;
    if (!engine.onEvent) return false;
    const turn = this.lastTurn ?? new StepTurn(this.world, this.kind);
    this.lastTurn = null;
    this.end(turn, engine.onEvent(game, event, turn), true);
    if (turn.renew()) this.lastTurn = turn;
    return this.game !== game;
  }

  /** What the game obeys in the chat at the moment. */
  commands(): readonly string[] {
    return this.engine.commands?.(this.game, this.world.data()) ?? [];
  }

  /** When `wake` has to be called, or null. */
  due(): number | null {
    const due = this.engine.due?.(this.game) ?? null;
    return due === this.passedOver ? null : due;
  }

  /** Lets everything happen whose time has come. */
  wake(): void {
    const { engine, world } = this;
    for (let left = mostTicksAtOnce; ; left--) {
      const due = this.due();
      if (due === null || due > world.now()) return;
      const { game } = this;
      // Set first, so that a tick that fails, or leads nowhere, isn't tried without end.
      this.passedOver = due;
      this.step(turn => engine.tick?.(game, turn) ?? game);
      if (this.game !== game && left > 0) this.passedOver = null;
    }
  }

  /** The computer's clock was set back by so much, or on where it is below 0: everything still takes as long as it should. */
  setBack(ms: number): void {
    const game = earlier(this.game, ms);
    if (game === this.game) return;
    this.game = game;
    this.playedAt -= ms;
    this.streamedAt -= ms;
    this.passedOver = null;
    this.world.changed(this.kind);
  }

  dataChanged(changed: ReadonlySet<keyof AppData>): void {
    const { engine, game } = this;
    if (engine.onData) this.step(turn => engine.onData!(game, changed, turn));
  }

  streamBegan(): void {
    const { engine, world, left } = this;
    const leftStream = world.leftStream();
    if (engine.always && left.stream !== leftStream) this.left = { stream: leftStream, game: this.game };
    if (left.stream > 0 && left.stream === world.stream()) {
      this.step(() => ({ ...(this.game as object), ...fieldsOf(left.game, engine.keeps?.stream) }));
      return;
    }
    this.step(turn => {
      const { game } = this;
      const goesOn = isOfThisEvening(this.playedAt, turn.now) && !engine.isOver?.(game) && !this.isLeft(turn);
      return goesOn ? game : this.withoutRound(game, turn);
    });
    if (engine.onStream) this.step(turn => engine.onStream!(this.game, turn));
  }

  /** Everything that plays is to stop. */
  stopPlays(): void {
    const { engine, game } = this;
    if (engine.onStop) this.step(turn => engine.onStop!(game, turn));
  }

  removeComments(isRemoved: (comment: GameComment) => boolean): void {
    const { engine, game } = this;
    if (engine.onRemoved) this.step(() => engine.onRemoved!(game, isRemoved));
  }

  forgetTests(): void {
    const { engine, game } = this;
    if (engine.withoutTests) this.step(turn => engine.withoutTests!(game, turn));
  }

  /** Whether the round is one of the last stream, in which viewers have nothing at stake. */
  private isLeft(turn: Turn): boolean {
    const { engine, game, streamedAt, world, kind } = this;
    const isPaid = engine.isPaid?.(game) || world.bank.stakes(kind).size > 0;
    return streamedAt > 0 && isLeftBehind(streamedAt, turn) && !isPaid;
  }

  private withoutRound(game: unknown, turn: Turn): unknown {
    const { always, stream } = this.engine.keeps ?? {};
    if (!stream) return game;
    turn.points.refundAll();
    const fresh = this.engine.load(fieldsOf(game, always), turn);
    return { ...(game as object), ...fieldsOf(fresh, stream) };
  }

  /** Whether the pages have ever had anything of this game. */
  get isShown(): boolean {
    return this.shown !== null;
  }

  /** What the pages see. With `onFailure` an engine that fails to tell leaves them what they saw last. */
  state(onFailure?: (error: unknown) => void): GamesPart {
    const { game, engine, shown } = this;
    const data = this.world.data();
    if (shown !== null && shown.game === game && shown.data === data) return shown.part;
    try {
      this.shown = { game, data, part: engine.state(game, data) };
    } catch (error) {
      if (!onFailure) throw error;
      onFailure(error);
    }
    return this.shown?.part ?? {};
  }

  /** What outlives the host, as plain JSON. Asked for when it is time to write, not after every step. */
  save(): unknown {
    const { playedAt, streamedAt } = this;
    const { keeps } = this.engine;
    return keeps ? pack({ ...this.kept(), ...(keeps.stream && { playedAt, streamedAt }) }) : null;
  }

  /** Points at stake go back when the host begins anew, so what they were staked on can't go on. */
  private kept(): object {
    const { always, stream } = this.engine.keeps ?? {};
    const hasStakes = this.world.bank.stakes(this.kind).size > 0;
    const round = hasStakes ? this.engine.withoutStakes?.(this.game) : this.game;
    return { ...fieldsOf(this.game, always), ...(round !== undefined && fieldsOf(round, stream)) };
  }

  /** Puts the texts that the program itself wrote into another language. Nobody has played meanwhile. */
  retell(tell: <Game>(game: Game) => Game): void {
    const game = tell(this.game);
    if (game === this.game) return;
    this.game = game;
    this.world.changed(this.kind);
  }

  /** Takes up other kept fields, as from a backup. A round with points at stake is over; they go back. */
  reload(fields: object): void {
    const kept = { ...this.kept(), ...fields };
    this.step(turn => {
      turn.points.refundAll();
      return this.engine.load(kept, turn);
    });
  }

  private answer(run: (turn: Turn) => unknown): OperationResult {
    const refused = this.step(run, true);
    return refused ? { ok: false, message: refused.code } : { ok: true };
  }

  private step(run: (turn: Turn) => unknown, isPlayed = false): Refusal | null {
    const turn = new StepTurn(this.world, this.kind);
    return this.end(turn, run(turn), isPlayed);
  }

  /** `isPlayed`: somebody has done something, and not only the clock. */
  private end(turn: StepTurn, next: unknown, isPlayed: boolean): Refusal | null {
    if (next instanceof Refusal) return next;
    turn.settle();
    if (next !== this.game) {
      const [before, after] = [this.game, next] as [Fields | undefined, Fields];
      if (this.engine.keeps?.stream?.some(name => before?.[name] !== after[name])) {
        this.playedAt = turn.now;
        if (isPlayed) this.streamedAt = turn.onAir ? turn.now : 0;
      }
      this.game = next;
      this.world.changed(this.kind);
    }
    turn.runAutomations();
    return null;
  }
}
