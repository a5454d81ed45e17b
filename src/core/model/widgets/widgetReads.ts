import { engagerLists, nothing, type WidgetDeps } from './kinds/reads';
import { kindRows, type RegistryWidgetKind, registryRows, type WidgetRecord } from './widget';

export { goalMetricFields, type WidgetDeps } from './kinds/reads';

/** What the kinds of the registry read. It waits for who has no widget of them yet; the others ask `widgetDepsOf`. */
export const lazyWidgetKinds = Object.fromEntries(
  Object.entries(registryRows).map(([kind, row]) => [kind, row.reads]),
) as Record<RegistryWidgetKind, WidgetDeps>;

export function widgetDepsOf({ kind, settings }: Pick<WidgetRecord, 'kind' | 'settings'>): WidgetDeps {
  // A newer version may have stored a kind that this one doesn't know.
  const reads = kindRows[kind]?.reads ?? nothing;
  return typeof reads === 'function' ? reads(settings) : reads;
}

export const readsEngagers = (widget: Pick<WidgetRecord, 'kind' | 'settings'>): boolean =>
  widgetDepsOf(widget) === engagerLists;
