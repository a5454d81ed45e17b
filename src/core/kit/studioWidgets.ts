import { api } from '../api';
import { type AppData, activeProfile } from '../model/data/appData';
import { newWidget } from '../model/widgets/newWidget';
import type { WidgetKind } from '../model/widgets/widget';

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
  const hidden = profile.widgets.find(widget => widget.kind === kind);
  const widgets = hidden
    ? profile.widgets.map(widget => (widget === hidden ? { ...widget, visible: true } : widget))
    : [...profile.widgets, newWidget(kind)];
  const { ok } = await api.saveProfile({ ...profile, widgets });
  return ok ? 'added' : 'failed';
}
