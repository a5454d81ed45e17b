import { choiceOr, clampNumber, colorOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { flightSeconds } from './rules';
import { type LikeFountainThemeId, likeFountainThemeIds } from './themes';

/** Where hearts start. */
export const likeSpawnModes = ['random', 'center', 'edges', 'right', 'left'] as const;
export type LikeSpawnMode = (typeof likeSpawnModes)[number];

/** Whose colour a heart has. */
export const likeColorModes = ['viewer', 'random', 'one', 'two'] as const;
export type LikeColorMode = (typeof likeColorModes)[number];

export interface LikeFountainConfig {
  theme: LikeFountainThemeId;
  /** Of a heart, in frame units. */
  size: number;
  density: number;
  /** How much of the height a heart climbs, from 0 to 1. */
  rise: number;
  /** How many seconds it takes. */
  duration: number;
  /** How far it drifts to the side, as a share of the width. */
  spread: number;
  spawn: LikeSpawnMode;
  colorMode: LikeColorMode;
  color1: string;
  color2: string;
  /** The share of hearts that show the viewer's picture. */
  avatars: number;
  /** A flood of likes bursts into a ring of hearts. */
  combo: boolean;
  comboAt: number;
  maxOnScreen: number;
  /** Over how many seconds the hearts of one viewer's likes rise. */
  stagger: number;
}

export function likeFountainSettings(settings: WidgetSettings): LikeFountainConfig {
  const { theme, size, density, rise, speed, spread, avatars, comboAt, maxOnScreen, stagger } = settings;
  return {
    theme: choiceOr(theme, likeFountainThemeIds, 'classic'),
    size: clampNumber(size, 22, 8, 80),
    density: clampNumber(density, 5, 1, 10),
    rise: clampNumber(rise, 90, 40, 100) / 100,
    duration: flightSeconds(clampNumber(speed, 5, 1, 10)),
    spread: clampNumber(spread, 35, 0, 100) / 100,
    spawn: choiceOr(settings.spawn, likeSpawnModes, 'random'),
    colorMode: choiceOr(settings.colorMode, likeColorModes, 'viewer'),
    color1: colorOr(settings.color1, '#ff3b6f'),
    color2: colorOr(settings.color2, '#ff9ec7'),
    avatars: clampNumber(avatars, 25, 0, 100) / 100,
    combo: settings.combo !== false,
    comboAt: clampNumber(comboAt, 100, 10, 100_000),
    maxOnScreen: clampNumber(maxOnScreen, 150, 20, 400),
    stagger: clampNumber(stagger, 3, 0, 10),
  };
}
