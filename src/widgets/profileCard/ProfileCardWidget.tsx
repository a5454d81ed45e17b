/*
 * Turns the widget's settings and the live stats into what ProfileCard needs, and fits the card
 * into its box.
 */
import { useMemo } from 'react';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { readSettings } from '@/core/model/widgets/settingTable';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { ProfileCard } from './ProfileCard';
import { profileOf } from './profile';
import { profileCardSettings } from './settings';
import { profileCardTheme } from './themes';
import { useFollowCelebration } from './useFollowCelebration';

/** The streamer's own card, and a small feast for every new follower. */
export default function ProfileCardWidget({ widget, stats, preview, demoAt }: WidgetViewProps) {
  const { settings } = widget;
  const { celebrate } = readSettings(profileCardSettings, settings);
  // Called before the early return below, as hooks must run in every render. It also notes the
  // last follower while there is no card yet.
  const celebration = useFollowCelebration(stats, { enabled: celebrate, demoAt });
  const size = useMemo(() => designSizeOf(widget), [widget]);
  const profile = profileOf(stats, preview);
  // No streamer is known and this isn't a preview, which would show the sample.
  if (!profile) return null;
  return (
    <FitBox size={size}>
      <ProfileCard {...{ profile, settings, celebration }} look={profileCardTheme(settings).id} />
    </FitBox>
  );
}
