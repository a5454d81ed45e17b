import type { Turn } from './gameEngine';
import type { GameWorld } from './runGame';
import { StepLimits } from './stepLimits';
import { StepPurse } from './stepPurse';

/**
 * The turn of one step. Every event of the stream is a step of every game, and nearly all of them leave it alone: what
 * only some need is made when they ask for it.
 */
export class StepTurn implements Turn {
  private startedAt: number | null = null;
  private usedPurse: StepPurse | null = null;
  private usedLimits: StepLimits | null = null;
  private orders: Parameters<Turn['automation']>[] | null = null;

  constructor(
    private readonly world: GameWorld,
    private readonly kind: string,
  ) {}

  get now(): number {
    this.startedAt ??= this.world.now();
    return this.startedAt;
  }

  get stream(): number {
    return this.world.stream();
  }

  get onAir(): boolean {
    return this.world.onAir();
  }

  get data(): Turn['data'] {
    return this.world.data();
  }

  get random(): Turn['random'] {
    return this.world.random;
  }

  get nextId(): Turn['nextId'] {
    return this.world.nextId;
  }

  get viewer(): Turn['viewer'] {
    return this.world.viewer;
  }

  get isShown(): Turn['isShown'] {
    return this.world.isShown;
  }

  get points(): StepPurse {
    this.usedPurse ??= new StepPurse(this.world.bank, this.kind);
    return this.usedPurse;
  }

  get limits(): StepLimits {
    this.usedLimits ??= new StepLimits(this.world.limits, this.kind);
    return this.usedLimits;
  }

  get automation(): Turn['automation'] {
    this.orders ??= [];
    const { orders } = this;
    return (...order) => {
      orders.push(order);
    };
  }

  /** Makes it good for another step, unless something was noted in this one. */
  renew(): boolean {
    this.startedAt = null;
    return (this.usedPurse ?? this.usedLimits ?? this.orders) === null;
  }

  /** Carries out what the step has done with points and limits. */
  settle(): void {
    this.usedPurse?.settle();
    this.usedLimits?.settle();
  }

  runAutomations(): void {
    for (const order of this.orders ?? []) this.world.automation(...order);
  }
}
