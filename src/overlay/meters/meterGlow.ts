import { firstGlowColor, type GlowSpec } from '@/overlay/looks';

/**
 * The glow that a drawing gives itself: how strong, from 0 to 1, and in which colour. It gives none where the streamer
 * chose a style that the stage draws, or lets only the text glow.
 */
export function meterGlow(glow: GlowSpec): { k: number; color: string } {
  const { on, style, target, amt } = glow;
  const own = on && style === 'theme' && target !== 'text';
  return { k: own ? amt / 100 : 0, color: firstGlowColor(glow) };
}
