/*
 * Works out what an import would cover, from the preview, the chosen profiles and the chosen
 * parts. It is pure, so the view can call it on each render.
 */
import type {
  ImportChoice,
  ImportPreview,
  ImportSettingsGroup,
  ImportSource,
} from '@/core/model/service/tikfinityImport';

export type Choice = Omit<ImportChoice, 'sources'>;

export const everything: Choice = {
  automations: true,
  vips: true,
  sounds: true,
  timers: true,
  viewers: true,
  tts: true,
  points: true,
  subathon: true,
};

export interface ImportSums {
  counts: ImportSource['counts'];
  settings: ImportSettingsGroup[];
  /** What the button counts: viewers and settings aren't items. */
  items: number;
  /** Whether there is anything to import at all. */
  any: boolean;
}

/** What the chosen sources hold together. */
export function sumUp(preview: ImportPreview, sources: readonly string[], choice: Choice): ImportSums {
  const counts = { automations: 0, vips: 0, sounds: 0, timers: 0, media: 0, viewers: 0 };
  // Keys that match no source are ignored, and no chosen key at all gives zeros and an empty list.
  const chosen = preview.sources.filter(({ key }) => sources.includes(key));
  for (const source of chosen) {
    for (const part of Object.keys(counts) as (keyof typeof counts)[]) counts[part] += source.counts[part];
  }
  // Two profiles can both hold the same group, which should get only one switch.
  const settings = [...new Set(chosen.flatMap(source => source.settings))];
  const parts = ['automations', 'vips', 'sounds', 'timers'] as const;
  const items = parts.reduce((sum, part) => sum + (choice[part] ? counts[part] : 0), 0);
  // With 0 items and 9 wanted viewers this is still true.
  const any = items > 0 || (choice.viewers && counts.viewers > 0) || settings.some(group => choice[group]);
  return { counts, settings, items, any };
}
