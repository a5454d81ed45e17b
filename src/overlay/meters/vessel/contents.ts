import { eruptionState, jarGeneration } from '@/core/model/effects/reactionRules';
import type { VesselKind } from './vesselKinds';

export interface VesselCoin {
  /** Rises with every coin that ever came. */
  id: number;
  /** A picture in place of the gold coin. */
  image?: string;
}

/** What makes a vessel more than a picture. */
export interface VesselLife {
  /** A full vessel breaks and makes room for a new one. */
  shatter: boolean;
  /** The volcano erupts whenever the total passes another so many coins. */
  eruptAt: number;
  total: number;
}

export interface VesselContents {
  /** Oldest first, each in the slot of its number. */
  coins: VesselCoin[];
  /** How many vessels have been filled before this one. */
  generation: number;
  eruptions: number;
  /** How near the next eruption is, from 0 to 1. */
  pressure: number;
}

const mostCoins = 60;

const newest = <Item>(items: readonly Item[], count: number): Item[] =>
  items.slice(Math.max(0, items.length - count));

export function vesselContents(
  vessel: VesselKind,
  items: readonly VesselCoin[],
  slots: number,
  life?: VesselLife,
): VesselContents {
  const quiet = { generation: 0, eruptions: 0, pressure: 0 };
  if (life && vessel === 'volcano') {
    const { eruptions, pressure } = eruptionState(life.total, life.eruptAt);
    const coins = pressure > 0 ? Math.max(1, Math.round(pressure * slots)) : 0;
    return { ...quiet, eruptions, pressure, coins: newest(items, Math.min(slots, coins)) };
  }
  const capacity = Math.max(1, Math.min(mostCoins, slots));
  if (!life?.shatter) return { ...quiet, coins: newest(items, slots) };
  const { generation, inJar } = jarGeneration(items, capacity);
  return { ...quiet, generation, coins: newest(inJar, slots) };
}

/** What a vessel remembers from one drawing to the next. */
export interface VesselMemory {
  generation: number;
  /** Coins above this id fall in, the others lie in their places. */
  settled: number;
  highest: number;
  drawn: readonly VesselCoin[];
  /** The last coins that there were, and those that fell out when a vessel broke. */
  coins: readonly VesselCoin[];
  spilled: readonly VesselCoin[];
}

/** More at once would be a downpour. */
const mostFalling = 12;

const highestOf = (coins: readonly VesselCoin[]): number =>
  coins.reduce((highest, { id }) => Math.max(highest, id), 0);

export function firstMemory({ coins, generation }: VesselContents): VesselMemory {
  const highest = highestOf(coins);
  return { generation, settled: highest, highest, drawn: coins, coins, spilled: [] };
}

/** The same record while nothing has changed. */
export function remember(memory: VesselMemory, { coins, generation }: VesselContents): VesselMemory {
  if (coins === memory.drawn && generation === memory.generation) return memory;
  const highest = highestOf(coins);
  const arriving = coins.filter(({ id }) => id > memory.highest).length;
  const atOnce = highest < memory.highest || arriving > mostFalling;
  return {
    generation,
    highest,
    settled: atOnce ? highest : memory.settled,
    drawn: coins,
    coins: coins.length > 0 ? coins : memory.coins,
    spilled: generation > memory.generation ? memory.coins : memory.spilled,
  };
}
