import type { WidgetRecord } from '@/core/model/widgets/widget';

/** Goals that stand upright, and what they need. */
const uprightDesigns: readonly unknown[] = ['vertical', 'pill'];
const uprightHeight = 380;

/** In pixels; `height` is what the page gives the preview of this link. */
export const linkPreviewHeight = ({ kind, settings }: WidgetRecord, height: number): number =>
  kind === 'goal' && uprightDesigns.includes(settings.design) ? Math.max(height, uprightHeight) : height;
