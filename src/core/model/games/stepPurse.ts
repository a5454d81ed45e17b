import type { GameViewer } from './gameViewer';
import type { Purse } from './purse';

export interface Stake {
  viewer: GameViewer;
  points: number;
}

/** The accounts behind all purses. */
export interface Bank {
  /** Whether the streamer has switched points on. */
  readonly on: boolean;
  balance(viewer: GameViewer): number;
  /** What is open in a game, by the names that its purse gave. */
  stakes(game: string): ReadonlyMap<string, Stake>;
  /** Carries out all that a step has moved: everything or nothing, on disk too. */
  settle(game: string, moves: PurseMoves): void;
}

interface PurseMoves {
  accounts: { viewer: GameViewer; points: number }[];
  /** New and changed stakes; null for one that has ended. */
  stakes: ReadonlyMap<string, Stake | null>;
}

/** Cents of a point, so that sums never drift. Anything that isn't a number counts as nothing. */
const cents = (points: number): number => (Number.isFinite(points) ? Math.round(points * 100) : 0);

/** Notes what one step does with points; nothing moves before the step has succeeded. */
export class StepPurse implements Purse {
  private readonly changes = new Map<string, { viewer: GameViewer; cents: number }>();
  private readonly changedStakes = new Map<string, Stake | null>();

  constructor(
    private readonly bank: Bank,
    private readonly game: string,
  ) {}

  get on(): boolean {
    return this.bank.on;
  }

  balance(viewer: GameViewer): number {
    return this.centsOf(viewer) / 100;
  }

  take(viewer: GameViewer, points: number, bet?: string | number): boolean {
    const amount = cents(points);
    if (!this.on || amount <= 0 || amount > this.centsOf(viewer)) return false;
    const key = betKey(viewer, bet);
    const staked = cents(this.stakeOf(key)?.points ?? 0) + amount;
    this.changedStakes.set(key, { viewer, points: staked / 100 });
    this.move(viewer, -amount);
    return true;
  }

  pay(viewer: GameViewer, points: number, bet?: string | number): void {
    const key = betKey(viewer, bet);
    if (!this.stakeOf(key)) return;
    this.changedStakes.set(key, null);
    this.move(viewer, Math.max(0, cents(points)));
  }

  refund(viewer: GameViewer, bet?: string | number): void {
    this.pay(viewer, this.stakeOf(betKey(viewer, bet))?.points ?? 0, bet);
  }

  refundAll(): void {
    this.endAll(({ viewer, points }) => this.move(viewer, cents(points)));
  }

  keepRest(): void {
    this.endAll(() => {});
  }

  reward(viewer: GameViewer, points: number): void {
    if (this.on) this.move(viewer, Math.max(0, cents(points)));
  }

  fine(viewer: GameViewer, points: number): number {
    if (!this.on) return 0;
    const amount = Math.min(Math.max(0, cents(points)), this.centsOf(viewer));
    this.move(viewer, -amount);
    return amount / 100;
  }

  settle(): void {
    const accounts = [...this.changes.values()]
      .filter(change => change.cents !== 0)
      .map(change => ({ viewer: change.viewer, points: change.cents / 100 }));
    if (accounts.length + this.changedStakes.size === 0) return;
    this.bank.settle(this.game, { accounts, stakes: this.changedStakes });
  }

  private move(viewer: GameViewer, amount: number): void {
    const before = this.changes.get(viewer.id)?.cents ?? 0;
    this.changes.set(viewer.id, { viewer, cents: before + amount });
  }

  private centsOf(viewer: GameViewer): number {
    // Accounts hold smaller parts than cents, and those can't be spent.
    const stored = Math.floor(this.bank.balance(viewer) * 100 + 1e-6);
    return stored + (this.changes.get(viewer.id)?.cents ?? 0);
  }

  private stakeOf(key: string): Stake | null {
    const changed = this.changedStakes.get(key);
    return changed === undefined ? (this.bank.stakes(this.game).get(key) ?? null) : changed;
  }

  private endAll(end: (stake: Stake) => void): void {
    const keys = new Set([...this.bank.stakes(this.game).keys(), ...this.changedStakes.keys()]);
    for (const key of keys) {
      const stake = this.stakeOf(key);
      if (!stake) continue;
      end(stake);
      this.changedStakes.set(key, null);
    }
  }
}

/** No user name has a blank in it. */
const betKey = ({ id }: GameViewer, bet: string | number = ''): string => `${id} ${bet}`;
