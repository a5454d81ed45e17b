/*
 * Merges the parts of an import that need no plan: viewers and settings of all chosen sources.
 * Both functions compute without storing anything, and the caller writes the results.
 */
import type { AppData } from '@/core/model/data/appData';
import type { ImportSettingsGroup } from '@/core/model/service/tikfinityImport';
import type { ForeignSettings, ForeignViewer } from './foreignSetup';
import type { Source } from './plan';

/** Viewers of several sources once, with their highest figures. */
export function viewersOf(sources: readonly Source[]): ForeignViewer[] {
  const viewers = new Map<string, ForeignViewer>();
  for (const viewer of sources.flatMap(({ setup }) => setup.viewers)) {
    const known = viewers.get(viewer.id);
    // With 300 points and 5 coins in one source and 120 and 9 in another, the viewer gets 300 and
    // 9. The name comes from the later source.
    viewers.set(viewer.id, {
      ...viewer,
      points: Math.max(viewer.points, known?.points ?? 0),
      coins: Math.max(viewer.coins, known?.coins ?? 0),
    });
  }
  return [...viewers.values()];
}

/** The settings that are replaced. Of several sources the last one that has a group counts. */
export function settingsOf(
  sources: readonly Source[],
  data: Pick<AppData, 'tts' | 'points' | 'timer'>,
  wanted: Record<ImportSettingsGroup, boolean>,
): { changes: Partial<AppData>; groups: ImportSettingsGroup[] } {
  // Groups are replaced whole: if two sources have `tts`, fields that stand in the first one alone
  // are lost.
  const found = Object.assign({}, ...sources.map(({ setup }) => setup.settings)) as ForeignSettings;
  // A group that is unwanted or absent spreads to nothing, so its key stays out of the changes.
  const changes: Partial<AppData> = {
    ...(wanted.tts && found.tts && { tts: { ...data.tts, ...found.tts } }),
    ...(wanted.points && found.points && { points: { ...data.points, ...found.points } }),
    ...(wanted.subathon && found.subathon && { timer: { ...data.timer, ...found.subathon } }),
  };
  // The subathon group is stored under `timer`, hence the different name.
  const groups = { tts: changes.tts, points: changes.points, subathon: changes.timer };
  return {
    changes,
    groups: (['tts', 'points', 'subathon'] as const).filter(group => groups[group] !== undefined),
  };
}
