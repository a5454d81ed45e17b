/*
 * Turns a place, counted from 1, into its medal color, white past the third.
 */
import type { CSSProperties } from 'react';
import { podiumMedalColors } from './rules';

export const medalColor = (place: number): string => podiumMedalColors[place - 1] ?? '#ffffff';

export const medalVars = (place: number): CSSProperties =>
  ({ '--pd-medal': medalColor(place) }) as CSSProperties;
