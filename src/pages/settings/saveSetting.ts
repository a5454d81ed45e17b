/*
 * Saves single settings and tells the streamer by a toast whether it worked.
 */
import { toast } from '@/core/kit/windows/toast';
import type { AppData, AppSettings } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { type SavedSection, saveSection } from '@/core/saving/sectionSaver';

async function saveAndTell<Section extends SavedSection>(
  section: Section,
  change: (current: AppData[Section]) => AppData[Section],
): Promise<void> {
  // Takes a function instead of a finished value, so the change is applied to the section as it is
  // when saved.
  const { ok } = await saveSection(section, change);
  if (ok) toast(translate('נשמר'));
  else toast.error(translate('השמירה נכשלה. נסה שוב.'));
}

/** Saves one switch or choice and leaves all others as they are by now. */
export const saveSetting = (change: Partial<AppSettings>): Promise<void> =>
  saveAndTell('settings', settings => ({ ...settings, ...change }));

/**
 * Replaces the whole section, so the current value is ignored.
 */
export const saveAudioOutput = (output: AppData['audioOutput']): Promise<void> =>
  saveAndTell('audioOutput', () => output);
