import type { AppData } from '../data/appData';
import type { OperationResult } from '../data/result';
import type { WidgetKind } from '../widgets/widget';
import { earlier } from './earlier';
import { type GameEngine, type GameOp, type GamesPart, Refusal, type Turn } from './gameEngine';
import { isGameErrorCode } from './gameErrors';
import type { GameEvent } from './gameEvent';
import type { GameViewer } from './gameViewer';
import { inSentOrder } from './sentOrder';
import type { Limiter } from './stepLimits';
import type { Bank } from './stepPurse';
import { StepTurn } from './stepTurn';

/** The world that games are played in: the host's, or one that a test makes up. */
export interface GameWorld {
  now(): number;
  stream(): number;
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
export type AnyEngine = GameEngine<any, any>;

const mostTicksAtOnce = 1000;

/** A game under way: carries out its engine's steps one after another, each wholly or not at all. */
export class RunningGame {
  private game: unknown;
  /** A time that the engine asked for and then made nothing of: it isn't waited for again. */
  private passedOver: number | null = null;
  private shown: { game: unknown; data: AppData; part: GamesPart } | null = null;

  constructor(
    readonly kind: string,
    readonly engine: AnyEngine,
    private readonly world: GameWorld,
    saved: unknown,
  ) {
    this.step(turn => engine.load(saved, turn));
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
    const turn = new StepTurn(this.world, this.kind);
    this.end(turn, engine.onEvent(game, event, turn));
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
    this.passedOver = null;
    this.world.changed(this.kind);
  }

  dataChanged(changed: ReadonlySet<keyof AppData>): void {
    const { engine, game } = this;
    if (engine.onData) this.step(turn => engine.onData!(game, changed, turn));
  }

  streamBegan(): void {
    const { engine, game } = this;
    if (engine.onStream) this.step(turn => engine.onStream!(game, turn));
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

  save(): unknown {
    return this.engine.save?.(this.game) ?? null;
  }

  /** As at the very first start. Only for a game that nobody has played or set up. */
  beginAnew(): void {
    this.step(turn => this.engine.load(null, turn));
  }

  /** Takes up other saved fields, as from a backup. A round that was running is over; its stakes go back. */
  reload(fields: object): void {
    const saved = { ...(this.save() as object | null), ...fields };
    this.step(turn => {
      turn.points.refundAll();
      return this.engine.load(saved, turn);
    });
  }

  private answer(run: (turn: Turn) => unknown): OperationResult {
    const refused = this.step(run);
    return refused ? { ok: false, message: refused.code } : { ok: true };
  }

  private step(run: (turn: Turn) => unknown): Refusal | null {
    const turn = new StepTurn(this.world, this.kind);
    return this.end(turn, run(turn));
  }

  private end(turn: StepTurn, next: unknown): Refusal | null {
    if (next instanceof Refusal) return next;
    turn.settle();
    if (next !== this.game) {
      this.game = next;
      this.world.changed(this.kind);
    }
    turn.runAutomations();
    return null;
  }
}
