import type { CSSProperties } from 'react';
import { hexToRgbList, inkOn, mixColors } from '@/core/model/text/format';
import type { TimerSettings } from '../settings';

const white = '#ffffff';
const black = '#000000';

/** The colour as the next mix takes it. */
const mixed = (from: string, to: string, share: number): string => {
  const channels = mixColors(from, to, share).match(/\d+/g)!;
  return `#${channels.map(channel => Number(channel).toString(16).padStart(2, '0')).join('')}`;
};

/** The timer's colours for its style sheets: metal and bevels are made of the digits' own. */
export function timerVars({ fg, isOwnFg, accent, panel, font, size }: TimerSettings): CSSProperties {
  const deep = mixed(fg, '#6b3300', 0.38);
  return {
    '--tm-fg': fg,
    // On a panel that the streamer has laid behind all of it, the design's colour may not be readable.
    '--tm-digits': isOwnFg ? fg : `var(--w-ink, ${fg})`,
    '--tm-accent': accent,
    '--tm-accent-ink': inkOn(accent),
    '--tm-panel': panel,
    '--tm-fg-rgb': hexToRgbList(fg),
    '--tm-accent-rgb': hexToRgbList(accent),
    '--tm-panel-rgb': hexToRgbList(panel),
    '--tm-hi': mixColors(fg, white, 0.7),
    '--tm-fg-w40': mixColors(fg, white, 0.4),
    '--tm-fg-w28': mixColors(fg, white, 0.28),
    '--tm-deep': deep,
    '--tm-deep-k25': mixColors(deep, black, 0.25),
    '--tm-deep-k45': mixColors(deep, black, 0.45),
    '--tm-font': `${JSON.stringify(font)}, Rubik, system-ui, sans-serif, emoji`,
    '--tm-size': size,
  } as CSSProperties;
}
