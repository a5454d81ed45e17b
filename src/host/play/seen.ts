import type { WidgetKind, WidgetRecord } from '@/core/model/widgets/widget';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import type { PagesService } from '../sockets/service';

/** Whether viewers can see such a widget: on an open overlay, or on a page of its own. */
export function isSeen(
  pages: Pick<PagesService, 'presence' | 'widgets'>,
  kind: WidgetKind,
  fits: (widget: WidgetRecord) => boolean = () => true,
): boolean {
  const { portrait, landscape } = pages.presence();
  // The page of another widget shows nothing of the profile.
  const isOpen = (widget: WidgetRecord) => portrait + landscape > 0 || isLinkWidget(widget);
  return pages.widgets(kind).some(widget => isOpen(widget) && fits(widget));
}
