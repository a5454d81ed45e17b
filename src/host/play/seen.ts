import type { OperationResult } from '@/core/model/data/result';
import type { WidgetKind, WidgetRecord } from '@/core/model/widgets/widget';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import type { HostContext } from '../contract';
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

/** The answer where something has gone to the pages: it was done, and says so when viewers don't see it. */
export const answerShown = (
  { translate }: Pick<HostContext, 'translate'>,
  isSeen: boolean,
): OperationResult => ({
  ok: true,
  ...(!isSeen && { message: translate('אף אוברליי פתוח לא מציג את זה, אז זה לא נראה בשידור.') }),
});
