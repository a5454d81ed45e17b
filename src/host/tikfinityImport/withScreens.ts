/*
 * Collects the screen numbers that imported clips and alerts play on, and appends a screen widget
 * to the active profile for each number it doesn't show yet. The data passed in stays untouched:
 * the caller gets a new list of profiles, and the added numbers as text.
 */
import { type AppData, activeProfile } from '@/core/model/data/appData';
import { newWidget } from '@/core/model/widgets/newWidget';
import { screenNumberOf } from '@/core/model/widgets/widget';
import type { ForeignStep } from './foreignSetup';

/** Clips for a screen that the profile on air lacks would never be seen, so it gets that screen. */
export function withScreens(
  data: Pick<AppData, 'profiles' | 'activeProfileId'>,
  steps: readonly ForeignStep[],
): { profiles: AppData['profiles']; screensAdded: string[] } {
  const active = activeProfile(data);
  const there = new Set(active?.widgets.filter(({ kind }) => kind === 'screen').map(screenNumberOf));
  const shown = steps.filter(({ action }) => action.type === 'media' || action.type === 'alert');
  const missing = new Set(shown.map(({ action }) => action.screen).filter(screen => !there.has(screen)));
  const added = [...missing].sort().map(screen => {
    const widget = newWidget('screen');
    const name = screen === 1 ? widget.name : `${widget.name} ${screen}`;
    return { ...widget, name, settings: { ...widget.settings, screen } };
  });
  // The comparison below is by identity, so activeProfile has to hand out the very object that
  // sits in data.profiles.
  return {
    profiles: data.profiles.map(profile =>
      profile === active ? { ...profile, widgets: [...profile.widgets, ...added] } : profile,
    ),
    screensAdded: added.map(widget => `${screenNumberOf(widget)}`),
  };
}
