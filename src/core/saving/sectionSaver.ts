import { api } from '../host/api';
import type { Answer } from '../host/hostRequest';
import type { AppData, ConfigSection } from '../model/data/appData';
import { type Change, saveQueue, saveThrough } from './saveQueue';

/** The parts of the application data that pages save whole. */
export type SavedSection = ConfigSection | 'settings' | 'vips';

/**
 * Saves a section of the application data, made by `change` from the newest value. Every form saves through here:
 * the saves of one section go one after another, so two quick changes, or two forms with the same list, never undo
 * each other. `change` may run several times; whatever it adds must have its id already. Who has edited a copy and
 * knows no function for it saves `changeBetween(before, after)`.
 *
 * With `atOnce` the page shows the change before the host has it. If the host refuses, that one change is taken back,
 * and nothing else that was edited or arrived meanwhile.
 */
export function saveSection<Section extends SavedSection>(
  section: Section,
  change: Change<AppData[Section]>,
  { atOnce = false } = {},
): Promise<Answer> {
  const queue = saveQueue<AppData[Section]>(section, {
    read: data => data[section],
    write: (data, value) => ({ ...data, [section]: value }),
    send: (value, base) =>
      save(section, value as never, base as never) as Promise<Answer<{ newest: AppData[Section] }>>,
  });
  return saveThrough(queue, change, atOnce);
}

function save(section: SavedSection, value: never, base: never): Promise<Answer<{ newest: unknown }>> {
  if (section === 'settings') return api.saveSettings(value, base);
  if (section === 'vips') return api.saveVips(value, base);
  return api.saveConfig(section, value, base);
}
