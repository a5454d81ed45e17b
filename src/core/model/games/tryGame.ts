import { type AppData, activeProfile } from '../data/appData';
import { defaultAppData } from '../data/defaultAppData';
import type { OperationResult } from '../data/result';
import type { LiveUser } from '../events/events';
import { type Happening, passLimits } from '../live/limits';
import { seededRandom } from './chance';
import type { GamesPart } from './gameEngine';
import type { GameEvent, GameGift } from './gameEvent';
import { gameViewer } from './gameViewer';
import { type AnyEngine, type GameWorld, RunningGame } from './runGame';
import type { Bank, Stake } from './stepPurse';

/**
 * A game on the table of its tests, with a clock, chance and points that the test holds in its hands:
 *
 *     const table = tryGame(wheel, { points: { noa: 100 } });
 *     table.chat('noa', '!spin 50');
 *     table.pass(6000);
 *     expect(table.pointsOf('noa')).toBe(150);
 */
export interface GameTable {
  now(): number;
  /** Lets time pass; everything due on the way happens at its moment. */
  pass(ms: number): void;
  /** The computer sleeps: what was due meanwhile only happens with the next `pass`, after whatever is heard first. */
  sleep(ms: number): void;
  ask(op: string, body?: unknown): OperationResult;
  /** Whether the game took the event. */
  hear(event: GameEvent): boolean;
  chat(viewer: string, text: string, more?: Partial<LiveUser>): boolean;
  gift(viewer: string, coins: number, more?: Partial<GameGift>): boolean;
  state(): GamesPart;
  pointsOf(viewer: string): number;
  /** All points at stake. */
  staked(): number;
  /** The automations that ran, each with its viewer's name. */
  automations: string[];
  /** Sets the computer's clock back. */
  setBack(ms: number): void;
  change(data: Partial<AppData>): void;
  newStream(): void;
  /** Viewers come to see the streamer, or go. */
  goOnAir(is: boolean): void;
  /** The streamer presses the button that stops all that plays. */
  stopPlays(): void;
  /** Everything that a viewer has written is removed from the chat. */
  removeComments(uid: string): void;
  /** What was tried out on air has been seen long enough. */
  forgetTests(): void;
  /** Ends the host and starts it again, as after a crash. Answers what was on the disk. */
  restart(): unknown;
}

export interface TableOptions {
  data?: Partial<AppData>;
  points?: Record<string, number>;
  /** Draws in this order, over and over; without it chance is the same in every run. */
  draws?: readonly number[];
  saved?: unknown;
  onAir?: boolean;
}

export function tryGame(
  engine: AnyEngine,
  { data: changes, points = {}, draws, saved = null, onAir: beginsOnAir = false }: TableOptions = {},
): GameTable {
  let data: AppData = { ...defaultAppData(), ...changes };
  let now = Date.UTC(2026, 0, 5, 18);
  let lastId = Math.floor(now / 1000);
  let stream = now;
  let onAir = beginsOnAir;
  let drawn = 0;
  /** Without any pattern that a game could notice, and the same in every run. */
  const chance = seededRandom(1);
  const accounts = new Map(Object.entries(points));
  const stakes = new Map<string, Stake>();
  const happenings = new Map<string, Happening>();
  const seen = new Map<string, LiveUser>();
  let streaks = 0;
  const automations: string[] = [];
  const move = ({ id }: { id: string }, change: number) =>
    accounts.set(id, Math.max(0, (accounts.get(id) ?? 0) + change));

  const bank: Bank = {
    get on() {
      return data.points.enabled;
    },
    balance: ({ id }) => accounts.get(id) ?? 0,
    stakes: () => stakes,
    settle(_game, moves) {
      for (const { viewer, points } of moves.accounts) move(viewer, points);
      for (const [key, stake] of moves.stakes) stake ? stakes.set(key, stake) : stakes.delete(key);
    },
  };
  const world: GameWorld = {
    now: () => now,
    stream: () => stream,
    leftStream: () => 0,
    onAir: () => onAir,
    random: () => (draws ? draws[drawn++ % draws.length]! : chance()),
    nextId: () => ++lastId,
    data: () => data,
    bank,
    limits: { pass: (limits, options) => passLimits(happenings, limits, { now, stream }, options) },
    viewer: id => (seen.has(id) ? gameViewer(seen.get(id)!) : null),
    isShown: kind => activeProfile(data)?.widgets.some(each => each.kind === kind && each.visible) ?? false,
    automation: (id, viewer) => automations.push(viewer ? `${id} ${viewer.name}` : id),
    changed: () => {},
  };
  let game = new RunningGame('game', engine, world, saved);

  const user = (id: string): LiveUser => ({ id, name: id });
  return {
    automations,
    now: () => now,
    pass(ms) {
      const end = now + ms;
      for (let due = game.due(); due !== null && due <= end; due = game.due()) {
        now = Math.max(now, due);
        game.wake();
      }
      now = end;
    },
    sleep(ms) {
      now += ms;
    },
    ask: (op, body) => game.operate(op, body),
    hear: event => game.hear(event),
    chat(viewer, text, more) {
      const writer = { ...user(viewer), ...more };
      seen.set(viewer, writer);
      return game.hear({ type: 'chat', user: writer, text });
    },
    gift(viewer, coins, more) {
      const count = more?.count ?? 1;
      return game.hear({
        type: 'gift',
        user: user(viewer),
        gift: 'Rose',
        coins,
        count,
        total: count,
        streak: String(++streaks),
        ...more,
      });
    },
    state: () => game.state(),
    pointsOf: viewer => accounts.get(viewer) ?? 0,
    staked: () => [...stakes.values()].reduce((sum, stake) => sum + stake.points, 0),
    setBack(ms) {
      now -= ms;
      game.setBack(ms);
    },
    change(changed) {
      data = { ...data, ...changed };
      game.dataChanged(new Set(Object.keys(changed) as (keyof AppData)[]));
    },
    newStream() {
      stream = now;
      game.streamBegan();
    },
    goOnAir(is) {
      onAir = is;
    },
    stopPlays: () => game.stopPlays(),
    removeComments: uid => game.removeComments(({ user }) => user.uid === uid),
    forgetTests: () => game.forgetTests(),
    restart() {
      const kept = JSON.parse(JSON.stringify(game.save()));
      for (const { viewer, points } of stakes.values()) move(viewer, points);
      stakes.clear();
      game = new RunningGame('game', engine, world, kept);
      return kept;
    },
  };
}
