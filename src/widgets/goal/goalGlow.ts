/*
 * Settles the goal's colours and, as a side effect of being imported, registers its glow. The
 * glow's colour is worked out from the settings at each call: the heart's theme comes first, then
 * a colour of the design's own, then the goal's colour.
 */
import { goalDesignColors, isGoalDesign } from '@/core/model/goals/goalDesigns';
import { colorOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { registerGlow } from '@/overlay/looks';
import { heartThemeOf } from '@/overlay/meters/heart/heartThemes';

export const defaultGoalColor = '#ff3d2e';

export const goalColor = ({ color }: WidgetSettings): string => colorOr(color, defaultGoalColor);

export const goalHeartTheme = (settings: WidgetSettings) =>
  heartThemeOf(settings.heartTheme ?? 'classic', goalColor(settings));

function glowColor(settings: WidgetSettings): string {
  const { design } = settings;
  if (design === 'heartme') return goalHeartTheme(settings).glow;
  // A known design without a colour of its own falls through to the goal's colour, just as an
  // unknown one does.
  return (isGoalDesign(design) && goalDesignColors[design]) || goalColor(settings);
}

registerGlow('goal', settings => ({
  on: true,
  intrinsic: true,
  target: 'art',
  amt: 60,
  color: glowColor(settings),
}));
