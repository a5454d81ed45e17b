import type { CSSProperties } from 'react';
import { clampNumber, unitSize } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** The size that a streamer chose for all of a widget, in percent. */
export const sizeShare = ({ size }: WidgetSettings): number => clampNumber(size, 100, 60, 160) / 100;

/** Gives a view the unit `--s` that grows with it: `calc(var(--s) * 12)` in place of `var(--u)`. */
export const sizeVars = (settings: WidgetSettings): CSSProperties =>
  ({ '--s': unitSize(sizeShare(settings)) }) as CSSProperties;
