import { colorOr } from '@/core/model/text/format';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { flightSeconds } from './rules';
import { likeFountainThemeIds } from './themes';

/** Where hearts start. */
export const likeSpawnModes = ['random', 'center', 'edges', 'right', 'left'] as const;
export type LikeSpawnMode = (typeof likeSpawnModes)[number];

/** Whose colour a heart has. */
export const likeColorModes = ['viewer', 'random', 'one', 'two'] as const;

export const fountainSettings = {
  theme: choice('classic', ...likeFountainThemeIds),
  /** Of a heart, in frame units. */
  size: number(22, 8, 80),
  density: number(5, 1, 10),
  /** How much of the height a heart climbs, in percent. */
  rise: number(90, 40, 100),
  speed: number(5, 1, 10),
  /** How far it drifts to the side, in percent of the width. */
  spread: number(35, 0, 100),
  spawn: choice('random', ...likeSpawnModes),
  colorMode: choice('viewer', ...likeColorModes),
  /** How many hearts show the viewer's picture, in percent. */
  avatars: number(25, 0, 100),
  /** A flood of likes bursts into a ring of hearts. */
  combo: flag(),
  comboAt: number(100, 10, 100_000),
  maxOnScreen: number(150, 20, 400),
  /** Over how many seconds the hearts of one viewer's likes rise. */
  stagger: number(3, 0, 10),
};

export type LikeFountainConfig = ReturnType<typeof likeFountainSettings>;

export function likeFountainSettings(settings: WidgetSettings) {
  const { rise, speed, spread, avatars, ...read } = readSettings(fountainSettings, settings);
  return {
    ...read,
    rise: rise / 100,
    /** How many seconds a heart takes. */
    duration: flightSeconds(speed),
    spread: spread / 100,
    avatars: avatars / 100,
    color1: colorOr(settings.color1, '#ff3b6f'),
    color2: colorOr(settings.color2, '#ff9ec7'),
  };
}
