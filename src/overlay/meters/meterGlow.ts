import type { WidgetRecord } from '@/core/model/widgets/widget';
import { resolveGlow } from '@/overlay/looks';

/**
 * The glow that a drawing gives itself: how strong, from 0 to 1, and in which colour. It gives none where the streamer
 * chose a style that the stage draws, or lets only the text glow.
 */
export function meterGlow(widget: WidgetRecord, fallback: string): { k: number; color: string } {
  const { on, style, target, amt, colors } = resolveGlow(widget);
  const own = on && style === 'theme' && target !== 'text';
  return { k: own ? amt / 100 : 0, color: colors[0] ?? fallback };
}
