import { colorOr } from '@/core/model/text/format';
import { choice, flag, nonZero, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type GlowDefaults, type GlowSpec, glowLayers, registerGlow } from '@/overlay/looks';
import { type FireworksStyle, fireworksStyles } from './rules';

/** Lengths are those of the fireworks' world: pixels of a frame 1080 wide, whatever the stage's real size. */
export const fireworksSettings = {
  style: choice<FireworksStyle>(...fireworksStyles),
  /** What a gift has to be worth, in coins. */
  minCoins: nonZero(number(100, 1, 1_000_000)),
  rocketSpeed: number(0.5, 0.1, 1),
  /** How many seconds the whole gift stays. */
  displayDuration: number(5, 1, 30),
  maxAtOnce: number(2, 1, 5),
  giftSize: number(320, 100, 700),
  /** The size of all that one firework draws, in percent, as are the next two. */
  fireworkScale: number(100, 20, 200),
  explosionSize: number(100, 25, 300),
  trailDensity: number(100, 20, 300),
  showName: flag(),
  /** Of the name. */
  fontSize: number(40, 16, 90),
  enableSound: flag(),
  volume: number(0.5, 0, 1),
};

/** How a style glows once the streamer switches the glow on. */
const fireworksGlowDefaults: Record<FireworksStyle, GlowDefaults> = {
  classic: { style: 'neon', target: 'both', color: '#ffd36b' },
  heart: { style: 'soft', target: 'both', color: '#ff3d6e' },
  galaxy: { style: 'neon', target: 'both', color: '#a88bff' },
  rider: { style: 'neon', target: 'both', color: '#47b8ff' },
};
registerGlow('fireworks', settings => fireworksGlowDefaults[fireworksSettings.style.read(settings.style)]);

export type FireworksOptions = ReturnType<typeof fireworksOptions>;

export function fireworksOptions(settings: WidgetSettings, glow: GlowSpec) {
  const read = readSettings(fireworksSettings, settings);
  return {
    ...read,
    /** From 0 to 100. */
    volume: 100 * read.volume,
    /** Of the name: `rainbow` or a hex colour. */
    textColor: colorOr(settings.textColor, 'rainbow'),
    fontFamily: 'Rubik, Poppins, Arial',
    /** Drawn around the name. */
    glow: glowLayers({ ...glow, target: 'both' }),
  };
}
