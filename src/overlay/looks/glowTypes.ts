/** The value as one of a closed list, or null: settings may hold anything. */
export function oneOf<T extends string>(values: readonly T[], value: unknown): T | null {
  return values.includes(value as T) ? (value as T) : null;
}

/** `theme` is the glow that the widget's own design brings. */
export const glowStyles = ['theme', 'soft', 'neon', 'strong', 'outline', 'shadow'] as const;
export type GlowStyle = (typeof glowStyles)[number];

/** Where the colours of a glow come from. */
export const glowModes = ['theme', 'accent', 'custom', 'gradient', 'rainbow', 'gift'] as const;
export type GlowMode = (typeof glowModes)[number];

/** What glows: the text, the drawn elements, or both. */
export const glowTargets = ['text', 'art', 'both'] as const;
export type GlowTarget = (typeof glowTargets)[number];

/** `flare` flashes on each new event, `breathe` is a slow pulse. */
export const glowAnims = ['none', 'flare', 'breathe'] as const;
export type GlowAnim = (typeof glowAnims)[number];

/** What a widget kind says of its design's glow; the streamer's own choices come before it. */
export interface GlowDefaults {
  on?: boolean;
  /** The design draws a glow of its own, which the style `theme` leaves as it is. */
  intrinsic?: boolean;
  /** What `theme` looks like in a design that draws no glow itself. */
  style?: GlowStyle;
  target?: GlowTarget;
  color?: string;
  amt?: number;
}

/** A resolved glow: everything that draws one works from this. */
export interface GlowSpec {
  on: boolean;
  style: GlowStyle;
  target: GlowTarget;
  /** One to six hex colours: the first is the inner colour, the last the outer one. */
  colors: readonly string[];
  /** 0 to 100; 60 is the strength the styles are drawn for. */
  amt: number;
  /** 0.5 to 3, a factor on every length. */
  size: number;
  anim: GlowAnim;
  mode: GlowMode;
}

export const defaultGlowColor = '#47b8ff';
export const defaultOuterGlowColor = '#a88bff';
export const rainbowColors = ['#ff3d6e', '#ffb648', '#fff04d', '#2ee6a0', '#47b8ff', '#a88bff'] as const;

export const firstGlowColor = (glow: GlowSpec): string => glow.colors[0] ?? defaultGlowColor;
export const lastGlowColor = (glow: GlowSpec): string => glow.colors.at(-1) ?? defaultGlowColor;
