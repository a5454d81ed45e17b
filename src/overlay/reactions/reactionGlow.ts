import { type GlowLayer, type GlowSpec, glowLayers, glowLayersKey } from '@/overlay/looks';

/** What a widget that draws sprites needs of its glow. */
export interface ReactionGlow {
  /** How strongly the design's own glow is drawn; 0 for none. */
  own: number;
  /** The streamer's colour, or null for the design's. */
  tint: string | null;
  layers: GlowLayer[];
  /** Whether texts glow. */
  text: boolean;
  /** Another one whenever any of these is: sprites are then drawn anew. */
  key: string;
}

/** From the glow that the stage hands to the view. */
export function reactionGlow(glow: GlowSpec): ReactionGlow {
  const { on, target, style, amt, mode, colors } = glow;
  const own = on && target !== 'text' && style === 'theme' ? amt / 60 : 0;
  const tint = mode === 'theme' ? null : (colors[0] ?? null);
  const layers = glowLayers(glow);
  const text = on && target !== 'art';
  const key = [own.toFixed(2), tint ?? '', text ? 1 : 0, glowLayersKey(layers)].join('|');
  return { own, tint, layers, text, key };
}
