/** What the streamer sets up for a coin jar, and how it is read. */
import { choiceOr, colorOr, numberOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { registerGlow } from '@/overlay/looks';
import { vesselKinds } from '@/overlay/meters/vessel/vesselKinds';

export const defaultJarColor = '#ffb648';

export const jarColor = ({ color }: WidgetSettings): string => colorOr(color, defaultJarColor);

registerGlow('coinJar', settings => ({
  on: true,
  intrinsic: true,
  target: 'art',
  color: jarColor(settings),
}));

export const jarVessel = ({ theme }: WidgetSettings) => choiceOr(theme, vesselKinds, 'jar');

/** After how many coins the volcano erupts. */
export const coinsPerEruption = ({ eruptAt }: WidgetSettings): number =>
  Math.max(1, numberOr(eruptAt, 0) || 1000);
