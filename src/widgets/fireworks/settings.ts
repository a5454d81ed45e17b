import { choiceOr, clampNumber, colorOr, numberOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type GlowDefaults, type GlowLayer, type GlowSpec, glowLayers, registerGlow } from '@/overlay/looks';
import { type FireworksStyle, fireworksStyles } from './rules';

/** Lengths are those of the fireworks' world: pixels of a frame 1080 wide, whatever the stage's real size. */
export interface FireworksSettings {
  style: FireworksStyle;
  /** From 0.1 to 1. */
  rocketSpeed: number;
  /** How many seconds the whole gift stays. */
  displayDuration: number;
  giftSize: number;
  /** In percent, as are the next two. */
  explosionSize: number;
  /** The size of all that one firework draws. */
  fireworkScale: number;
  trailDensity: number;
  /** Of the name: `rainbow` or a hex colour. */
  textColor: string;
  fontSize: number;
  fontFamily: string;
  showName: boolean;
  enableSound: boolean;
  /** From 0 to 100. */
  volume: number;
  maxAtOnce: number;
  /** Drawn around the name. */
  glow?: readonly GlowLayer[];
}

export const fireworksDefaults: FireworksSettings = {
  style: 'classic',
  rocketSpeed: 0.5,
  displayDuration: 5,
  giftSize: 320,
  explosionSize: 100,
  fireworkScale: 100,
  trailDensity: 100,
  textColor: 'rainbow',
  fontSize: 40,
  fontFamily: 'Rubik, Poppins, Arial',
  showName: true,
  enableSound: true,
  volume: 100,
  maxAtOnce: 2,
};

const styleOf = ({ style }: WidgetSettings): FireworksStyle => choiceOr(style, fireworksStyles, 'classic');

/** How a style glows once the streamer switches the glow on. */
const fireworksGlowDefaults: Record<FireworksStyle, GlowDefaults> = {
  classic: { style: 'neon', target: 'both', color: '#ffd36b' },
  heart: { style: 'soft', target: 'both', color: '#ff3d6e' },
  galaxy: { style: 'neon', target: 'both', color: '#a88bff' },
  rider: { style: 'neon', target: 'both', color: '#47b8ff' },
};
registerGlow('fireworks', settings => fireworksGlowDefaults[styleOf(settings)]);

export function fireworksOptions(settings: WidgetSettings, glow: GlowSpec): FireworksSettings {
  const within = (key: keyof FireworksSettings & keyof typeof fireworksDefaults, min: number, max: number) =>
    clampNumber(settings[key], fireworksDefaults[key] as number, min, max);
  return {
    style: styleOf(settings),
    rocketSpeed: within('rocketSpeed', 0.1, 1),
    displayDuration: within('displayDuration', 1, 30),
    giftSize: within('giftSize', 100, 700),
    explosionSize: within('explosionSize', 25, 300),
    fireworkScale: within('fireworkScale', 20, 200),
    trailDensity: within('trailDensity', 20, 300),
    textColor: colorOr(settings.textColor, fireworksDefaults.textColor),
    fontSize: within('fontSize', 16, 90),
    fontFamily: fireworksDefaults.fontFamily,
    showName: settings.showName !== false,
    enableSound: settings.enableSound !== false,
    // Stored as a share.
    volume: 100 * clampNumber(settings.volume, 0.5, 0, 1),
    maxAtOnce: within('maxAtOnce', 1, 5),
    glow: glowLayers({ ...glow, target: 'both' }),
  };
}

/** How many coins a gift must be worth to set off a firework. */
export const leastGift = ({ minCoins }: WidgetSettings): number => Math.max(1, numberOr(minCoins, 0) || 100);
