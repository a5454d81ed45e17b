import type { DesignBox } from '../widgets/designBox';
import type { WidgetSettings } from '../widgets/widget';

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
export const goalDesignIds = Object.keys(sizes) as GoalDesignId[];

/** Made for what subscribers or likes mean to a stream; all others suit every metric. */
export const superfanDesigns = [
  'superfan',
  'fanclub',
  'sfpill',
  'sfmedal',
  'sforbit',
  'sfneon',
] as const satisfies GoalDesignId[];
export const likeDesigns = ['likestream', 'likegauge'] as const satisfies GoalDesignId[];

/** What the designs in colours of their own glow in; the others glow in the goal's. */
export const goalDesignColors: Readonly<Partial<Record<GoalDesignId, string>>> = {
  maze: '#ffd23f',
  lights: '#ffcf6b',
  synth: '#ff3df2',
  holo: '#9be7ff',
  vault: '#ffc94a',
  ...Object.fromEntries(superfanDesigns.map(id => [id, '#ff2d95'])),
  ...Object.fromEntries(likeDesigns.map(id => [id, '#ff2d55'])),
};

export const isGoalDesign = (design: unknown): design is GoalDesignId =>
  typeof design === 'string' && Object.hasOwn(sizes, design);

const coloredDesigns: readonly GoalDesignId[] = ['thermo', 'broadcast', 'vault', 'potion'];

/** Whether the goal's own colour shows: most illustrations have colours that belong to them. */
export const takesGoalColor = ({ design }: WidgetSettings): boolean =>
  !isGoalDesign(design) || coloredDesigns.includes(design);

export function goalDesignSize({ design }: WidgetSettings): DesignBox | null {
  if (!isGoalDesign(design)) return null;
  const [w, h] = sizes[design];
  return { w, h, fit: true };
}

/** The design to go on with when the goal counts something else: a bar where the present one doesn't suit that. */
export function goalDesignFor(design: string, metric: string): string {
  const madeFor = (designs: readonly string[], of: string) => designs.includes(design) && metric !== of;
  return madeFor(likeDesigns, 'likes') || madeFor(superfanDesigns, 'subs') ? 'bar' : design;
}
