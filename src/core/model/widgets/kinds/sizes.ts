/** Natural sizes that depend on a widget's settings, in frame units: a portrait frame is 360 wide and 640 high. */
import { statsLayout, statsShownMetrics, statsTileColumns } from '../../live/statsMetrics';
import type { DesignBox } from '../designBox';
import type { WidgetSettings } from '../widget';

/**
 * Boxes built here carry `fit: true`; `supportLinkBox` builds its box by hand and leaves the flag
 * out.
 */
export const fitted = (w: number, h: number): DesignBox => ({ w, h, fit: true });

/**
 * `design` is untyped stored data. The cast only satisfies `includes`; a missing or non-string
 * value matches nothing and gives false.
 */
export const isTallGoal = ({ design }: WidgetSettings): boolean =>
  ['ring', 'heart', 'bottle', 'jar', 'battery', 'heartme'].includes(design as string);

/** A thin meter with its texts beside it. */
export const isUprightGoal = ({ design }: WidgetSettings): boolean =>
  design === 'vertical' || design === 'pill';

/**
 * The switch has no default, so a layout added to `statsLayout` needs its own case here.
 */
export function statsBox(settings: WidgetSettings): DesignBox {
  const metrics = statsShownMetrics(settings).length;
  const columns = statsTileColumns(metrics);
  switch (statsLayout(settings)) {
    case 'carousel':
      return fitted(210, 84);
    case 'tiles':
      // Rounding up keeps room for a last row that is partly filled: 5 metrics in 3 columns need 2
      // rows, so 336 by 156.
      return fitted(columns * 112, Math.ceil(metrics / columns) * 78);
    case 'bar':
      // Each metric takes 92 units, but never less than 200 in all: 2 metrics give 200 rather than
      // 184, 3 give 276.
      return fitted(Math.max(200, metrics * 92), 46);
  }
}

export function announcementsBox({ layout }: WidgetSettings): DesignBox {
  if (layout === 'ticker') return fitted(340, 30);
  if (layout === 'lowerThird') return fitted(330, 58);
  return layout === 'toast' ? fitted(250, 50) : fitted(300, 72);
}

export function profileCardBox({ theme }: WidgetSettings): DesignBox {
  if (theme === 'halo') return fitted(230, 118);
  return theme === 'banner' ? fitted(250, 92) : fitted(168, 236);
}

export function topStreakBox({ theme }: WidgetSettings): DesignBox {
  if (theme === 'flame') return fitted(150, 160);
  return theme === 'ring' ? fitted(180, 64) : fitted(220, 100);
}

export function actionsSliderBox({ layout, rows }: WidgetSettings): DesignBox {
  if (layout === 'ticker' || layout === 'line') return fitted(300, 40);
  // A missing, zero or non-numeric `rows` counts as 5, which gives 30 + 5 * 34 = 200; 3 rows give
  // 132.
  if (layout === 'list') return fitted(230, 30 + (Number(rows) || 5) * 34);
  return layout === 'grid' ? fitted(260, 200) : fitted(140, 170);
}

/** Cards have two or three lines, a bar has one. */
export const supportLinkBox = ({ design }: WidgetSettings): DesignBox => ({
  w: 252,
  h: ['card', 'neon', 'pop'].includes(design as string) ? 56 : 32,
});
