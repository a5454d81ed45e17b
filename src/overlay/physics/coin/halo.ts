import { type ReactionGlow, rgbaOf } from '@/overlay/reactions';
import type { CoinHalo } from './coinHalo';
import { fillDisc, radialGradient } from './radial';

interface HaloOptions {
  halo: CoinHalo;
  /** The streamer's colour in place of the halo's own. */
  haloColor: string | null;
  glow: ReactionGlow;
}

const strengthOf = (glow: ReactionGlow): number => Math.min(1.7, glow.own);

/** How much room a ball needs around it, in its radiuses. */
export function marginOf({ halo, glow }: HaloOptions): number {
  const base = halo === 'none' || glow.own <= 0 ? 0.18 : halo === 'iron' ? 0.4 : 0.8;
  const reach = Math.max(0, ...glow.layers.map(({ blur, drop = 0 }) => blur * 2.4 + drop));
  return Math.max(base, 2 * reach + 0.18);
}

/** Around the middle, out to `outer`. */
export function drawHalo(
  context: CanvasRenderingContext2D,
  r: number,
  outer: number,
  { halo, haloColor, glow }: HaloOptions,
): void {
  const strength = strengthOf(glow);
  if (halo === 'none' || strength <= 0) return;
  const most = Math.min(1, strength);
  const ring = (stops: readonly (readonly [number, string])[]) =>
    fillDisc(context, { r: outer }, radialGradient(context, { r: 0.7 * r }, { r: outer }, stops));
  if (halo === 'iron') {
    const y = 0.28 * r;
    // It ends within the disc, or its edge would be seen on a bright video.
    const shadow = radialGradient(context, { y, r: 0.5 * r }, { y, r: outer - y }, [
      [0, rgbaOf('#000000', 0.5 * strength)],
      [1, rgbaOf('#000000', 0)],
    ]);
    fillDisc(context, { r: outer }, shadow);
  } else if (halo === 'fire') {
    ring([
      [0, rgbaOf('#fff1b8', 0.95 * most)],
      [0.28, rgbaOf(haloColor ?? '#ff7a1a', 0.75 * most)],
      [0.62, rgbaOf(haloColor ?? '#e0261b', 0.32 * strength)],
      [1, rgbaOf('#e0261b', 0)],
    ]);
  } else if (halo === 'neon') {
    const color = haloColor ?? '#b45cff';
    ring([
      [0, rgbaOf(color, 0)],
      [0.22, rgbaOf(color, 0.85 * most)],
      [0.5, rgbaOf(haloColor ?? '#22d3ee', 0.3 * strength)],
      [1, rgbaOf(color, 0)],
    ]);
  } else {
    const color = haloColor ?? '#ff9bd2';
    ring([
      [0, rgbaOf('#ffffff', 0.7 * most)],
      [0.4, rgbaOf(color, 0.45 * strength)],
      [1, rgbaOf(color, 0)],
    ]);
  }
}
