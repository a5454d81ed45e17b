import { graphemesOf } from '@/core/model/text/textDirection';
import { catalogFontStack } from '@/overlay/art';
import type { WheelThemeRow } from '../themes';

/** What the wheel shows: nothing of note, a spin under way, or what came up. */
export type WheelPhase = 'idle' | 'spinning' | 'result';

/** A spin as the drawings take it. Another key is another turn. */
export interface WheelRun {
  key: number;
  /** The place of the option on which it ends. */
  index: number;
  durationMs: number;
  /** When it began, on the clock of `performance.now`: a drawing that comes late joins in. */
  startedAt: number;
}

/** Every drawing of the wheel is given this. Each is drawn anew only when something in it has changed. */
export interface WheelDrawingProps {
  segments: readonly string[];
  /** One for each option. */
  colors: readonly string[];
  theme: WheelThemeRow;
  run: WheelRun | null;
  phase: WheelPhase;
  /** Another option passes the pointer. */
  onTick: () => void;
  /** Percents to write on the options; only wheels show them. */
  odds: readonly number[] | null;
}

/** A rim of old gold has letters of old gold; on the other rims the usual ones read better. */
export const labelFont = ({ id, bare, font }: WheelThemeRow): string =>
  catalogFontStack(bare || id === 'royal' ? font : 'rubik');

/** How far along a spin is: quick at first, and slower and slower towards its end. */
export const easeOutQuart = (passed: number): number => 1 - (1 - passed) ** 4;

/** From 0 to 1. */
export const passedOf = ({ startedAt, durationMs }: WheelRun, now: number): number =>
  Math.min(1, Math.max(0, (now - startedAt) / Math.max(1, durationMs)));

/** Cut to so many letters, never inside an emoji. */
export function truncateLabel(text: string, most: number): string {
  const letters = graphemesOf(text);
  return letters.length > most ? `${letters.slice(0, most - 1).join('')}…` : text;
}
