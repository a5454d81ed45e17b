import { entryList } from '@/core/forms/entryList';
import type { AutomationRule } from '@/core/model/automations/automations';
import { saveSection } from '@/core/saving/sectionSaver';

/** All automations of the streamer: the alerts of this page stand among them. */
export const rules = entryList<AutomationRule>(
  change => saveSection('automations', change, { atOnce: true }),
  { newest: 'first' },
);
