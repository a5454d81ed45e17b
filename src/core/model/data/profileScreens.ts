import { screenNumberOf, type WidgetKind } from '../widgets/widget';
import { type AppData, activeProfile } from './appData';

type WithProfiles = Pick<AppData, 'profiles' | 'activeProfileId'>;

export type ScreenState = 'visible' | 'hidden';

/** The action screens of the profile on air, by their numbers. One that it lacks isn't there. */
export function activeProfileScreens(data: WithProfiles): {
  /** Its name; empty when there is none. */
  profile: string;
  screens: ReadonlyMap<number, ScreenState>;
} {
  const profile = activeProfile(data);
  const screens = new Map<number, ScreenState>();
  for (const widget of profile?.widgets ?? []) {
    if (widget.kind !== 'screen') continue;
    const screen = screenNumberOf(widget);
    // Of several with one number a visible one plays.
    if (widget.visible) screens.set(screen, 'visible');
    else if (!screens.has(screen)) screens.set(screen, 'hidden');
  }
  return { profile: profile?.name ?? '', screens };
}

export const profileHasVisible = (data: WithProfiles, kind: WidgetKind): boolean =>
  activeProfile(data)?.widgets.some(widget => widget.kind === kind && widget.visible) ?? false;
