import type { WidgetSettings } from '@/core/model/widgets/widget';

/** Of the page and of the system; none has to be fetched. */
export const goalFonts = [
  'Rubik',
  'Assistant',
  'Arial',
  'Segoe UI',
  'Tahoma',
  'Verdana',
  'Trebuchet MS',
  'Impact',
  'Georgia',
  'David',
  'Miriam',
  'Narkisim',
  'Gisha',
] as const;

export const goalFont = ({ font }: WidgetSettings): string =>
  goalFonts.find(known => known === font) ?? 'Rubik';
