/** How a support link is read: which service it leads to, what stands beside it, and when it is seen. */
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { supportLinkSettings } from './settings';

// ---- Services -----------------------------------------------------------------------------------------------

export interface SupportPlatform {
  name: string;
  color: string;
  /** Its mark is written in dark letters. */
  dark: boolean;
  mark: string;
}

/** The first one that fits counts: an address may name several. */
const platforms: readonly (readonly [test: RegExp, platform: SupportPlatform])[] = [
  [/paypal/, { name: 'PayPal', color: '#0070e0', dark: false, mark: 'P' }],
  [/ko-fi\.com|kofi/, { name: 'Ko-fi', color: '#ff5e5b', dark: false, mark: '☕' }],
  [/patreon/, { name: 'Patreon', color: '#f96854', dark: false, mark: 'P' }],
  [/buymeacoffee|bmc\.link/, { name: 'Buy Me a Coffee', color: '#ffdd00', dark: true, mark: '☕' }],
  [/streamlabs/, { name: 'Streamlabs', color: '#80f5d2', dark: true, mark: 'S' }],
  [/paybox/, { name: 'PayBox', color: '#1ab5a6', dark: false, mark: 'P' }],
  [/(^|[/.])bit(pay)?\.co\.il/, { name: 'bit', color: '#0aa1dd', dark: false, mark: 'b' }],
];

export const supportPlatform = (address: string): SupportPlatform | null =>
  platforms.find(([test]) => test.test(address.toLowerCase()))?.[1] ?? null;

// ---- The mark -----------------------------------------------------------------------------------------------

const glyphs = { heart: '♥', coffee: '☕', star: '★', gift: '🎁' };

export interface SupportMark {
  /** Empty where the streamer wants none. */
  glyph: string;
  /** Set where the service lends the mark its colours. */
  platform: SupportPlatform | null;
}

export function supportMark({ icon }: WidgetSettings, link: string): SupportMark {
  const chosen = supportLinkSettings.icon.read(icon);
  if (chosen === 'none') return { glyph: '', platform: null };
  if (chosen !== 'auto') return { glyph: glyphs[chosen], platform: null };
  const platform = supportPlatform(link);
  return { glyph: platform?.mark ?? glyphs.heart, platform };
}

/** What a design writes. */
export interface SupportTexts {
  title: string;
  link: string;
  note: string;
  mark: SupportMark;
}

// ---- Showing now and then -----------------------------------------------------------------------------------

/** In seconds. */
const leastPause = 5;

export interface ShowCycle {
  shown: boolean;
  /** Until that changes. */
  restMs: number;
}

/** Where a link that comes and goes stands, so long after it first came. */
export function showCycle(passedMs: number, everySeconds: number, staySeconds: number): ShowCycle {
  const stay = 1000 * staySeconds;
  const period = Math.max(stay + 1000 * leastPause, 1000 * everySeconds);
  // A clock that was set back leads to before the first time.
  const place = ((passedMs % period) + period) % period;
  return place < stay ? { shown: true, restMs: stay - place } : { shown: false, restMs: period - place };
}
