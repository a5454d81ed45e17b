import type { AppData } from '@/core/model/data/appData';
import type { WidgetKind, WidgetRecord } from '@/core/model/widgets/widget';
import { linkWidget, parseLinkKey } from '@/core/model/widgets/widgetLinks';
import type { DataKeeper } from '../contract';

/**
 * The widgets that viewers can see: in a profile that is on screen, or on a page of their own. `links` are those of the
 * open overlay pages. Asked for at every event, so they are only looked for anew when something has changed.
 */
export function shownWidgets(data: Pick<DataKeeper, 'current'>, links: () => readonly string[]) {
  let from: AppData | null = null;
  let open: readonly string[] = [];
  let shown = new Map<WidgetKind, WidgetRecord[]>();

  return (kind: WidgetKind): readonly WidgetRecord[] => {
    if (data.current !== from || links() !== open) {
      from = data.current;
      open = links();
      shown = new Map();
      for (const widget of widgetsOn(from, [...new Set(open)])) {
        shown.set(widget.kind, [...(shown.get(widget.kind) ?? []), widget]);
      }
    }
    return shown.get(kind) ?? [];
  };
}

function widgetsOn(data: AppData, links: readonly string[]): WidgetRecord[] {
  // Long ids are cut in links.
  const isOnScreen = (id: string) =>
    id === data.activeProfileId ||
    links.some(link => link.startsWith('scene-') && `scene-${id}`.startsWith(link));
  return [
    ...data.profiles
      .filter(({ id }) => isOnScreen(id))
      .flatMap(({ widgets }) => widgets.filter(({ visible }) => visible)),
    ...links.filter(parseLinkKey).map(link => linkWidget(data, link)!),
  ];
}
