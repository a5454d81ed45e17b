/** What the streamer sets up for a coin jar, and how it is read. */
import { choiceOr, colorOr } from '@/core/model/text/format';
import { flag, nonZero, number } from '@/core/model/widgets/settingTable';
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

export const coinJarSettings = {
  showTotal: flag(),
  shatter: flag(),
  /** After how many coins the volcano erupts. */
  eruptAt: nonZero(number(1000, 1, 1_000_000)),
};
