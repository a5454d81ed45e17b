/*
 * Holds the natural size of each illustrated goal design and derives the list of ids, their type
 * and the size lookup from that one table. A design added to the table is thereby known to all of
 * them.
 */
import type { DesignBox } from './designBox';
import type { WidgetSettings } from './widget';

/** The illustrated designs of a goal with their natural sizes, in the order in which they are offered. */
const sizes = {
  thermo: [120, 224],
  maze: [300, 75],
  lights: [300, 84],
  synth: [300, 103],
  broadcast: [300, 60],
  holo: [240, 140],
  vault: [200, 220],
  potion: [170, 245],
  superfan: [260, 120],
  fanclub: [300, 110],
  sfpill: [260, 60],
  sfmedal: [140, 170],
  sforbit: [150, 160],
  sfneon: [280, 56],
  likestream: [300, 72],
  likegauge: [220, 160],
} as const satisfies Record<string, readonly [w: number, h: number]>;

export type GoalDesignId = keyof typeof sizes;
/**
 * Object.keys follows the order of the table, so moving a row there moves the design in this list.
 */
export const goalDesignIds = Object.keys(sizes) as GoalDesignId[];

/**
 * Checks own keys only, so "toString" is no design.
 */
export const isGoalDesign = (design: unknown): design is GoalDesignId =>
  typeof design === 'string' && Object.hasOwn(sizes, design);

/**
 * Null for any design that isn't in the table.
 */
export function goalDesignSize({ design }: WidgetSettings): DesignBox | null {
  if (!isGoalDesign(design)) return null;
  const [w, h] = sizes[design];
  return { w, h, fit: true };
}
