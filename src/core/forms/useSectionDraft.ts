import type { AppData } from '../model/data/appData';
import { secretFields } from '../model/data/secretFields';
import { type SavedSection, saveSection } from '../saving/sectionSaver';
import { type Draft, useDraft } from './useDraft';

/** The sections that are one record of settings. */
type RecordSection = {
  [Section in SavedSection]: AppData[Section] extends readonly unknown[] | string | boolean ? never : Section;
}[SavedSection];

/** The draft of a section of the application data: `useSectionDraft(data, 'giveaway')`. */
export const useSectionDraft = <Section extends RecordSection>(
  data: Pick<AppData, Section>,
  section: Section,
): Draft<AppData[Section]> =>
  useDraft<AppData[Section]>(data[section], (_, change) => saveSection(section, change), {
    keepAs: section,
    secret: secretFields[section],
  });
