import { type AppData, activeProfile } from '../model/data/appData';
import { inFreePlace } from '../model/studio/studioDoc';
import { newWidget } from '../model/widgets/newWidget';
import type { WidgetKind } from '../model/widgets/widget';
import { saveProfile } from '../saving/profileSaver';

export const isWidgetInStudio = (data: AppData, kind: WidgetKind): boolean =>
  activeProfile(data)?.widgets.some(widget => widget.kind === kind && widget.visible) ?? false;

/** Puts a widget of the kind on the overlay in use: shows the one that is hidden there, else adds a new one. */
export async function addKindToStudio(
  data: AppData,
  kind: WidgetKind,
): Promise<'added' | 'exists' | 'failed'> {
  const profile = activeProfile(data);
  if (!profile) return 'failed';
  if (isWidgetInStudio(data, kind)) return 'exists';
  const added = newWidget(kind);
  const { ok } = await saveProfile(profile.id, ({ widgets, ...rest }) => {
    const found = widgets.find(widget => widget.kind === kind);
    if (!found) return { ...rest, widgets: [...widgets, inFreePlace(added, widgets)] };
    return {
      ...rest,
      widgets: widgets.map(widget => (widget === found ? { ...widget, visible: true } : widget)),
    };
  });
  return ok ? 'added' : 'failed';
}
