import type { LookStyleId } from '@/core/model/data/appData';
import { clampNumber, colorOr, luminance } from '@/core/model/text/format';
import { registeredGlow } from './glowRegistry';
import { glowArtFilter, glowBoxShadow, glowTextShadow, units, withAlpha } from './glowStyles';
import {
  defaultGlowColor,
  defaultOuterGlowColor,
  firstGlowColor,
  type GlowDefaults,
  type GlowMode,
  type GlowSpec,
  type GlowStyle,
  glowAnims,
  glowModes,
  glowStyles,
  glowTargets,
  lastGlowColor,
  oneOf,
  rainbowColors,
} from './glowTypes';
import { hasChosenPanel, type LookWidget, lookSettings, panelLook } from './lookSettings';

/** The glow of the widget's design, or nothing while its kind has not registered one. */
export function kindGlowDefaults(widget: LookWidget): GlowDefaults | undefined {
  return registeredGlow(widget.kind)?.(lookSettings(widget));
}

/** `giftColor` is the prominent colour of the gift being shown, for glows that follow the gift. */
export function resolveGlow(
  widget: LookWidget,
  defaults?: GlowDefaults | null,
  accent?: string | null,
  giftColor?: string | null,
): GlowSpec {
  const settings = lookSettings(widget);
  const design = defaults ?? kindGlowDefaults(widget) ?? {};
  const on = settings['lk.glowOn'];
  const mode = oneOf(glowModes, settings['lk.glowMode']) ?? 'theme';
  const themeColor = colorOr(design.color, colorOr(accent, defaultGlowColor));
  const accentColor = colorOr(accent, themeColor);
  const ownColor = colorOr(settings['lk.glowColor'], themeColor);
  const colors: Record<GlowMode, readonly string[]> = {
    theme: [themeColor],
    accent: [accentColor],
    custom: [ownColor],
    gradient: [ownColor, colorOr(settings['lk.glowColor2'], defaultOuterGlowColor)],
    rainbow: rainbowColors,
    gift: [colorOr(giftColor, accentColor)],
  };
  return {
    on: typeof on === 'boolean' ? on : (design.on ?? false),
    style: styleOf(settings['lk.glow'], design),
    target: oneOf(glowTargets, settings['lk.glowTarget']) ?? design.target ?? 'both',
    colors: colors[mode],
    amt: clampNumber(settings['lk.glowAmt'], clampNumber(design.amt, 60, 0, 100), 0, 100),
    size: clampNumber(settings['lk.glowSize'], 1, 0.5, 3),
    anim: oneOf(glowAnims, settings['lk.glowAnim']) ?? 'none',
    mode,
  };
}

function styleOf(chosen: unknown, design: GlowDefaults): GlowStyle {
  const style = oneOf(glowStyles, chosen);
  if (style && style !== 'theme') return style;
  if (design.intrinsic) return 'theme';
  return design.style && design.style !== 'theme' ? design.style : 'soft';
}

/** With the style `theme` the drawn elements keep the glow that the widget itself gives them. */
export function glowParts(glow: GlowSpec): { text: boolean; art: boolean } {
  return {
    text: glow.on && glow.target !== 'art',
    art: glow.on && glow.target !== 'text' && glow.style !== 'theme',
  };
}

/** Whether the glow needs the halo, the one layer of it that moves. */
export function glowAnimates(glow: GlowSpec): boolean {
  return glow.on && (glow.anim !== 'none' || (glow.mode === 'rainbow' && glowParts(glow).art));
}

const radii: Record<GlowStyle, number> = {
  theme: 18,
  soft: 18,
  neon: 22,
  strong: 30,
  outline: 6,
  shadow: 13,
};

/** How far the glow reaches, in stage units. */
export function glowRadius(glow: GlowSpec): number {
  return glow.on ? radii[glow.style] * glow.size : 0;
}

/** The room that a widget fitted alone into its page keeps around itself, in stage units. */
export function glowMargin(widget: LookWidget): number {
  return Math.min(36, Math.max(24, Math.ceil(glowRadius(resolveGlow(widget)) + 4)));
}

/** Style variables; the stage's style sheet draws with them. */
export type StyleVars = Record<`--${string}`, string>;

export function glowVars(glow: GlowSpec): StyleVars {
  if (!glow.on) return {};
  const inner = firstGlowColor(glow);
  const outer = lastGlowColor(glow);
  const halo = [
    `${withAlpha(inner, 0)} 35%`,
    `${withAlpha(inner, 0.5)} 62%`,
    `${withAlpha(outer, 0.28)} 82%`,
    `${withAlpha(outer, 0)} 100%`,
  ];
  return {
    '--gl-c': inner,
    '--gl-c2': outer,
    '--gl-k': String(glow.amt / 100),
    '--gl-r': units(glowRadius(glow)),
    '--gl-text': glowTextShadow(glow),
    '--gl-art': glowArtFilter(glow),
    '--gl-box': glowBoxShadow(glow),
    '--gl-ko': String(Number((0.35 + 0.65 * (glow.amt / 100)).toFixed(3))),
    '--gl-halo': `radial-gradient(farthest-side, ${halo.join(', ')})`,
  };
}

/** Data attributes; `looks.css` says what they do. */
export type LookAttrs = Record<`data-${string}`, string>;

export function glowAttrs(glow: GlowSpec): LookAttrs {
  if (!glow.on) return {};
  const { text, art } = glowParts(glow);
  return {
    'data-gl': glow.style,
    'data-gl-target': text && art ? 'both' : text ? 'text' : art ? 'art' : 'none',
    'data-gl-mode': glow.mode,
    ...(glow.anim !== 'none' && { 'data-gl-anim': glow.anim }),
  };
}

export interface WidgetLook {
  style: StyleVars;
  glow: GlowSpec;
  attrs: LookAttrs;
}

/** From this opacity on (in percent) the panel decides what text reads on it, not the video behind it. */
const coveringOpacity = 50;

/** What text must stand out from. Through a sheer panel it's the video: light text with a dark shadow reads over any. */
const panelTone = (opacity: number, color: string): 'light' | 'dark' =>
  opacity >= coveringOpacity && luminance(color) > 0.55 ? 'light' : 'dark';

/** Everything the stage puts on a widget's box for its look. */
export function widgetLook(widget: LookWidget, accent?: string | null, style?: LookStyleId): WidgetLook {
  const { bgOpacity, bgColor, textColor } = panelLook(widget, style);
  // The streamer wants the video seen, and no card of the design's own before it.
  const isSheer = bgOpacity < coveringOpacity && hasChosenPanel(widget, style);
  const glow = resolveGlow(widget, null, accent);
  return {
    style: {
      // A picture of one colour, as `transitions.css` tells.
      '--w-panel': `linear-gradient(${withAlpha(bgColor, bgOpacity / 100)} 0 0)`,
      ...glowVars(glow),
      ...(textColor && { '--w-text': textColor }),
    },
    glow,
    attrs: {
      ...(bgOpacity === 0 ? { 'data-bare': 'true' } : { 'data-panel-tone': panelTone(bgOpacity, bgColor) }),
      ...(isSheer && { 'data-sheer': String(bgOpacity) }),
      ...(textColor && { 'data-fg': 'true' }),
      ...glowAttrs(glow),
    },
  };
}

/** What "back to the design's glow" writes, in this order; whether it glows and the picked colours stay. */
export const glowResetValues = {
  'lk.glow': 'theme',
  'lk.glowMode': 'theme',
  'lk.glowTarget': '',
  'lk.glowAmt': '',
  'lk.glowSize': 1,
  'lk.glowAnim': 'none',
} as const;

const neutralValues: Record<keyof typeof glowResetValues, readonly unknown[]> = {
  'lk.glow': ['theme'],
  'lk.glowMode': ['theme'],
  'lk.glowTarget': [''],
  'lk.glowAmt': [''],
  'lk.glowSize': [1, ''],
  'lk.glowAnim': ['none', ''],
};

/** Whether the streamer moved the glow away from the design's own. */
export function hasCustomGlow(widget: LookWidget): boolean {
  const settings = lookSettings(widget);
  return Object.entries(neutralValues).some(
    ([key, neutral]) => settings[key] !== undefined && !neutral.includes(settings[key]),
  );
}
